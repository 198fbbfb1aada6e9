import {FAMILIES} from './colors';

export const LOADING_SIZE = {SMALL: 'small', LARGE: 'large'} as const;

/** The variants of `IconButton`, each a prop of its own. */
export const VARIANTS = [
  'small',
  'large',
  ...FAMILIES,
  'white',
  'black',
  'primary',
  'secondary',
  'uppercase',
  'disabled',
  'borderless',
  'borderRadiusNone',
  'borderTransparent',
  'left',
  'center',
  'right',
  'link',
] as const;

export type ButtonVariant = (typeof VARIANTS)[number];
