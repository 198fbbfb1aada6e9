import {bugsnagClient} from '@/platform/monitoring';
import {within} from '@/utils/within';

/** Runs a step that mustn't hold up the next ones: they follow when it fails, and when it takes longer than `limit`. */
export const attempt = async (work: () => unknown, limit?: number): Promise<void> => {
  try {
    await (limit === undefined ? work() : within(limit, work));
  } catch (error) {
    bugsnagClient.notify(error);
  }
};
