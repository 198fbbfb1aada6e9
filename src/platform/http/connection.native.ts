import {getNetworkStateAsync} from 'expo-network';

/** Whether the device is offline. An unknown state counts as online. */
export const isOffline = async (): Promise<boolean> => {
  try {
    return (await getNetworkStateAsync()).isConnected === false;
  } catch {
    return false;
  }
};
