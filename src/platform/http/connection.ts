/** Whether the device is offline. An unknown state counts as online. */
export const isOffline = async (): Promise<boolean> => typeof navigator !== 'undefined' && navigator.onLine === false;

/** Calls the listener whenever the device is online again. */
export const onReconnect = (listener: () => void): void => {
  if (typeof window !== 'undefined') window.addEventListener('online', listener);
};
