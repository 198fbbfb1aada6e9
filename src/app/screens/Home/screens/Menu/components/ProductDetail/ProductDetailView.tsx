import {ScrollView, StyleSheet, View} from 'react-native';

import {AmountButtons} from '@/app/components/AmountButtons';
import {ProductOptionItem} from '@/app/components/RadioOption';
import {Separator} from '@/app/components/Separator';
import {TotalPriceButton} from '@/app/components/TotalPriceButton';
import {IS_SMALL_DEVICE, IS_SMALL_WINDOW} from '@/config/device';
import {strings} from '@/config/texts/app';
import type {Product} from '@/store/menu/types';

import {DetailCloseButton} from './DetailCloseButton';
import {ProductHeader} from './ProductHeader';
import {type Choice, getDeltaText, getMinPrice} from './selection';

interface Props {
  product?: Product;
  /** Whose description is shown. */
  describedItem?: Choice;
  variants: readonly Choice[];
  selected?: Choice;
  quantity: number;
  /** What the button adds to the cart's or the offer's price. */
  total: number;
  priceButtonTitle: string;
  isOrderBuilder?: boolean;
  loading: boolean;
  onSelect: (variant: Choice) => void;
  onChangeQuantity: (quantity: number) => void;
  onConfirm: () => void;
}

export const ProductDetailView = ({
  product,
  describedItem,
  variants,
  selected,
  quantity,
  total,
  priceButtonTitle,
  isOrderBuilder,
  loading,
  onSelect,
  onChangeQuantity,
  onConfirm,
}: Props) => {
  const minPrice = getMinPrice(variants);

  return (
    <>
      <DetailCloseButton />
      <ScrollView bounces={false}>
        <ProductHeader item={describedItem} productName={product?.name} productPicture={product?.pictures} />
        {variants.length > 0 && (
          <View aria-label={strings.CHOOSE_YOUR_OPTION()} role="radiogroup">
            <Separator style={styles.separator} text={strings.CHOOSE_YOUR_OPTION()} />
            {variants.map(variant => (
              <ProductOptionItem
                delta={getDeltaText(variant, minPrice)}
                isSelected={variant.id === selected?.id}
                key={variant.id}
                onPress={() => onSelect(variant)}
                title={variant.name || product?.name || ''}
              />
            ))}
          </View>
        )}
      </ScrollView>
      <View style={styles.bar}>
        {!isOrderBuilder && (
          <AmountButtons
            onAdd={() => onChangeQuantity(quantity + 1)}
            onRemove={() => onChangeQuantity(quantity - 1)}
            quantity={quantity}
            removeDisabled={quantity <= 1}
          />
        )}
        <TotalPriceButton
          disabled={!selected}
          hideDelta={!total}
          loading={loading}
          onPress={onConfirm}
          style={styles.button}
          title={priceButtonTitle}
          total={total}
        />
      </View>
    </>
  );
};

const styles = StyleSheet.create({
  separator: {marginHorizontal: 16, marginTop: 16},
  // On a narrow phone the button's title doesn't fit beside the amount.
  bar: {
    flexDirection: IS_SMALL_WINDOW ? 'column' : 'row',
    alignItems: 'center',
    columnGap: 24,
    rowGap: 10,
    paddingHorizontal: 16,
    paddingTop: 10,
    paddingBottom: IS_SMALL_DEVICE ? 10 : 25,
  },
  button: IS_SMALL_WINDOW ? {alignSelf: 'stretch'} : {flex: 1, paddingHorizontal: 16},
});
