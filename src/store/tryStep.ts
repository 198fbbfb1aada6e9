import {bugsnagClient} from '@/platform/monitoring';
import {within} from '@/utils/within';

/** Runs a step that mustn't block the next ones: they go ahead if it fails or takes longer than `limit`. */
export const tryStep = async (work: () => unknown, limit?: number): Promise<void> => {
  try {
    await (limit === undefined ? work() : within(limit, work));
  } catch (error) {
    bugsnagClient.notify(error);
  }
};
