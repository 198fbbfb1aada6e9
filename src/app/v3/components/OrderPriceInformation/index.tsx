import {StyleSheet, View} from 'react-native';

import {AlertText} from '@/app/components/AlertText';
import {SavingsBadge} from '@/app/components/SavingsBadge';
import {Text} from '@/app/components/Text';
import {Touchable} from '@/app/components/Touchable';
import {spacingTokens} from '@/app/styles';
import type {Prices} from '@/store/cart/types';
import {formatDiscount, formatMoney, formatMoneyNoSpace} from '@/utils/format';

import {PromoCouponEntryButton} from './PromoCouponEntryButton';
import {strings} from './texts';

interface Props extends Pick<Prices, 'subtotal' | 'delivery'> {
  shouldUsePinnedDelivery?: boolean;
  totalPromoSaving?: number;
  /** Of the coupon or gift card. */
  code?: string;
  /** What the code takes off. */
  discount?: number;
  /** Why the last code was refused. */
  couponError?: string;
  clearCouponInfo: () => void;
}

/** The price summary under the cart's lines. The total is on the button that follows it. */
export const OrderPriceInformation = ({
  subtotal,
  delivery,
  shouldUsePinnedDelivery,
  totalPromoSaving,
  code,
  discount,
  couponError,
  clearCouponInfo,
}: Props) => (
  <View style={styles.summary}>
    {!!totalPromoSaving && <SavingsBadge text={strings.PROMO_TOTAL_SAVING(formatMoneyNoSpace(totalPromoSaving))} />}
    <View style={styles.row}>
      <Text xsBody>{strings.SUBTOTAL()}</Text>
      <Text xsBodyBold>{formatMoney(subtotal)}</Text>
    </View>
    {!!code && (
      <View style={styles.row}>
        <View style={styles.code}>
          <Text xsBody style={styles.label}>
            {strings.COUPON_CODE(code)}
          </Text>
          <Touchable onPress={clearCouponInfo}>
            <Text xxsBodyBold error500>
              {strings.REMOVE()}
            </Text>
          </Touchable>
        </View>
        {!!discount && (
          <Text xsBodyBold success500>
            {formatDiscount(discount)}
          </Text>
        )}
      </View>
    )}
    {shouldUsePinnedDelivery && (
      <View style={styles.row}>
        <Text xsBody>{`${strings.PINNED_DELIVERY()}:`}</Text>
        {delivery ? (
          <Text xsBody>{formatMoney(delivery)}</Text>
        ) : (
          <Text xsBodyBold success500>
            {strings.FREE()}
          </Text>
        )}
      </View>
    )}
    {!code && <PromoCouponEntryButton />}
    <AlertText xxsBody error500>
      {couponError}
    </AlertText>
  </View>
);

const {SPACING_XXS, SPACING_XS} = spacingTokens;

const styles = StyleSheet.create({
  summary: {gap: SPACING_XXS},
  row: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: SPACING_XS},
  code: {flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: SPACING_XS},
  label: {flexShrink: 1},
});
