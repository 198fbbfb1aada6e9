// Any function may stand in a chain: what its neighbours hand over is checked where the chain is used.
type AnyFunction = (...values: any[]) => any;

type Last<Functions extends AnyFunction[]> = Functions extends [...AnyFunction[], infer Only extends AnyFunction]
  ? Only
  : (value: unknown) => unknown;
type First<Functions extends AnyFunction[]> = Functions extends [infer Only extends AnyFunction, ...AnyFunction[]]
  ? Only
  : (value: unknown) => unknown;

/** One function of all: the last takes the arguments, each hands its result to the one before it. */
export const compose =
  <Functions extends AnyFunction[]>(...functions: Functions) =>
  (...values: Parameters<Last<Functions>>): ReturnType<First<Functions>> =>
    functions.reduceRight<unknown[]>((passed, step) => [step(...passed)], values)[0] as ReturnType<First<Functions>>;
