import {bugsnagClient} from '@/platform/monitoring';

/** Runs a step that mustn't hold up the next ones: they follow when it fails, and when it takes longer than `limit`. */
export const attempt = async (work: () => unknown, limit?: number): Promise<void> => {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const late = new Promise<void>(resolve => {
    if (limit !== undefined) timer = setTimeout(resolve, limit);
  });
  try {
    await Promise.race([work(), late]);
  } catch (error) {
    bugsnagClient.notify(error);
  }
  clearTimeout(timer);
};
