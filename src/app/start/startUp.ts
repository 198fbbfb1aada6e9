import {isChile} from '@/config/country';
import {enableInAppMessaging} from '@/platform/inAppMessaging';
import {pixieInitialize} from '@/platform/pixie';
import {requestNotificationPermission} from '@/platform/push';
import auth from '@/store/auth/actions';
import {initializeIdentityClient} from '@/store/auth/service';
import {openSignIn, setupGetInitialURL} from '@/store/links';
import {configurePushNotifications} from '@/store/pushNotifications/configure';
import settings from '@/store/settings/actions';
import {firebaseRemoteConfig} from '@/store/settings/remoteConfig';
import {tryStep} from '@/store/tryStep';
import type {Dispatch} from '@/store/types';

import {listenToDevice} from './deviceEvents';
import {fontsLoaded} from './fonts';

// An unresponsive back end must not block the customer. The whole start-up takes at most 15 seconds, including loading
// the bundle.
const START_UP_MS = 12000;
/** How long the splash stays behind an unanswered question for the permission. */
const PERMISSION_MS = 5000;

/** Subscribes to something and returns a function that unsubscribes. */
type Listen = (dispatch: Dispatch) => () => void;

/** Everything that happens behind the splash. `keepListening` subscribes for as long as the app is open. */
export const startUp = async (dispatch: Dispatch, keepListening: (listen: Listen) => void) => {
  const sequence = async () => {
    void firebaseRemoteConfig(dispatch);
    void dispatch(settings.loadSettings());
    await Promise.all([tryStep(() => dispatch(settings.getLocalSettings())), fontsLoaded]);
    await tryStep(() => initializeIdentityClient(() => dispatch(openSignIn())));
    if (isChile) void tryStep(pixieInitialize);
    await tryStep(() => keepListening(listenToDevice));
    void tryStep(enableInAppMessaging);
    await tryStep(() => setupGetInitialURL(dispatch));
  };

  await tryStep(sequence, START_UP_MS);
  dispatch(auth.leaveLoading());
  // Only now, so that a notification that launched the app finds its customer signed in.
  await tryStep(() => keepListening(configurePushNotifications));
  await tryStep(requestNotificationPermission, PERMISSION_MS);
};
