import type {TextStyle} from 'react-native';

import {colors} from './colors';
import {buildColorStyles, buildFontStyles} from './customStyles';
import {OPACITIES} from './opacities';
import {DEFAULT_COLORS, DEFAULT_FONTS, type TextVariant} from './textTokens';
import {typography} from './typography';

const variantStyles: Record<`${TextVariant}Text`, TextStyle> = {
  bodyText: typography.xsBody,
  bodyBoldText: typography.xsBodyBold,
  headingText: typography.xsHeading,
  labelText: typography.xsLabel,
  basilText: {color: colors.basil500},
  greyText: {color: colors.grey500},
  errorText: {color: colors.error500},
  successText: {color: colors.success500},
  warningText: {color: colors.warning500},
  sauceText: {color: colors.sauce500},
  doughText: {color: colors.dough500},
  garlicText: {color: colors.garlic500},
  pepperonciniText: {color: colors.pepperoncini500},
  whiteText: {color: colors.white},
  blackText: {color: colors.black},
  primaryText: {color: colors.basil500},
  // White, for texts on the brand's green; unrelated to the secondary button's green outline.
  secondaryText: {color: colors.white},
  uppercaseText: {textTransform: 'uppercase'},
  disabledText: {opacity: OPACITIES.DISABLED},
  leftText: {textAlign: 'left'},
  centerText: {textAlign: 'center'},
  rightText: {textAlign: 'right'},
  underlineText: {textDecorationLine: 'underline'},
};

/** The styles of `Text`: its fonts and shades under their own names, its variants with the suffix "Text". */
export const textStyles = {
  defaultText: typography.xsBody,
  ...buildFontStyles(DEFAULT_FONTS, typography),
  ...buildColorStyles(DEFAULT_COLORS, colors),
  ...variantStyles,
};
