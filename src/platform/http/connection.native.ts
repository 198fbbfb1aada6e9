import {getNetworkStateAsync} from 'expo-network';

/** Whether the device itself has no network; when unknown it counts as having one. */
export const isOffline = async (): Promise<boolean> => {
  try {
    return (await getNetworkStateAsync()).isConnected === false;
  } catch {
    return false;
  }
};
