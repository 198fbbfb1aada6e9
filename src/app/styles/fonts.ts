import {Platform, type TextStyle} from 'react-native';

import {removeAllWhiteSpace} from '@/utils/format';

import {colors} from './colors';

export const FORNO_SANS = 'Forno Sans';
export const ICONS = 'Crustline Icons';

export const REGULAR = 'Regular';
export const MEDIUM_CONDENSED = 'MediumCondensed';
export const BOLD = 'Bold';
export const WEIGHTS = {REGULAR, MEDIUM_CONDENSED, BOLD} as const;

export type FontWeight = (typeof WEIGHTS)[keyof typeof WEIGHTS];

export const SIZES = {XXS: 13, XS: 16, S: 19, M: 23, L: 28, XL: 32} as const;

export const DEFAULT_LINE_HEIGHT_FACTOR = 1.5;
export const LABEL_LINE_HEIGHT_FACTOR = 1;

export type FontStyle = Required<
  Pick<TextStyle, 'fontFamily' | 'fontWeight' | 'fontSize' | 'lineHeight' | 'textTransform'>
> & {color: string};

interface FontOptions {
  family?: string;
  size?: number;
  weight?: FontWeight;
  lineHeightFactor?: number;
  color?: string;
}

const weightStyles = {
  [REGULAR]: {fontWeight: '400', color: colors.grey500, textTransform: 'none'},
  [MEDIUM_CONDENSED]: {fontWeight: '500', color: colors.grey900, textTransform: 'uppercase'},
  [BOLD]: {fontWeight: '700', color: colors.grey900, textTransform: 'none'},
} as const;

/** The name under which the platform finds the face of a weight. */
export const faceName = (family: string, weight: FontWeight) =>
  weight === REGULAR ? family : `${removeAllWhiteSpace(family)}-${weight}`;

// A phone falls back to its own sans by itself, a browser to a serif.
const FALLBACK = Platform.OS === 'web' ? ', System' : '';

// Android registers a loaded face for the normal weight only, and falls back to the system font when asked for a bold one.
const IS_WEIGHT_IN_NAME = Platform.OS === 'android';

export const getLineHeight = (size: number, factor: number) => size * factor;

/** A complete font style. It always sets colour and transform too, so it overrides those when merged over another style. */
export const fontMaker = ({
  family = FORNO_SANS,
  size = SIZES.XS,
  weight = REGULAR,
  lineHeightFactor = DEFAULT_LINE_HEIGHT_FACTOR,
  color,
}: FontOptions = {}): FontStyle => {
  const {fontWeight, color: weightColor, textTransform} = weightStyles[weight];
  return {
    fontFamily: faceName(family, weight) + FALLBACK,
    fontWeight: IS_WEIGHT_IN_NAME ? '400' : fontWeight,
    fontSize: size,
    lineHeight: getLineHeight(size, lineHeightFactor),
    color: color || weightColor,
    textTransform,
  };
};
