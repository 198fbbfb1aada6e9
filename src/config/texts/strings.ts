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
export type TextValue = string | number | null | undefined;
export type TextFunction = (...values: TextValue[]) => string;

/** One function for each text of a table: `{haveACode: ...}` gives `HAVE_A_CODE()`. A misspelt text doesn't compile. */
export type Strings<Texts> = {
  [Key in keyof Texts as Key extends string ? ConstantCase<Key> : never]: TextFunction;
};

export const constantCase = (key: string): string =>
  key.replace(/[a-z\d](?=[A-Z])|[A-Z](?=[A-Z][a-z])/g, '$&_').toUpperCase();
