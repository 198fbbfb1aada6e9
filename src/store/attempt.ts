import {bugsnagClient} from '@/platform/monitoring';

const wait = (ms: number) => new Promise<void>(resolve => setTimeout(resolve, ms));

/** Runs a step that mustn't hold up the next ones: they follow when it fails, and when it takes longer than `limit`. */
export const attempt = async (work: () => unknown, limit?: number): Promise<void> => {
  try {
    const result = Promise.resolve(work());
    await (limit === undefined ? result : Promise.race([result, wait(limit)]));
  } catch (error) {
    bugsnagClient.notify(error);
  }
};
