import {getAdvertisingInformation} from '@/platform/advertising';
import {bugsnagClient} from '@/platform/monitoring';
import {snakeKeys} from '@/utils/keys';

import {authService} from '../auth/service';

/** Saves the device's advertising id in the customer's profile, in the background. The response doesn't matter. */
export const updateAdvertisingId = async (): Promise<void> => {
  try {
    const deviceInformation = await getAdvertisingInformation();
    if (deviceInformation) void authService.updateUserData(snakeKeys({user: {deviceInformation}}));
  } catch (error) {
    bugsnagClient.notify(error);
  }
};
