import {memo} from 'react';
import {StyleSheet, View} from 'react-native';

import {CustomText} from '@/app/components/CustomText';
import {Text} from '@/app/components/Text';
import {GiftCardDescription} from '@/app/screens/Home/components/CartItem/components/GiftCardDescription';
import {GiftCardDiscountTitle} from '@/app/screens/Home/components/CartItem/components/GiftCardDiscountTitle';
import {ItemDetail} from '@/app/screens/Home/components/CartItem/components/ItemDetail';
import {PizzaItemDetail} from '@/app/screens/Home/components/CartItem/components/PizzaItemDetail';
import {getMenuItemData, useItemDetail} from '@/app/screens/Home/components/CartItem/details';
import {spacingTokens} from '@/app/styles';
import {useSelector} from '@/app/useSelector';
import type {OrderItem} from '@/store/order/types';
import {capitalize, formatMoney} from '@/utils/format';

import {getLineName, getLinePrice} from '../../lines';

export const OrderDetailLine = memo(function OrderDetailLine({line}: {line: OrderItem}) {
  const {description, side, quantity, amount, pointsSpent, receiver, groupProducts} = line;
  const menuList = useSelector(({menu}) => menu.menuList);
  const {isCustomPizza, showDetail, showItemDescription, showItemDetail} = useItemDetail(description, line);
  const price = getLinePrice(line);

  // A product that has left the menu keeps the names that the order has for it.
  const offerProducts = groupProducts?.map(product => {
    const {key, ...names} = getMenuItemData(product, menuList);
    return key === undefined ? product : {...product, ...names};
  });

  return (
    <View style={styles.line}>
      <View style={styles.columns}>
        <View style={styles.names}>
          <Text xsBodyBold>{getLineName(line)}</Text>
          {showItemDetail && (
            <ItemDetail
              isActiveOrder
              isCustomPizza={isCustomPizza}
              item={line}
              variant={getMenuItemData(line, menuList).variantName}
            />
          )}
          {!showItemDetail && showItemDescription && (
            <CustomText secondary doveGray>
              {capitalize(side?.name ?? description ?? '')}
            </CustomText>
          )}
        </View>
        <View style={styles.amounts}>
          {!!quantity && <Text xsBody grey300>{`x${quantity}`}</Text>}
          {!!amount && <GiftCardDiscountTitle price={price} />}
          <Text xsBodyBold basil500={pointsSpent}>
            {pointsSpent ? `★${pointsSpent}` : formatMoney(price)}
          </Text>
        </View>
      </View>
      {showDetail && <PizzaItemDetail cartItem={line} offerProducts={offerProducts} />}
      {receiver && <GiftCardDescription receiver={receiver} />}
    </View>
  );
});

const {SPACING_XS} = spacingTokens;

const styles = StyleSheet.create({
  line: {gap: SPACING_XS},
  columns: {flexDirection: 'row', alignItems: 'flex-start', gap: SPACING_XS},
  names: {flex: 1},
  amounts: {
    maxWidth: '70%',
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'flex-end',
    columnGap: SPACING_XS,
  },
});
