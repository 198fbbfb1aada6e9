import {memo, useState} from 'react';
import {StyleSheet, View} from 'react-native';

import {strings as cards} from '@/app/screens/Home/screens/Cart/screens/PaymentMethods/texts';
import {strings as cart} from '@/app/screens/Home/screens/Cart/texts';
import {colors, spacingTokens} from '@/app/styles';
import {usePaymentMethodValid} from '@/app/usePaymentMethodValid';
import {useSelector} from '@/app/useSelector';
import {useStableCallback} from '@/app/useStableCallback';
import {type CardToDelete, PaymentMethod} from '@/app/v3/components/PaymentMethod';
import {isLoggedUserSelector} from '@/store/auth/selectors';
import type {PaymentMethodDescriptor} from '@/store/payment/descriptors';
import {PAYMENT_METHODS} from '@/store/payment/methods';
import {SAVE_CARD_PAYMENT_METHODS} from '@/store/payment/selectors';
import Edit from '@drawings/ic_modify.svg';

import {Icon} from './Icon';
import {Text} from './Text';
import {Touchable} from './Touchable';

interface Props {
  title: string;
  items: readonly PaymentMethodDescriptor[];
  /** Without it no tile can be pressed. */
  onSelect?: (key: string) => void;
  /** The caller asks for confirmation, and deletes. */
  onDeleteCard?: (card: CardToDelete) => void;
}

const isMethodDisabled = ({isOnline, isDisabled}: PaymentMethodDescriptor, hasGiftCardsInCart: boolean) =>
  isDisabled || (hasGiftCardsInCart && !isOnline);

const hasCreditCard = (items: Props['items']) => items.some(({id}) => id !== undefined);

const shouldShowInfoRemoveCards = (items: Props['items']) => items.some(({key}) => key === PAYMENT_METHODS.POWERTRANZ);

/** A titled grid of payment methods or saved cards, with its own margins. It renders nothing without items. */
export const PaymentMethodsList = memo(function PaymentMethodsList({title, items, onSelect, onDeleteCard}: Props) {
  const {hasGiftCardsInCart} = usePaymentMethodValid();
  const isMember = useSelector(isLoggedUserSelector);
  // The dialog for a new card closes before the card is saved, and the list is reloaded after that.
  const isAddingCard = useSelector(({auth}) => auth.cardInscriptionLoading || auth.cardsLoading);
  const [isEditing, setEditing] = useState(false);
  const hasCards = hasCreditCard(items);

  const deleteCard = useStableCallback((card: CardToDelete) => {
    setEditing(false);
    onDeleteCard?.(card);
  });

  if (!items.length) return null;
  return (
    <View style={styles.section}>
      <View style={styles.header}>
        <Text xsBodyBold grey500 style={styles.text} textProps={{role: 'heading'}}>
          {title}
        </Text>
        {hasCards && !isEditing && (
          <Touchable accessibilityLabel={cart.MODIFY()} onPress={() => setEditing(true)}>
            <Edit color={colors.basil500} size={22} />
          </Touchable>
        )}
      </View>
      <View style={styles.grid}>
        {items.map((item, index) => {
          const addsCard = isMember && SAVE_CARD_PAYMENT_METHODS.includes(item.key);
          return (
            <View key={`${item.key}-${index}`} style={styles.cell}>
              <PaymentMethod
                isDisabled={isMethodDisabled(item, hasGiftCardsInCart)}
                isHighlighted={addsCard}
                isLoading={addsCard && isAddingCard}
                onDeleteCard={deleteCard}
                onSelect={onSelect}
                paymentMethod={item}
                shouldShowDeleteCard={isEditing && hasCards}
              />
            </View>
          );
        })}
      </View>
      {isMember && shouldShowInfoRemoveCards(items) && (
        <View style={styles.notice}>
          <Icon color={colors.garlic900} name="information-circle" size={18} />
          <Text xxsBody garlic900 style={styles.text}>
            {cards.INFO_REMOVE_CARDS()}
          </Text>
        </View>
      )}
    </View>
  );
});

const {SPACING_XXS, SPACING_XS, SPACING_SM, SPACING_MD} = spacingTokens;

const styles = StyleSheet.create({
  section: {gap: SPACING_SM, paddingTop: SPACING_MD, paddingHorizontal: SPACING_MD},
  header: {flexDirection: 'row', alignItems: 'center', gap: SPACING_SM},
  text: {flex: 1},
  grid: {flexDirection: 'row', flexWrap: 'wrap', margin: -SPACING_XXS},
  cell: {width: '50%', padding: SPACING_XXS},
  notice: {
    flexDirection: 'row',
    gap: SPACING_XS,
    padding: SPACING_SM,
    borderRadius: 4,
    backgroundColor: colors.garlic100,
  },
});
