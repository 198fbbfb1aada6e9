import {createElement} from 'react';
import {StyleSheet, View} from 'react-native';

import {Text} from '@/app/components/Text';
import {accessibleNames} from '@/app/components/accessibleNames';
import {colors, scale, spacingTokens} from '@/app/styles';
import {isChile} from '@/config/country';
import {IS_SMALL_DEVICE} from '@/config/device';
import type {Order} from '@/store/order/types';

import {getOrderSteps, isOrderStatusDone, orderStatusIcon, orderStatusText, progressByStatus} from '../steps';

import {OrderProgressBar} from './OrderProgressBar';

const BOX_HEIGHT = 40;
const {boxWidth, iconSize, barHeight} = isChile
  ? {boxWidth: IS_SMALL_DEVICE ? 46 : 60, iconSize: 40, barHeight: 4}
  : {boxWidth: 44, iconSize: 30, barHeight: 3};

interface StepProps {
  status: string;
  isDone: boolean;
  isCurrent: boolean;
}

const OrderStatusStep = ({status, isDone, isCurrent}: StepProps) => {
  const icon = orderStatusIcon(status, isDone);
  return (
    <View style={styles.step}>
      <View style={styles.box}>{icon && createElement(icon, {size: iconSize})}</View>
      {!isChile && (
        <Text
          center
          xxsBody={!isCurrent}
          xxsBodyBold={isCurrent}
          grey300={!isDone}
          basil500={isDone}
          style={styles.title}
        >
          {orderStatusText(status)}
        </Text>
      )}
    </View>
  );
};

/** The four steps of an order, over a bar that fills as it moves on. */
export const OrderStatusProgress = ({order}: {order: Order}) => {
  const steps = getOrderSteps(order);
  const done = steps.filter(step => isOrderStatusDone(step, order.status));
  const current = done.at(-1);

  return (
    <View
      accessible
      aria-label={accessibleNames.orderProgress}
      aria-valuemax={steps.length}
      aria-valuemin={0}
      aria-valuenow={done.length}
      aria-valuetext={current && orderStatusText(current)}
      role="progressbar"
      style={styles.steps}
    >
      <OrderProgressBar style={styles.bar} value={progressByStatus(order.status) || 0} />
      {steps.map(step => (
        <OrderStatusStep key={step} isCurrent={step === current} isDone={done.includes(step)} status={step} />
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  steps: {flexDirection: 'row', marginVertical: spacingTokens.SPACING_MD},
  // From the centre of the first step to that of the last.
  bar: {position: 'absolute', top: (BOX_HEIGHT - barHeight) / 2, left: '12.5%', width: '75%', height: barHeight},
  step: {width: '25%', alignItems: 'center'},
  box: {
    width: boxWidth,
    height: BOX_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.white,
  },
  // On a narrow phone, the longest word only just fits its step.
  title: {fontSize: Math.min(Math.round(scale(12)), 13), lineHeight: 16},
});
