import {type ReactNode, useState} from 'react';
import {ActivityIndicator, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle} from 'react-native';

import {activeOpacities} from '@/app/components/CustomButton';
import {Text} from '@/app/components/Text';
import {Touchable} from '@/app/components/Touchable';
import {useReducedMotion} from '@/app/components/animations/useReducedMotion';
import {useHasLeftScreen} from '@/app/navigation/screenNavigation';
import {colors, typography} from '@/app/styles';
import {useFlag} from '@/app/useFlag';
import {shouldShowRebranding} from '@/store/settings/flags';
import type {DrawingComponent} from '@/utils/models';
import Plus from '@drawings/ic_plus.svg';
import Stars from '@drawings/ic_stars.svg';
import Lock from '@drawings/lock.svg';

import {Sweep} from './Sweep';

export const PRODUCT_BUTTON_SOLID = 'solid';
export const PRODUCT_BUTTON_OUTLINE = 'outline';

export const PRODUCT_BUTTON_PLUS_ICON = 'plus';
export const PRODUCT_BUTTON_LOCK_ICON = 'lock';
export const PRODUCT_BUTTON_STARS_ICON = 'stars';

const defaultIcon = {
  [PRODUCT_BUTTON_PLUS_ICON]: Plus,
  [PRODUCT_BUTTON_LOCK_ICON]: Lock,
  [PRODUCT_BUTTON_STARS_ICON]: Stars,
};

interface Props {
  title: string;
  price?: string;
  variant?: typeof PRODUCT_BUTTON_SOLID | typeof PRODUCT_BUTTON_OUTLINE;
  isDisabled?: boolean;
  isLoading?: boolean;
  leftIcon?: keyof typeof defaultIcon | DrawingComponent;
  /** Rendered before the label. */
  renderCustomIcon?: ReactNode;
  /** A shine keeps sweeping across the button. Read only when the button first renders. */
  withReflex?: boolean;
  accessibilityLabel?: string;
  containerStyle?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  onPress: () => void;
}

const Shine = () => {
  const isReducedMotion = useReducedMotion();
  // An endless animation under another screen would cost battery for nothing.
  const isCovered = useHasLeftScreen();
  if (isReducedMotion || isCovered) return null;
  return (
    <View style={styles.shineClip}>
      <Sweep>
        <View style={styles.shine} />
      </Sweep>
    </View>
  );
};

export const ProductButton = ({
  title,
  price = '',
  variant = PRODUCT_BUTTON_SOLID,
  isDisabled,
  isLoading,
  leftIcon,
  renderCustomIcon,
  withReflex,
  accessibilityLabel,
  containerStyle,
  titleStyle,
  onPress,
}: Props) => {
  const [hasShine] = useState(withReflex);
  const isRebranded = useFlag(shouldShowRebranding);
  const isOutline = variant === PRODUCT_BUTTON_OUTLINE;
  const color = isOutline ? colors.oceanGreen : colors.white;
  const LeftIcon = typeof leftIcon === 'string' ? defaultIcon[leftIcon] : leftIcon;

  return (
    <Touchable
      accessibilityLabel={accessibilityLabel}
      activeOpacity={activeOpacities.DEFAULT}
      aria-busy={isLoading}
      disabled={isDisabled || isLoading}
      style={[styles.button, isOutline ? styles.outline : styles.solid, containerStyle, isRebranded && styles.pill]}
      onPress={onPress}
    >
      {hasShine && <Shine />}
      {!!renderCustomIcon && <View style={styles.icons}>{renderCustomIcon}</View>}
      {isLoading ? <ActivityIndicator aria-hidden color={color} /> : LeftIcon && <LeftIcon color={color} size={16} />}
      <Text
        center
        style={[
          isRebranded ? typography.productButtonPrice : typography.productButtonTitle,
          {color},
          titleStyle,
          isDisabled && styles.dimmed,
        ]}
      >
        {`${title} ${price}`.trim()}
      </Text>
    </Touchable>
  );
};

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    minHeight: 36,
    paddingVertical: 4,
    paddingHorizontal: 16,
    borderRadius: 4,
  },
  pill: {borderRadius: 50},
  solid: {backgroundColor: colors.oceanGreen},
  outline: {borderWidth: 1, borderColor: colors.oceanGreen},
  icons: {flexDirection: 'row', alignItems: 'center'},
  dimmed: {opacity: 0.7},
  // The button itself can't clip: its touch target reaches beyond it.
  shineClip: {...StyleSheet.absoluteFill, overflow: 'hidden'},
  shine: {width: 16, height: '100%', backgroundColor: colors.white, opacity: 0.2, transform: [{skewX: '-14deg'}]},
});
