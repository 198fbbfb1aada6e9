import {useEffect, useState} from 'react';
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
import {PulsingPrice} from '@/app/components/TotalPriceButton/PulsingPrice';
import {useTitleFade} from '@/app/components/TotalPriceButton/useTitleFade';
import {Touchable} from '@/app/components/Touchable';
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
              {/* With the space, the visible words read like the button's name. */}
              {`${title} `}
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
