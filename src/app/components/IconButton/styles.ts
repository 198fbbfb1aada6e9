import type {TextStyle, ViewStyle} from 'react-native';

import {colors, spacingTokens, typography} from '@/app/styles';

const {SPACING_XS, SPACING_SM, SPACING_MD, SPACING_LG} = spacingTokens;

const filled = (color: string): ViewStyle => ({backgroundColor: color, borderColor: color});

/** A filled variant: the styles of its button, its text and its disabled button. */
const fill = <Name extends string>(name: Name, color: string, textColor: string, disabledColor: string) =>
  ({
    [name]: filled(color),
    [`${name}Text`]: {color: textColor},
    [`${name}Disabled`]: filled(disabledColor),
  }) as Record<Name | `${Name}Disabled`, ViewStyle> & Record<`${Name}Text`, TextStyle>;

/** Each variant's button style under its own name, with the suffixes "Text" and "Disabled" for its other styles. */
export const iconButtonStyles = {
  defaultButton: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.transparent,
    paddingVertical: SPACING_XS,
    paddingHorizontal: SPACING_MD,
    borderRadius: 50,
    borderWidth: 2,
    borderColor: colors.transparent,
    // Right at the edge of a dark button, a browser's focus ring can't be told from it.
    outlineOffset: 3,
  } as ViewStyle,
  defaultText: {...typography.sLabel, textAlign: 'center'} as TextStyle,

  small: {paddingVertical: 6, paddingHorizontal: SPACING_SM},
  smallText: typography.xxsLabel,
  large: {paddingVertical: SPACING_MD, paddingHorizontal: SPACING_LG},
  largeText: typography.sLabel,

  ...fill('basil', colors.basil500, colors.white, colors.basil100),
  ...fill('grey', colors.grey500, colors.white, colors.grey100),
  ...fill('error', colors.error500, colors.white, colors.error100),
  ...fill('success', colors.success500, colors.white, colors.success100),
  ...fill('warning', colors.warning500, colors.white, colors.warning100),
  ...fill('sauce', colors.sauce500, colors.white, colors.sauce100),
  ...fill('dough', colors.dough500, colors.white, colors.dough100),
  ...fill('garlic', colors.garlic500, colors.white, colors.garlic100),
  ...fill('pepperoncini', colors.pepperoncini500, colors.basil500, colors.pepperoncini100),
  ...fill('white', colors.white, colors.black, colors.white),
  ...fill('black', colors.black, colors.white, colors.black),
  ...fill('primary', colors.basil500, colors.white, colors.basil100),

  // A green outline, unrelated to the secondary text style, which is white.
  secondary: {backgroundColor: colors.transparent, borderColor: colors.basil500},
  secondaryText: {color: colors.basil500},
  secondaryDisabled: {backgroundColor: colors.transparent, borderColor: colors.basil100},

  uppercaseText: {textTransform: 'uppercase'} as TextStyle,
  borderless: {borderWidth: 0},
  borderRadiusNone: {borderRadius: 0},
  borderTransparent: {borderColor: colors.transparent},
  leftText: {textAlign: 'left'} as TextStyle,
  centerText: {textAlign: 'center'} as TextStyle,
  rightText: {textAlign: 'right'} as TextStyle,

  link: {
    backgroundColor: colors.transparent,
    paddingVertical: 0,
    paddingHorizontal: 0,
    borderRadius: 0,
    borderWidth: 0,
    borderColor: colors.transparent,
  },
  linkText: {...typography.xsBody, color: colors.basil500},

  leftContent: {marginRight: SPACING_SM},
  rightContent: {marginLeft: SPACING_SM},
};
