/** Whether the device itself has no network; when unknown it counts as having one. */
export const isOffline = async (): Promise<boolean> => typeof navigator !== 'undefined' && navigator.onLine === false;
