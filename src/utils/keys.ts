type CamelCase<Text extends string> = Text extends `${infer Head}_${infer Tail}`
  ? Head extends ''
    ? Text
    : `${Head}${Capitalize<CamelCase<Tail>>}`
  : Text;

type SnakeCase<Text extends string> = Text extends `${infer Letter}${infer Rest}`
  ? `${Letter extends Lowercase<Letter> ? Letter : `_${Lowercase<Letter>}`}${SnakeCase<Rest>}`
  : Text;

type Untouched = ((...args: never[]) => unknown) | Date;
type IsAny<Value> = 0 extends 1 & Value ? true : false;

/** The same data with every key in camelCase, at every depth. */
export type CamelKeys<Value> =
  IsAny<Value> extends true
    ? Value
    : Value extends readonly (infer Item)[]
      ? CamelKeys<Item>[]
      : Value extends Untouched
        ? Value
        : Value extends object
          ? {[Key in keyof Value as Key extends string ? CamelCase<Key> : Key]: CamelKeys<Value[Key]>}
          : Value;

/** The same data with every key in snake_case, at every depth. */
export type SnakeKeys<Value> =
  IsAny<Value> extends true
    ? Value
    : Value extends readonly (infer Item)[]
      ? SnakeKeys<Item>[]
      : Value extends Untouched
        ? Value
        : Value extends object
          ? {[Key in keyof Value as Key extends string ? SnakeCase<Key> : Key]: SnakeKeys<Value[Key]>}
          : Value;

/** "extra_large" as "extraLarge". What isn't in snake_case stays as it is. */
export const camelCase = (text: string) =>
  text.replace(/_+([a-z\d])/g, (match, letter: string, position: number) => (position ? letter.toUpperCase() : match));

/** "extraLarge", "ExtraLarge" and "Extra large" as "extra_large". */
export const snakeCase = (text: string) =>
  text
    .trim()
    .replace(/([a-z\d])([A-Z])/g, '$1_$2')
    .replace(/([A-Z])([A-Z][a-z])/g, '$1_$2')
    .replace(/[\s-]+/g, '_')
    .toLowerCase();

// Dates, form data and the like are left as they are. The prototype isn't compared by identity, as an iframe has its
// own.
const isRecord = (value: unknown): value is Record<string, unknown> => {
  if (typeof value !== 'object' || value === null) return false;
  const prototype = Object.getPrototypeOf(value);
  return prototype === null || Object.getPrototypeOf(prototype) === null;
};

/** A menu repeats the same few keys thousands of times. */
const oncePerKey = (rename: (key: string) => string) => {
  const names = new Map<string, string>();
  return (key: string) => {
    const name = names.get(key) ?? rename(key);
    names.set(key, name);
    return name;
  };
};

const convert = (value: unknown, rename: (key: string) => string): unknown => {
  if (Array.isArray(value)) return value.map(item => convert(item, rename));
  if (!isRecord(value)) return value;
  const converted: Record<string, unknown> = {};
  for (const key of Object.keys(value)) {
    const name = rename(key);
    // Assigning to this key would make its value the object's prototype.
    if (name !== '__proto__') converted[name] = convert(value[key], rename);
  }
  return converted;
};

/** Of two keys that become the same name, the later one's value stays. */
export const camelKeys = <Value>(value: Value) => convert(value, oncePerKey(camelCase)) as CamelKeys<Value>;
export const snakeKeys = <Value>(value: Value) => convert(value, oncePerKey(snakeCase)) as SnakeKeys<Value>;
