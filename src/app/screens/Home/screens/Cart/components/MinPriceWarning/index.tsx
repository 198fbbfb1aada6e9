import {type Ref, useCallback, useEffect, useImperativeHandle, useState} from 'react';
import {Animated, type StyleProp, StyleSheet, type ViewStyle} from 'react-native';

import {announce, Announcement} from '@/app/components/Announcement';
import {Text} from '@/app/components/Text';
import {Touchable} from '@/app/components/Touchable';
import {moveAnimation, stopAnimation} from '@/app/components/animations';
import {useReducedMotion} from '@/app/components/animations/useReducedMotion';
import {useScreenNavigation} from '@/app/navigation/screenNavigation';
import {colors, spacingTokens} from '@/app/styles';
import {useSelector} from '@/app/useSelector';
import {shouldShowMinPriceRequired} from '@/store/checkout/selectors';
import {MIN_PRICE_TYPE} from '@/store/order/status';
import {formatMoneyNoSpace} from '@/utils/format';

import {strings} from './texts';

const ANIMATION_DURATION = 50;
const LOOP_ITERATIONS = 3;

interface Props {
  /** Receives the function that says the warning and shakes it again. */
  minPriceWarningRef?: Ref<() => void>;
  style?: StyleProp<ViewStyle>;
}

/** Says what the cart lacks to reach the minimum order, and shakes when it appears. */
export const MinPriceWarning = ({minPriceWarningRef, style}: Props) => {
  const navigation = useScreenNavigation();
  const {minPriceType, minPriceDiff, minPriceRequired} = useSelector(shouldShowMinPriceRequired);
  const reducedMotion = useReducedMotion();
  const [offset] = useState(() => new Animated.Value(0));
  const isForDelivery = minPriceType === MIN_PRICE_TYPE.DELIVERY;
  const warning = isForDelivery
    ? strings.REQUIRED_FOR_DELIVERY(formatMoneyNoSpace(minPriceDiff))
    : strings.REQUIRED_FOR_POINT(formatMoneyNoSpace(minPriceRequired));

  const shake = useCallback(() => {
    if (reducedMotion) return;
    const moves = [1, 0].map(target => moveAnimation(offset, target, ANIMATION_DURATION));
    Animated.loop(Animated.sequence(moves), {iterations: LOOP_ITERATIONS}).start();
  }, [offset, reducedMotion]);

  useImperativeHandle(minPriceWarningRef, () => () => {
    announce(warning);
    shake();
  });
  useEffect(() => {
    shake();
    return () => stopAnimation(offset);
  }, [offset, shake]);

  const translateX = offset.interpolate({inputRange: [0, 1], outputRange: [0, -8], extrapolate: 'clamp'});

  return (
    <Animated.View role="alert" style={[styles.box, style, {transform: [{translateX}]}]}>
      <Announcement>{warning}</Announcement>
      <Text xxsBodyBold>{warning}</Text>
      {isForDelivery ? (
        <Touchable onPress={() => navigation.navigate('EditAddress', {tab: 'in_store'})}>
          <Text xxsBody>
            {strings.ADD_PRODUCTS_FOR_DELIVERY()}
            <Text xxsBodyBold success500 underline>
              {strings.CHANGE_TO_PICK_UP()}
            </Text>
          </Text>
        </Touchable>
      ) : (
        <Text xxsBody>{strings.ADD_PRODUCTS_FOR_POINT()}</Text>
      )}
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  box: {padding: spacingTokens.SPACING_XS, borderWidth: 2, borderColor: colors.warning500, borderRadius: 8},
});
