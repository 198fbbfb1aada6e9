import {ActivityIndicator, Animated, type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';

import {activeOpacities} from '@/app/components/CustomButton';
import {CustomText} from '@/app/components/CustomText';
import {PulsingPrice} from '@/app/components/TotalPriceButton/PulsingPrice';
import {useTitleFade} from '@/app/components/TotalPriceButton/useTitleFade';
import {Touchable} from '@/app/components/Touchable';
import {colors, typography} from '@/app/styles';
import {useSelector} from '@/app/useSelector';
import {formatMoney} from '@/utils/format';

interface Props {
  title: string;
  total: number;
  onPress: () => void;
  /** A spinner takes the title's place. */
  loading?: boolean;
  disabled?: boolean;
  hidePrice?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** A title and a price that meet in the middle. Its colour and size come from `style`. */
export const AnimatedPriceButton = ({title, total, onPress, loading = false, disabled, hidePrice, style}: Props) => {
  const isTransitioning = useSelector(({nav}) => nav.isTransitioning);
  const {textOpacity, showTextLoading} = useTitleFade(loading);

  return (
    <Touchable
      accessibilityLabel={hidePrice ? title : `${title} ${formatMoney(total)}`}
      activeOpacity={activeOpacities.DEFAULT}
      aria-busy={loading}
      disabled={disabled || isTransitioning}
      onPress={() => onPress()}
      style={[styles.row, style]}
    >
      <Animated.View style={[styles.title, hidePrice && styles.alone, {opacity: textOpacity}]}>
        {showTextLoading ? (
          <ActivityIndicator aria-hidden color={colors.white} size="small" style={styles.spinner} />
        ) : (
          <CustomText cartButton>{title}</CustomText>
        )}
      </Animated.View>
      {!hidePrice && (
        <View style={styles.price}>
          <PulsingPrice style={styles.amount} total={total} />
        </View>
      )}
    </Touchable>
  );
};

const {fontFamily, fontWeight} = typography.light;

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center'},
  title: {flex: 1, alignItems: 'flex-end'},
  alone: {alignItems: 'center'},
  spinner: {marginRight: 30},
  price: {flex: 1, alignItems: 'flex-start'},
  // It grows away from the title.
  amount: {marginLeft: 6, fontFamily, fontWeight, transformOrigin: 'left'},
});
