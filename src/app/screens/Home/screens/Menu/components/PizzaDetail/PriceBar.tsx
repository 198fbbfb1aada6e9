import {memo, useState} from 'react';
import {StyleSheet, View} from 'react-native';

import {AmountButtons} from '@/app/components/AmountButtons';
import {Announcement} from '@/app/components/Announcement';
import {Text} from '@/app/components/Text';
import {TextLink} from '@/app/components/TextLink';
import {TotalPriceButton} from '@/app/components/TotalPriceButton';
import {colors} from '@/app/styles';
import {IS_NARROW, IS_SMALL_DEVICE, IS_SMALL_WINDOW} from '@/config/device';

interface Props {
  /** Of one pizza; absent unless the back end has priced it as it is now. */
  price?: number;
  priceButtonTitle: string;
  cartItemQuantity?: number;
  showAddRemoveItemCartButton?: boolean;
  disabled: boolean;
  /** The pizza or the cart is being priced. */
  loading: boolean;
  /** Why the pizza can't be confirmed, and what to do about it. */
  problem?: string;
  solution?: string;
  onSolve: () => void;
  addPizzaToCart: (quantity: number) => void;
}

export const PriceBar = memo(function PriceBar({
  price,
  priceButtonTitle,
  cartItemQuantity,
  showAddRemoveItemCartButton,
  disabled,
  loading,
  problem,
  solution,
  onSolve,
  addPizzaToCart,
}: Props) {
  const [quantity, setQuantity] = useState(cartItemQuantity || 1);

  return (
    <View style={styles.bar}>
      {!!problem && (
        <View role="alert" style={styles.problem}>
          <Announcement>{problem}</Announcement>
          <Text center error500 xxsBody>
            {problem}
          </Text>
          {!!solution && <TextLink onPress={onSolve} title={solution} />}
        </View>
      )}
      <View style={styles.row}>
        {showAddRemoveItemCartButton && (
          <AmountButtons
            onAdd={() => setQuantity(quantity + 1)}
            onRemove={() => setQuantity(quantity - 1)}
            quantity={quantity}
            removeDisabled={quantity <= 1}
          />
        )}
        <TotalPriceButton
          // Or a long title or total would break the title in two.
          compact={IS_NARROW}
          disabled={disabled}
          hideDelta={!price}
          loading={loading}
          onPress={() => addPizzaToCart(quantity)}
          // The amount beside it already shows how many there are.
          quantity={!showAddRemoveItemCartButton && quantity > 1 ? quantity : undefined}
          style={styles.button}
          title={priceButtonTitle}
          total={(price ?? 0) * quantity}
        />
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  bar: {
    gap: 10,
    paddingHorizontal: 16,
    paddingTop: 10,
    paddingBottom: IS_SMALL_DEVICE ? 10 : 25,
    borderTopWidth: 1,
    borderTopColor: colors.grey50,
  },
  problem: {alignItems: 'center'},
  row: {flexDirection: 'row', alignItems: 'center', gap: IS_SMALL_WINDOW ? 8 : 24},
  button: {flex: 1, paddingHorizontal: IS_SMALL_WINDOW ? 12 : 16},
});
