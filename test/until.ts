const LIMIT = 10_000;

/** Waits for what the app does by itself after a response has arrived. */
export const until = async (isReached: () => unknown): Promise<void> => {
  let isLate = false;
  const deadline = setTimeout(() => (isLate = true), LIMIT);
  try {
    while (!(await isReached())) {
      if (isLate) throw new Error(`It never came to this: ${isReached}`);
      await new Promise(resolve => setTimeout(resolve, 10));
    }
  } finally {
    clearTimeout(deadline);
  }
};
