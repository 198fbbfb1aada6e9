import {createElement} from 'react';
import {StyleSheet, View} from 'react-native';

import {colors, verticalScale} from '@/app/styles';
import type {Order} from '@/store/order/types';

import {getOrderSteps, isOrderStatusDone, orderStatusIcon} from '../steps';

import {ORDER_CARD_RADIUS} from './OrderCard';

const HEIGHT = Math.round(verticalScale(144));

const disc = (size: number) => ({position: 'absolute', width: size, height: size, borderRadius: size / 2}) as const;

/** The step that the order has reached, large enough to see from across the room. */
export const OrderScene = ({order}: {order: Order}) => {
  const step = getOrderSteps(order).findLast(status => isOrderStatusDone(status, order.status));
  const illustration = step && orderStatusIcon(step, true);
  if (!illustration) return null;

  return (
    <View style={styles.scene}>
      <View style={styles.outerGlow} />
      <View style={styles.innerGlow} />
      {createElement(illustration, {size: Math.round(HEIGHT * 0.68)})}
    </View>
  );
};

const styles = StyleSheet.create({
  scene: {
    height: HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderTopLeftRadius: ORDER_CARD_RADIUS - 1,
    borderTopRightRadius: ORDER_CARD_RADIUS - 1,
    backgroundColor: colors.basil500,
  },
  outerGlow: {...disc(HEIGHT * 1.7), backgroundColor: colors.white, opacity: 0.06},
  innerGlow: {...disc(HEIGHT * 1.15), backgroundColor: colors.white, opacity: 0.08},
});
