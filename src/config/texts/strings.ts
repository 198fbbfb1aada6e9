type IsCapital<Letter extends string> = Letter extends Lowercase<Letter> ? false : true;
type IsSmall<Letter extends string> = Letter extends Uppercase<Letter> ? false : true;

/**
 * Inserts "_" at word boundaries: a capital after a lower-case letter or digit, or the last of several capitals before
 * a lower-case letter.
 */
type Gap<Before extends string, Letter extends string, After extends string> =
  IsCapital<Letter> extends false
    ? ''
    : Before extends ''
      ? ''
      : IsCapital<Before> extends false
        ? '_'
        : After extends `${infer Next}${string}`
          ? IsSmall<Next> extends true
            ? '_'
            : ''
          : '';

type ConstantCase<Key extends string, Before extends string = ''> = Key extends `${infer Letter}${infer After}`
  ? `${Gap<Before, Letter, After>}${Uppercase<Letter>}${ConstantCase<After, Letter>}`
  : '';

/** What fills "{{0}}", "{{1}}" and "{{2}}". */
export type TextValue = string | number;
export type TextFunction = (...values: TextValue[]) => string;

type With<Text, Name extends number> = Extract<Text, `${string}{{${Name}}}${string}`>;

/** As many values as the highest placeholder of any country's text needs. */
type Values<Text> = [With<Text, 0 | 1 | 2>] extends [never]
  ? []
  : [With<Text, 1 | 2>] extends [never]
    ? [TextValue]
    : [With<Text, 2>] extends [never]
      ? [TextValue, TextValue]
      : [TextValue, TextValue, TextValue];

/**
 * One function for each text of a table: `{haveACode: ...}` gives `HAVE_A_CODE()`. A misspelt text doesn't compile, nor a
 * call without the text's values. For that, the objects that hold texts with placeholders need `as const`.
 */
export type Strings<Texts> = {
  [Key in keyof Texts as Key extends string ? ConstantCase<Key> : never]: (...values: Values<Texts[Key]>) => string;
};

export const constantCase = (key: string): string =>
  key.replace(/[a-z\d](?=[A-Z])|[A-Z](?=[A-Z][a-z])/g, '$&_').toUpperCase();
