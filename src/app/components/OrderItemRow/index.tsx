import {StyleSheet, View} from 'react-native';

import {GiftCardDescription} from '@/app/screens/Home/components/CartItem/components/GiftCardDescription';
import {spacingTokens} from '@/app/styles';
import type {OrderItem} from '@/store/order/types';
import {formatMoney} from '@/utils/format';

import {CustomText} from '../CustomText';

interface Props {
  item: Pick<OrderItem, 'name' | 'variantName' | 'description' | 'quantity' | 'total' | 'receiver'>;
}

/** One priced line of an order that is being placed. */
export const OrderItemRow = ({item: {name, variantName, description, quantity, total, receiver}}: Props) => (
  <View style={styles.line}>
    <View style={styles.row}>
      <View style={styles.details}>
        <CustomText bold>{name}</CustomText>
        {Boolean(variantName) && (
          <CustomText secondary doveGray>
            {variantName}
          </CustomText>
        )}
        {Boolean(description) && (
          <CustomText secondary doveGray>
            {description}
          </CustomText>
        )}
        {receiver && <GiftCardDescription receiver={receiver} />}
      </View>
      {Boolean(quantity) && <CustomText bold>{quantity}</CustomText>}
    </View>
    <CustomText bold right>
      {formatMoney(total)}
    </CustomText>
  </View>
);

const {SPACING_XS, SPACING_MD} = spacingTokens;

const styles = StyleSheet.create({
  line: {paddingVertical: SPACING_XS, gap: 4},
  row: {flexDirection: 'row', justifyContent: 'space-between', gap: SPACING_MD},
  details: {flex: 1, gap: 2},
});
