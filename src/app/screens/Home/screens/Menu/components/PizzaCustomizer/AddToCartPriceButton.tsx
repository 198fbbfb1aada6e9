import {useEffect, useRef, useState} from 'react';
import {
  ActivityIndicator,
  Animated,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';

import {activeOpacities} from '@/app/components/CustomButton';
import {CustomText} from '@/app/components/CustomText';
import {useCountedPrice} from '@/app/components/TotalPriceButton/useCountedPrice';
import {Touchable} from '@/app/components/Touchable';
import {fadeAnimation, moveAnimation, scaleAnimation} from '@/app/components/animations';
import {useReducedMotion} from '@/app/components/animations/useReducedMotion';
import {colors, scale} from '@/app/styles';
import {useSelector} from '@/app/useSelector';
import {formatMoney} from '@/utils/format';

interface Props {
  title: string;
  total: number;
  onPress: () => void;
  disabled: boolean;
  /** A spinner takes the title's place. */
  loading?: boolean;
  quantity?: number;
  hidePrice?: boolean;
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
}

const PRESS_LOCK_MS = 3000;
const FADE_MS = 150;

/** The amount counts to a new total, while it grows and settles again. */
const PulsingPrice = ({total}: {total: number}) => {
  const price = useCountedPrice(total);
  const reducedMotion = useReducedMotion();
  const [size] = useState(() => new Animated.Value(1));
  const [position] = useState(() => new Animated.Value(0));
  const previous = useRef(total);

  useEffect(() => {
    if (previous.current === total || reducedMotion) return undefined;
    previous.current = total;
    const pulse = Animated.sequence([
      Animated.parallel([scaleAnimation(size, 1.25), moveAnimation(position, -5)]),
      Animated.parallel([scaleAnimation(size, 1), moveAnimation(position, 0)]),
    ]);
    pulse.start();
    return () => pulse.stop();
  }, [position, reducedMotion, size, total]);

  return (
    <CustomText animated cartButton right style={{transform: [{scale: size}, {translateX: position}]}}>
      {price}
    </CustomText>
  );
};

/** Follows `loading` once the title has faded out, and fades it in again. */
const useTitleFade = (loading: boolean) => {
  const [textOpacity] = useState(() => new Animated.Value(1));
  const [showTextLoading, setShowTextLoading] = useState(loading);

  useEffect(() => {
    const fade = fadeAnimation(textOpacity, loading === showTextLoading ? 1 : 0, FADE_MS);
    fade.start(({finished}) => finished && setShowTextLoading(loading));
    return () => fade.stop();
  }, [loading, showTextLoading, textOpacity]);

  return {textOpacity, showTextLoading};
};

/** The bar at the foot of the customizer: what the press does, and the price. Its colour and size come from `style`. */
export const AddToCartPriceButton = ({
  title,
  total,
  onPress,
  disabled,
  loading = false,
  quantity,
  hidePrice,
  style,
  titleStyle,
}: Props) => {
  const isTransitioning = useSelector(({nav}) => nav.isTransitioning);
  const {textOpacity, showTextLoading} = useTitleFade(loading);
  const [preventMultiplePress, setPreventMultiplePress] = useState(false);

  useEffect(() => {
    if (!preventMultiplePress) return undefined;
    const timer = setTimeout(() => setPreventMultiplePress(false), PRESS_LOCK_MS);
    return () => clearTimeout(timer);
  }, [preventMultiplePress]);

  const press = () => {
    setPreventMultiplePress(true);
    onPress();
  };

  return (
    <Touchable
      accessibilityLabel={hidePrice ? title : `${title} ${formatMoney(total)}`}
      activeOpacity={activeOpacities.DEFAULT}
      aria-busy={loading}
      disabled={disabled || isTransitioning || preventMultiplePress}
      onPress={press}
      style={[styles.row, styles.bar, style]}
    >
      <View style={styles.row}>
        <View style={styles.slot}>
          {quantity !== undefined && (
            <View style={styles.quantity}>
              <CustomText borderless center greenNoLink>
                {quantity}
              </CustomText>
            </View>
          )}
        </View>
        <Animated.View style={{opacity: textOpacity}}>
          {!showTextLoading && (
            <CustomText cartButton style={titleStyle}>
              {title}
            </CustomText>
          )}
        </Animated.View>
      </View>
      {showTextLoading && <ActivityIndicator aria-hidden color={colors.white} size="small" />}
      {!hidePrice && <PulsingPrice total={total} />}
    </Touchable>
  );
};

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center'},
  bar: {justifyContent: 'space-between', paddingLeft: 8, paddingRight: 16},
  slot: {marginRight: scale(8)},
  quantity: {width: 24, height: 24, borderRadius: 12, justifyContent: 'center', backgroundColor: colors.white},
});
