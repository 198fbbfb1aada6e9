import {memo, type ReactNode} from 'react';
import {
  ActivityIndicator,
  type GestureResponderEvent,
  type StyleProp,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';

import {colors, getCustomStyles} from '@/app/styles';
import type {SourceModel} from '@/utils/models';

import {CustomText, type Props as CustomTextProps} from '../CustomText';
import {Picture} from '../Picture';
import {Touchable} from '../Touchable';

import {buttonVariants, customButtonStyles as styles, titleStyles} from './styles';

/** How far the older touchables dim while they are pressed. The newer ones have `OPACITIES`. */
export const activeOpacities = {DEFAULT: 0.8, BORDERLESS: 0.2, NONE: 1} as const;

interface Props extends Omit<CustomTextProps, 'style' | 'animated'> {
  onPress: (event: GestureResponderEvent) => void;
  activeOpacity?: number;
  disabled?: boolean;
  loading?: boolean;
  /** Keeps the button's space but renders nothing in it. */
  hidden?: boolean;
  borderless?: boolean;
  primaryBtn?: boolean;
  secondaryBtn?: boolean;
  icon?: SourceModel;
  iconStyle?: StyleProp<ViewStyle>;
  title?: string;
  textStyle?: StyleProp<TextStyle>;
  leftComponent?: ReactNode;
  leftComponentStyle?: StyleProp<ViewStyle>;
  rightComponent?: ReactNode;
  rightComponentStyle?: StyleProp<ViewStyle>;
  innerStyle?: StyleProp<ViewStyle>;
  /** What a screen reader says; a button without a title needs it. */
  accessibilityLabel?: string;
  style?: StyleProp<ViewStyle>;
}

/** The older button: a row of fixed height. Its style is chosen by props, in any order. */
export const CustomButton = memo((props: Props) => {
  const {
    onPress,
    style,
    activeOpacity = activeOpacities.DEFAULT,
    disabled,
    borderless,
    primaryBtn,
    loading,
    hidden,
    icon,
    iconStyle,
    title,
    children,
    uppercase,
    textStyle,
    leftComponent,
    rightComponent,
    innerStyle,
    leftComponentStyle,
    rightComponentStyle,
    accessibilityLabel,
    ...textVariants
  } = props;

  const content = title || children;
  const hasSides = Boolean(leftComponent || rightComponent);

  const renderContent = () => {
    if (hidden) return null;
    if (loading)
      return <ActivityIndicator aria-hidden size="small" color={primaryBtn ? colors.white : colors.oceanGreen} />;
    return (
      <>
        <View style={hasSides && [styles.leftComponent, leftComponentStyle]}>{leftComponent}</View>
        <View style={[styles.centerContainer, innerStyle]}>
          <Picture resizeMode="contain" source={icon} style={[styles.icon, iconStyle]} />
          {content !== undefined && content !== null && (
            <CustomText
              primaryButton={primaryBtn}
              disabledButton={disabled}
              uppercase={primaryBtn || uppercase}
              {...textVariants}
              style={[getCustomStyles(buttonVariants, props, titleStyles, 'Text'), textStyle]}
            >
              {content}
            </CustomText>
          )}
        </View>
        <View style={hasSides && [styles.rightComponent, rightComponentStyle]}>{rightComponent}</View>
      </>
    );
  };

  return (
    <Touchable
      activeOpacity={borderless ? activeOpacities.BORDERLESS : activeOpacity}
      disabled={Boolean(disabled || loading || hidden)}
      aria-hidden={hidden || undefined}
      accessibilityLabel={accessibilityLabel ?? (loading ? title : undefined)}
      aria-busy={loading || undefined}
      style={[
        styles.container,
        loading && styles.loadingContainer,
        borderless && styles.borderlessWrapper,
        primaryBtn && styles.primaryBtn,
        getCustomStyles<ViewStyle>(buttonVariants, props, styles),
        style,
      ]}
      onPress={onPress}
    >
      {renderContent()}
    </Touchable>
  );
});
CustomButton.displayName = 'CustomButton';
