import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';

import {Collapsible} from '@/app/components/Collapsible';
import {Text} from '@/app/components/Text';
import {colors, spacingTokens} from '@/app/styles';
import {useSelector} from '@/app/useSelector';
import type {Prices} from '@/store/cart/types';
import {shouldUsePinnedDeliverySelector, shouldUseTipSelector} from '@/store/checkout/selectors';
import {subtotalSelector} from '@/store/payment/selectors';
import type {RootState} from '@/store/types';
import {formatDiscount, formatMoney} from '@/utils/format';

import {strings} from '../../texts';

const giftCardToAppliedCoupon = ({code, amount}: NonNullable<Prices['giftCard']>) => ({id: code, value: amount});

const minDeliveryFreeSelector = ({cart, settings}: RootState): number =>
  cart.prices.minimumValueForFreeDelivery || settings.settings.minimumValueForFreeDelivery || 0;

const Line = ({label, children}: {label: string; children: ReactNode}) => (
  <View style={styles.line}>
    <Text xsBody style={styles.label}>
      {label}
    </Text>
    {children}
  </View>
);

const CouponLines = () => {
  const {appliedPromos, discount, giftCard} = useSelector(state => state.cart.prices);
  const subtotalWithTaxes = useSelector(subtotalSelector);
  const coupons = giftCard
    ? [giftCardToAppliedCoupon(giftCard)]
    : appliedPromos.flatMap(promo => promo.appliedCoupon ?? []);

  return (
    <Collapsible collapsed={!(discount > 0) && !giftCard} shouldAnimate={false}>
      {coupons.map(({id, value = 0}) => (
        <Line key={id} label={strings.PINNED_COUPON()}>
          <Text xsBodyBold success500>
            {formatDiscount(Math.min(value, subtotalWithTaxes))}
          </Text>
        </Line>
      ))}
    </Collapsible>
  );
};

const DeliveryLine = ({delivery}: Pick<Prices, 'delivery'>) => (
  <Line label={`${strings.PINNED_DELIVERY()}:`}>
    {delivery ? (
      <Text xsBody grey400>
        {formatMoney(delivery)}
      </Text>
    ) : (
      <Text xsBodyBold success500>
        {strings.FREE()}
      </Text>
    )}
  </Line>
);

/** What the order's total is made of, except the tip. */
export const PriceLines = () => {
  const {subtotal, delivery, appliedTaxes, items} = useSelector(state => state.cart.prices);
  const shouldUsePinnedDelivery = useSelector(shouldUsePinnedDeliverySelector);
  const minDeliveryFree = useSelector(minDeliveryFreeSelector);
  const shouldShowMinDelivery = shouldUsePinnedDelivery && Boolean(minDeliveryFree && delivery);
  const showTaxes = items.some(line => !line.isGiftCard);

  return (
    <View>
      <Line label={strings.SUBTOTAL()}>
        <Text xsBodyBold>{formatMoney(subtotal)}</Text>
      </Line>
      <CouponLines />
      {shouldUsePinnedDelivery && <DeliveryLine delivery={delivery} />}
      {shouldShowMinDelivery && (
        <View style={styles.freeDelivery}>
          <Text
            xxsBody
            success700
            center
          >{`${strings.DELIVERY_FREE().trim()} ${formatMoney(minDeliveryFree).trim()}`}</Text>
        </View>
      )}
      {showTaxes &&
        appliedTaxes?.map(({description, charge}) => (
          <Line key={description} label={`${description}:`}>
            <Text xsBody grey400>
              {formatMoney(charge)}
            </Text>
          </Line>
        ))}
    </View>
  );
};

/** A tip chosen earlier is hidden, and not charged, while the order takes none. */
export const TipLine = () => {
  const tip = useSelector(state => state.cart.tip);
  const shouldShowTip = useSelector(shouldUseTipSelector);
  if (!tip) return null;

  return (
    <Collapsible collapsed={!shouldShowTip} shouldAnimate={false}>
      <Line label={strings.PINNED_TIP()}>
        <Text xsBody grey400>
          {formatMoney(tip)}
        </Text>
      </Line>
    </Collapsible>
  );
};

const {SPACING_XXS, SPACING_XS} = spacingTokens;

const styles = StyleSheet.create({
  line: {flexDirection: 'row', alignItems: 'center', gap: SPACING_XS, paddingVertical: 2},
  label: {flex: 1},
  freeDelivery: {
    marginVertical: SPACING_XXS,
    padding: SPACING_XXS,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: colors.success200,
  },
});
