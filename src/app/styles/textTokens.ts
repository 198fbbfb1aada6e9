import {FAMILIES, type colors} from './colors';
import {SIZES} from './fonts';
import type {ScaleFontName} from './typography';

/** Texts keep their designed size; this is the largest font scale that the platform may ever apply. */
export const MAX_FONT_SIZE_MULTIPLIER = 1.25;

const SHADES = [50, 100, 200, 300, 400, 500, 600, 700, 800, 900] as const;

export type ShadeName = `${(typeof FAMILIES)[number]}${(typeof SHADES)[number]}` & keyof typeof colors;

export const DEFAULT_FONTS = ['Body', 'BodyBold', 'Heading', 'Label'].flatMap(kind =>
  Object.keys(SIZES).map(size => size.toLowerCase() + kind),
) as ScaleFontName[];

export const DEFAULT_COLORS: ShadeName[] = FAMILIES.flatMap(family =>
  SHADES.map(shade => `${family}${shade}` as const),
);

/** The variants of `Text`, each a prop of its own. */
export const VARIANTS = [
  'body',
  'bodyBold',
  'heading',
  'label',
  ...FAMILIES,
  'white',
  'black',
  'primary',
  'secondary',
  'uppercase',
  'disabled',
  'left',
  'center',
  'right',
  'underline',
] as const;

export type TextVariant = (typeof VARIANTS)[number];
