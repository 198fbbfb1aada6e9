// Any function can be part of a chain; argument types are checked where the chain is used.
type AnyFunction = (...values: any[]) => any;

type Last<Functions extends AnyFunction[]> = Functions extends [...AnyFunction[], infer Only extends AnyFunction]
  ? Only
  : (value: unknown) => unknown;
type First<Functions extends AnyFunction[]> = Functions extends [infer Only extends AnyFunction, ...AnyFunction[]]
  ? Only
  : (value: unknown) => unknown;

/** Composes functions from right to left: the last takes the arguments, and each passes its result to the one before. */
export const compose =
  <Functions extends AnyFunction[]>(...functions: Functions) =>
  (...values: Parameters<Last<Functions>>): ReturnType<First<Functions>> =>
    functions.reduceRight<unknown[]>((passed, step) => [step(...passed)], values)[0] as ReturnType<First<Functions>>;
