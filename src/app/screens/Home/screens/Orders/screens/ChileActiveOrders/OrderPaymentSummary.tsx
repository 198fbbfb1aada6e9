import {StyleSheet, View} from 'react-native';

import {Icon} from '@/app/components/Icon';
import {PaymentMethodIcon} from '@/app/components/PaymentMethodIcon';
import {Text} from '@/app/components/Text';
import {colors, spacingTokens} from '@/app/styles';
import type {Order, OrderItem} from '@/store/order/types';
import {paymentMethodData} from '@/store/payment/descriptors';
import {formatMoney} from '@/utils/format';

import {CardSection} from '../../components/CardSection';
import {CompactOrderLine} from '../../components/CompactOrderLine';
import {OrderCard} from '../../components/OrderCard';
import {getLinePrice} from '../../lines';
import {strings} from '../../texts';

import {getCharges} from './charges';

const OrderSummaryLine = ({item}: {item: OrderItem}) => (
  <CompactOrderLine item={item}>
    {item.pointsSpent ? (
      <View style={styles.points}>
        <Icon color={colors.grey500} name="star" size={16} />
        <Text xxsLabel grey500>
          {strings.FORNO_POINTS_PRICE(item.pointsSpent)}
        </Text>
      </View>
    ) : (
      <Text xsLabel grey500>
        {formatMoney(getLinePrice(item))}
      </Text>
    )}
  </CompactOrderLine>
);

/** What was ordered, what it costs and how it is paid. */
export const OrderPaymentSummary = ({order}: {order: Order}) => {
  const {items, totalPrice, paymentMethod, paymentMethodName} = order;
  const paymentLabel = paymentMethodName || paymentMethod;

  return (
    <OrderCard padded>
      <Text sHeading grey500 textProps={{role: 'heading'}}>
        {strings.YOUR_ORDER()}
      </Text>
      {items.map((item, index) => (
        <OrderSummaryLine key={index} item={item} />
      ))}
      <CardSection style={styles.charges}>
        {getCharges(order).map(([caption, amount]) => (
          <View key={caption} style={styles.row}>
            <Text xxsBody grey400>
              {caption}
            </Text>
            <Text xxsBody grey500>
              {amount}
            </Text>
          </View>
        ))}
        <View style={[styles.row, styles.total]}>
          <Text sLabel grey500>
            {strings.TOTAL_PIN()}
          </Text>
          <Text sLabel basil500>
            {formatMoney(totalPrice)}
          </Text>
        </View>
      </CardSection>
      {!!paymentLabel && (
        <CardSection style={styles.row}>
          <Text xxsBody grey400 style={styles.paymentCaption}>
            {strings.PAYMENT_PIN()}
          </Text>
          <PaymentMethodIcon name={paymentMethodData(paymentMethod)?.iconName ?? paymentMethod} />
          <Text xxsBody grey500 style={styles.paymentLabel}>
            {paymentLabel}
          </Text>
        </CardSection>
      )}
    </OrderCard>
  );
};

const {SPACING_XXS, SPACING_XS} = spacingTokens;

const styles = StyleSheet.create({
  points: {flexDirection: 'row', alignItems: 'center'},
  charges: {gap: SPACING_XXS},
  row: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: SPACING_XS},
  total: {marginTop: SPACING_XS},
  paymentCaption: {flexGrow: 1, flexShrink: 0},
  paymentLabel: {flexShrink: 1},
});
