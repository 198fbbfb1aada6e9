import {getAdvertisingInformation} from '@/platform/advertising';
import api from '@/platform/api';
import {snakeKeys} from '@/utils/keys';

/** Saves the device's advertising id in the customer's profile. Runs in the background and shows no errors. */
export const updateAdvertisingId = async (): Promise<void> => {
  const deviceInformation = await getAdvertisingInformation();
  if (deviceInformation) await api.patch('/users/update_me', snakeKeys({user: {deviceInformation}}));
};
