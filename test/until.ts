const LIMIT = 10_000;
/** A thread that is blocked while Jest compiles a module uses up no more of the limit than this. */
const MAX_STEP = 250;

/** Waits for what the app does by itself after a response has arrived. Its limit is real time, whatever the clock does. */
export const until = async (isReached: () => unknown): Promise<void> => {
  for (let waited = 0; waited < LIMIT;) {
    const start = process.uptime();
    if (await isReached()) return;
    await new Promise(resolve => setTimeout(resolve, 10));
    waited += Math.min((process.uptime() - start) * 1000, MAX_STEP);
  }
  throw new Error(`It never came to this: ${isReached}`);
};
