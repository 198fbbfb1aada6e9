let changes = 0;

/** Somebody has signed in or out. Renewing the tokens is not a change. */
export const noteSessionChange = (): void => {
  changes += 1;
};

/** Call before an `await`. The result tells afterwards whether somebody has signed in or out in between. */
export const watchSession = (): (() => boolean) => {
  const start = changes;
  return () => changes !== start;
};
