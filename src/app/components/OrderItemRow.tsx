import {StyleSheet, View} from 'react-native';

import {GiftCardDescription} from '@/app/screens/Home/components/CartItem/components/GiftCardDescription';
import {getIngredientName} from '@/app/screens/Home/components/CartItem/details';
import {spacingTokens} from '@/app/styles';
import type {OrderItem} from '@/store/order/types';
import {formatMoney} from '@/utils/format';

import {CustomText} from './CustomText';

interface Props {
  item: Pick<OrderItem, 'name' | 'variantName' | 'description' | 'ingredients' | 'quantity' | 'total' | 'receiver'>;
  /** Cuts the description after its first line. */
  isShort?: boolean;
}

const ONE_LINE = {numberOfLines: 1};

/** One priced line of an order that is being placed. */
export const OrderItemRow = ({item, isShort}: Props) => {
  const {name, variantName, ingredients, quantity, total, receiver} = item;
  // The description is the menu's, which still names what the customer has taken off.
  const description = ingredients?.map(getIngredientName).join('') || item.description;

  return (
    <View accessible style={styles.row}>
      <View style={styles.details}>
        <CustomText bold>{name}</CustomText>
        {Boolean(variantName) && (
          <CustomText secondary doveGray>
            {variantName}
          </CustomText>
        )}
        {Boolean(description) && (
          <CustomText secondary doveGray textProps={isShort ? ONE_LINE : undefined}>
            {description}
          </CustomText>
        )}
        {receiver && <GiftCardDescription receiver={receiver} />}
      </View>
      <View style={styles.figures}>
        {Boolean(quantity) && <CustomText bold>{quantity}</CustomText>}
        <CustomText bold>{formatMoney(total)}</CustomText>
      </View>
    </View>
  );
};

const {SPACING_XXS, SPACING_MD} = spacingTokens;

const styles = StyleSheet.create({
  row: {flexDirection: 'row', gap: SPACING_MD, paddingVertical: SPACING_XXS},
  details: {flex: 1},
  figures: {alignItems: 'flex-end'},
});
