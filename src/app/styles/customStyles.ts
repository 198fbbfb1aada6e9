import type {ImageStyle, TextStyle, ViewStyle} from 'react-native';

import type {FontStyle} from './fonts';

type Style = ViewStyle | TextStyle | ImageStyle;
type Sheet<AnyStyle extends Style> = Readonly<Record<string, AnyStyle | undefined>>;

/**
 * The styles of the props that are set, in the order of the variant list, regardless of the order of the props.
 * The older components choose their style with it.
 */
export const getCustomStyles = <AnyStyle extends Style>(
  variants: readonly string[],
  props: object,
  sheet: Sheet<AnyStyle>,
  suffix = '',
): AnyStyle[] =>
  variants
    .filter(name => (props as Record<string, unknown>)[name])
    .map(name => sheet[name + suffix])
    .filter(style => style !== undefined);

/**
 * The styles of the props that are set, merged in the order in which the caller wrote the props, so
 * `<Text xsBody mHeading>` isn't `<Text mHeading xsBody>`. Pass the component's own props, never a rebuilt object.
 */
export const buildCustomStyles = <Result extends Style = TextStyle>(
  variants: readonly string[],
  props: object,
  sheet: Sheet<Style>,
  suffix = '',
): Partial<Result> => {
  const merged: Partial<Result> = {};
  for (const [name, value] of Object.entries(props)) {
    if (value && variants.includes(name)) Object.assign(merged, sheet[name + suffix]);
  }
  return merged;
};

const pick = <Name extends string, Token, Built>(
  names: readonly Name[],
  table: Partial<Record<Name, Token>>,
  build: (token: Token) => Built,
) => {
  const styles: Partial<Record<Name, Built>> = {};
  for (const name of names) {
    const token = table[name];
    if (token) styles[name] = build(token);
  }
  return styles as Record<Name, Built>;
};

/** A table of the listed fonts; names that the fonts don't hold are left out. */
export const buildFontStyles = <Name extends string>(names: readonly Name[], fonts: Partial<Record<Name, FontStyle>>) =>
  pick(names, fonts, (font: FontStyle) => font);

/** A table of styles that only set a colour; names that the palette doesn't hold are left out. */
export const buildColorStyles = <Name extends string>(names: readonly Name[], palette: Partial<Record<Name, string>>) =>
  pick(names, palette, (color: string) => ({color}));
