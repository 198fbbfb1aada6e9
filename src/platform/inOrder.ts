const tails = new Map<string, Promise<unknown>>();

/** Jobs on one key run one after another, as they were asked for; other keys don't wait. */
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
