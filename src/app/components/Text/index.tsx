import type {ReactNode, Ref} from 'react';
import {Animated, type StyleProp, Text as PlatformText, type TextProps, type TextStyle} from 'react-native';

import {buildCustomStyles, MAX_FONT_SIZE_MULTIPLIER, type ScaleFontName, textStyles} from '@/app/styles';
import {DEFAULT_COLORS, DEFAULT_FONTS, type ShadeName, type TextVariant, VARIANTS} from '@/app/styles/textTokens';

import {type PressHandler, pressProps} from './pressProps';

type Flags = Partial<Record<ScaleFontName | ShadeName | TextVariant, unknown>>;

interface Props extends Flags {
  /** Needed for animated values in `style`. */
  animated?: boolean;
  children?: ReactNode;
  /** Props for the underlying text element: number of lines, role and the like. */
  textProps?: TextProps & {ref?: Ref<PlatformText>};
  onPress?: PressHandler;
  style?: StyleProp<TextStyle> | Animated.WithAnimatedValue<StyleProp<TextStyle>>;
}

/**
 * The newer text component. Its style is chosen by props named after the type scale, the shades and the variants:
 * `<Text mHeading basil500 center>`. When two conflict, the one written later wins; a shade beats a
 * font's colour, a variant beats both.
 */
export const Text = (props: Props) => {
  const {animated, children, textProps, onPress, style} = props;
  const Element = animated ? Animated.Text : PlatformText;

  const look = {
    ...textStyles.defaultText,
    ...buildCustomStyles(DEFAULT_FONTS, props, textStyles),
    ...buildCustomStyles(DEFAULT_COLORS, props, textStyles),
    ...buildCustomStyles(VARIANTS, props, textStyles, 'Text'),
  };

  return (
    <Element
      {...textProps}
      {...pressProps(onPress, textProps)}
      allowFontScaling={false}
      maxFontSizeMultiplier={MAX_FONT_SIZE_MULTIPLIER}
      suppressHighlighting
      style={[look, style as StyleProp<TextStyle>]}
      onPress={onPress}
    >
      {children}
    </Element>
  );
};
