import {addNetworkStateListener, getNetworkStateAsync} from 'expo-network';

/** Whether the device is offline. An unknown state counts as online. */
export const isOffline = async (): Promise<boolean> => {
  try {
    return (await getNetworkStateAsync()).isConnected === false;
  } catch {
    return false;
  }
};

/** Calls the listener whenever the device is online again. */
export const onReconnect = (listener: () => void): void => {
  addNetworkStateListener(({isConnected}) => isConnected && listener());
};
