import {Easing, type StyleProp, StyleSheet, type TextStyle, View} from 'react-native';

import {CustomText} from '@/app/components/CustomText';
import {useCountedPrice} from '@/app/components/TotalPriceButton/useCountedPrice';
import {strings as cartStrings} from '@/app/screens/Home/screens/Cart/texts';
import {colors, typography} from '@/app/styles';
import {useFlag} from '@/app/useFlag';
import {strings} from '@/config/texts/home';
import type {CartItem} from '@/store/cart/types';
import {shouldShowLoyalty} from '@/store/settings/flags';
import {formatFornoPoints, formatMoney} from '@/utils/format';

import {GiftCardDiscountTitle} from './GiftCardDiscountTitle';

const POINTS = {format: (points: number) => formatFornoPoints(Math.round(points)), easing: Easing.out(Easing.exp)};

interface AmountProps {
  value: number;
  isPoints: boolean;
  style: StyleProp<TextStyle>;
}

/** A component of its own, since it re-renders at each step of the count. */
const CountedAmount = ({value, isPoints, style}: AmountProps) => (
  <CustomText style={style}>{useCountedPrice(value, isPoints ? POINTS : undefined)}</CustomText>
);

const StruckPrice = ({price}: {price?: number}) =>
  useFlag(shouldShowLoyalty) ? <CustomText style={styles.struck}>{formatMoney(price)}</CustomText> : null;

interface Props {
  cartItem: CartItem;
  isCartDetail?: boolean;
}

export const AnimatedCartItemPrice = ({cartItem, isCartDetail}: Props) => {
  const {total = 0, subtotal, discount, pointsSpent, priceSaved = 0, offerId, isGiftCard} = cartItem;
  const isPoints = !!pointsSpent;
  const style = [typography.priceFontDark, (isPoints || !isCartDetail) && styles.green];

  // A reward costs no money, but it isn't free.
  if (total === 0 && !isPoints) return <CustomText style={style}>{cartStrings.FREE()}</CustomText>;

  return (
    <View style={styles.row}>
      {isGiftCard && <GiftCardDiscountTitle price={total} />}
      {!!discount && !offerId && <StruckPrice price={subtotal} />}
      {!!offerId && priceSaved > 0 && (
        <CustomText important12 style={styles.saving}>
          {strings.PROMO_PRICE_SAVING(formatMoney(priceSaved).trim())}
        </CustomText>
      )}
      <CountedAmount key={String(isPoints)} isPoints={isPoints} style={style} value={pointsSpent || total} />
    </View>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexShrink: 1,
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'flex-end',
    columnGap: 10,
  },
  green: {color: colors.basil500},
  struck: {...typography.priceFontLight, textDecorationLine: 'line-through', textDecorationStyle: 'solid'},
  saving: {
    paddingHorizontal: 8,
    paddingVertical: 4,
    borderRadius: 50,
    overflow: 'hidden',
    backgroundColor: colors.pepperoncini100,
  },
});
