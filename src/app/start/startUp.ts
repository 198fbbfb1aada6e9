import {bugsnagClient} from '@/platform/monitoring';
import {hideSplash} from '@/platform/splash';
import {initializeIdentityClient} from '@/store/auth/service';
import {setupGetInitialURL} from '@/store/links';
import nav from '@/store/nav/actions';
import {getCurrentRouteName} from '@/store/nav/model';
import settings from '@/store/settings/actions';
import {firebaseRemoteConfig} from '@/store/settings/remoteConfig';
import type {Dispatch, Thunk} from '@/store/types';

// A back end that stays silent may not hold the customer: an answer that comes later still counts.
const SETTINGS_MS = 5000;
const START_UP_MS = 13000;

const wait = (ms: number) => new Promise<void>(resolve => setTimeout(resolve, ms));

/** Runs a step of the start-up. Whatever happens to it, the next one follows. */
const step = async (work: () => unknown, limit?: number) => {
  try {
    const result = Promise.resolve(work());
    await (limit === undefined ? result : Promise.race([result, wait(limit)]));
  } catch (error) {
    bugsnagClient.notify(error);
  }
};

/** Opens the menu, with its own ways on, when the session set-up has led nowhere. */
const leaveLoading = (): Thunk => (dispatch, getState) => {
  if (getCurrentRouteName(getState().nav) === 'InitialLoading') dispatch(nav.reset('Home'));
};

/** Everything between the first drawing and the moment the splash is gone. `listen` joins the app to the device's events. */
export const startUp = async (dispatch: Dispatch, listen: () => void) => {
  const tooLate = wait(START_UP_MS);

  const sequence = async () => {
    void firebaseRemoteConfig(dispatch);
    await step(() => dispatch(settings.getSettings()), SETTINGS_MS);
    await step(() => dispatch(settings.getLocalSettings()));
    await step(() => dispatch(settings.getOrderSettings()), SETTINGS_MS);
    await step(initializeIdentityClient);
    await step(listen);
    await step(() => setupGetInitialURL(dispatch));
  };

  await Promise.race([sequence(), tooLate]);
  dispatch(leaveLoading());
  hideSplash();
};
