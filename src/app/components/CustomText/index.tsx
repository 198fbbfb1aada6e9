import {memo, type ReactNode} from 'react';
import {Animated, type StyleProp, Text as PlatformText, type TextProps, type TextStyle} from 'react-native';

import {getCustomStyles, MAX_FONT_SIZE_MULTIPLIER} from '@/app/styles';

import {type PressHandler, pressProps} from '../Text/pressProps';

import {type CustomTextColor, customTextStyles, type CustomTextVariant, textColors, textVariants} from './styles';

export {MAX_FONT_SIZE_MULTIPLIER, textVariants};

type Flags = Partial<Record<CustomTextVariant | CustomTextColor, unknown>>;

export interface Props extends Flags {
  /** Needed for animated values in `style`. */
  animated?: boolean;
  children?: ReactNode;
  /** Props for the underlying text element: number of lines, role and the like. */
  textProps?: TextProps;
  onPress?: PressHandler;
  style?: StyleProp<TextStyle> | Animated.WithAnimatedValue<StyleProp<TextStyle>>;
}

/** The older text component. Its style is chosen by props too, but in any order: see `textVariants`. */
export const CustomText = memo((props: Props) => {
  const {animated, children, textProps, onPress, style} = props;
  const Element = animated ? Animated.Text : PlatformText;

  return (
    <Element
      {...textProps}
      {...pressProps(onPress, textProps)}
      allowFontScaling={false}
      maxFontSizeMultiplier={MAX_FONT_SIZE_MULTIPLIER}
      style={[
        customTextStyles.base,
        getCustomStyles(textVariants, props, customTextStyles),
        getCustomStyles(textColors, props, customTextStyles, 'Color'),
        style as StyleProp<TextStyle>,
      ]}
      onPress={onPress}
    >
      {children}
    </Element>
  );
});
CustomText.displayName = 'CustomText';
