import {StyleSheet, View} from 'react-native';

import {CustomDialog} from '@/app/components/CustomDialog';
import {Icon} from '@/app/components/Icon';
import {Separator} from '@/app/components/Separator';
import {Text} from '@/app/components/Text';
import {Touchable} from '@/app/components/Touchable';
import {strings as menu} from '@/app/screens/Home/screens/Menu/texts';
import {strings} from '@/app/screens/Home/screens/Orders/texts';
import {colors, spacingTokens} from '@/app/styles';
import {t} from '@/config/texts';
import type {GroupedOrder, OrderItem} from '@/store/order/types';
import {localDateFormat} from '@/utils/dates';
import {formatMoney, formatMoneyNoSpace} from '@/utils/format';

import type {DialogProps} from '../types';

const TWO_LINES = {numberOfLines: 2};

const normalizeRepeatOrderItem = ({receiver, amount, name, description, quantity}: OrderItem) => ({
  title: receiver ? strings.GIFT_CARD_ITEM_TITLE(formatMoneyNoSpace(amount)) : name,
  description: description ?? '',
  quantity: `x${quantity || 1}`,
});

const getRepeatOrderTitle = ({length}: OrderItem[]) =>
  length > 1 ? strings.REPEAT_ORDER_TITLE(length) : strings.REPEAT_INDIVIDUAL_ORDER_TITLE(length);

const RepeatOrderItemRow = ({item}: {item: OrderItem}) => {
  const {title, description, quantity} = normalizeRepeatOrderItem(item);
  return (
    <View>
      <View style={styles.row}>
        <Text xxsBodyBold style={styles.grow} textProps={TWO_LINES}>
          {title}
        </Text>
        <Text xxsBodyBold>{quantity}</Text>
      </View>
      {!!description && (
        <Text xxsBody grey300 textProps={TWO_LINES}>
          {description}
        </Text>
      )}
    </View>
  );
};

interface Content {
  order: GroupedOrder;
  onAcceptDialog: (lines: OrderItem[], addToCart: boolean) => void;
}

/** Offers to fill the cart with the last order, to go on shopping or to go to the checkout. */
const RepeatOrderDialog = ({visible, dialogContent: {order, onAcceptDialog}, onCloseDialog}: DialogProps<Content>) => {
  const repeat = (addToCart: boolean) => {
    onAcceptDialog(order.orderItems, addToCart);
    onCloseDialog();
  };

  return (
    <CustomDialog
      acceptTitle={strings.REPEAT_ORDER_BUY_ORDER()}
      accessibilityLabel={menu.LAST_ORDER()}
      buttonContainer={styles.buttons}
      childrenStyle={styles.content}
      denyTitle={strings.REPEAT_ORDER_ADD_TO_CART()}
      visible={visible}
      onAcceptDialog={() => repeat(false)}
      onRejectDialog={() => repeat(true)}
    >
      <Touchable accessibilityLabel={t('app:close')} style={styles.close} onPress={() => onCloseDialog()}>
        <Icon color={colors.grey500} name="close" size={16} />
      </Touchable>
      <Text mHeading center textProps={{role: 'heading'}}>
        {menu.LAST_ORDER()}
      </Text>
      <View style={styles.row}>
        <View style={styles.grow}>
          <Text xsBodyBold>{getRepeatOrderTitle(order.orderItems)}</Text>
          <Text xxsBody grey300>
            {localDateFormat(order.createdAt)}
          </Text>
        </View>
        <Text mHeading>{formatMoney(order.totalPrice)}</Text>
      </View>
      <Separator />
      {order.orderItems.map((item, index) => (
        <RepeatOrderItemRow key={index} item={item} />
      ))}
    </CustomDialog>
  );
};

export default RepeatOrderDialog;

const {SPACING_XS, SPACING_SM} = spacingTokens;

const styles = StyleSheet.create({
  content: {alignItems: 'stretch'},
  buttons: {flexDirection: 'column-reverse'},
  row: {flexDirection: 'row', alignItems: 'center', gap: SPACING_XS},
  grow: {flex: 1},
  close: {
    position: 'absolute',
    top: SPACING_SM,
    right: SPACING_SM,
    zIndex: 1,
    width: 28,
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
    backgroundColor: colors.grey50,
  },
});
