import {getAdvertisingInformation} from '@/platform/advertising';
import api from '@/platform/api';
import {snakeKeys} from '@/utils/keys';

/** Keeps the device's advertising id with the customer's profile. It runs beside everything else and shows nothing. */
export const updateAdvertisingId = async (): Promise<void> => {
  const deviceInformation = await getAdvertisingInformation();
  if (deviceInformation) await api.patch('/users/update_me', snakeKeys({user: {deviceInformation}}));
};
