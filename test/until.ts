const LIMIT = 10_000;

/** Waits for what the app does by itself after a response has arrived. */
export const until = async (isReached: () => unknown): Promise<void> => {
  const end = Date.now() + LIMIT;
  while (!(await isReached())) {
    if (Date.now() > end) throw new Error(`It never came to this: ${isReached}`);
    await new Promise(resolve => setTimeout(resolve, 10));
  }
};
