import {isChile} from '@/config/country';
import {enableInAppMessaging} from '@/platform/inAppMessaging';
import {pixieInitialize} from '@/platform/pixie';
import {attempt} from '@/store/attempt';
import auth from '@/store/auth/actions';
import {initializeIdentityClient} from '@/store/auth/service';
import {setupGetInitialURL} from '@/store/links';
import settings from '@/store/settings/actions';
import {firebaseRemoteConfig} from '@/store/settings/remoteConfig';
import type {Dispatch} from '@/store/types';

import {fontsLoaded} from './fonts';

// An unresponsive back end must not block the customer; a late response is still used. The whole start-up takes at most
// 15 seconds, including loading the bundle.
const SETTINGS_MS = 5000;
const START_UP_MS = 12000;

/** Everything that happens behind the splash. `listen` subscribes the app to the device's events. */
export const startUp = async (dispatch: Dispatch, listen: () => void) => {
  const sequence = async () => {
    void firebaseRemoteConfig(dispatch);
    await Promise.all([
      attempt(() => dispatch(settings.getSettings()), SETTINGS_MS),
      attempt(() => dispatch(settings.getLocalSettings())),
      attempt(() => dispatch(settings.getOrderSettings()), SETTINGS_MS),
      fontsLoaded,
    ]);
    await attempt(initializeIdentityClient);
    if (isChile) void attempt(pixieInitialize);
    await attempt(listen);
    void attempt(enableInAppMessaging);
    await attempt(() => setupGetInitialURL(dispatch));
  };

  await attempt(sequence, START_UP_MS);
  dispatch(auth.leaveLoading());
};
