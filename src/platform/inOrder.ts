const tails = new Map<string, Promise<unknown>>();

/** Jobs with the same key run one after another, in call order; other keys don't wait. */
export const inOrder = <Result>(key: string, job: () => Promise<Result>): Promise<Result> => {
  const run = (tails.get(key) ?? Promise.resolve()).then(job);
  const tail = run
    .catch(() => {})
    .then(() => {
      if (tails.get(key) === tail) tails.delete(key);
    });
  tails.set(key, tail);
  return run;
};
