/** Whether the device is offline. An unknown state counts as online. */
export const isOffline = async (): Promise<boolean> => typeof navigator !== 'undefined' && navigator.onLine === false;
