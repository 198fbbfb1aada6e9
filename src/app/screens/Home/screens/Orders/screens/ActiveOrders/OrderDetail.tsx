import {StyleSheet, View} from 'react-native';

import {Text} from '@/app/components/Text';
import {colors, spacingTokens} from '@/app/styles';
import {isDelivery} from '@/store/delivery/methods';
import type {Order} from '@/store/order/types';
import {formatMoney} from '@/utils/format';

import {strings} from '../../texts';

import {ExpandableSection} from './ExpandableSection';
import {OrderDetailLine} from './OrderDetailLine';

/** After a word, the space that euro amounts begin with would be a second one. */
const formatAmount = (amount?: number): string => formatMoney(amount).trim();

const getCharges = ({dispatchMethod, delivery, taxes, giftCard}: Order): string[] => [
  ...(isDelivery(dispatchMethod) ? [strings.DELIVERY_PRICE(delivery ? formatAmount(delivery) : strings.FREE())] : []),
  ...(taxes ?? []).map(({description, charge}) => `${description}: ${formatAmount(charge)}`),
  ...(giftCard?.amount ? [strings.GIFT_CARD_DISCOUNT(formatAmount(giftCard.amount))] : []),
];

/** The order's total, under a list of its lines and charges that opens on demand. */
export const OrderDetail = ({order}: {order: Order}) => {
  const {items, tip, totalPrice} = order;
  const lines = tip ? [...items, {name: strings.TIP(), price: tip}] : items;

  return (
    <View>
      <ExpandableSection title={strings.DETAIL()}>
        <View style={styles.list}>
          {lines.map((line, index) => (
            <View key={index} style={styles.row}>
              <OrderDetailLine line={line} />
            </View>
          ))}
          {getCharges(order).map((charge, index) => (
            <View key={index} style={styles.row}>
              <Text right xxsBody grey400>
                {charge}
              </Text>
            </View>
          ))}
        </View>
      </ExpandableSection>
      <Text right sBodyBold>
        {strings.TOTAL(formatAmount(totalPrice))}
      </Text>
    </View>
  );
};

const {SPACING_XS} = spacingTokens;

const styles = StyleSheet.create({
  list: {paddingBottom: SPACING_XS},
  row: {paddingVertical: SPACING_XS, borderBottomWidth: 1, borderBottomColor: colors.separator},
});
