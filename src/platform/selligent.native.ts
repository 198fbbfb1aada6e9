import {buildValue} from '@/config/build';
import {isAndroid} from '@/config/device';

import type {LoginEvent} from './selligent.types';

type Selligent = typeof import('@selligent-marketing-cloud/selligent-react-native');

const USER_LOGIN = 92;

const ignore = () => {};

/** Does nothing in a build without the SDK. A failure of the SDK never reaches the caller. */
const withSelligent = (call: (selligent: Selligent) => void) => {
  if (!buildValue('HAS_SELLIGENT')) return;
  try {
    // Its types promise named exports, but there is only a default one.
    // eslint-disable-next-line @typescript-eslint/no-require-imports -- only builds with the SDK can load it
    call((require('@selligent-marketing-cloud/selligent-react-native') as {default: Selligent}).default);
  } catch (error) {
    console.warn('The marketing service failed.', error);
  }
};

export const sendLoginEvent = (event: LoginEvent): void =>
  withSelligent(selligent => selligent.sendEvent(ignore, ignore, {type: USER_LOGIN, ...event}));

export const setFirebaseToken = (token: string): void => {
  if (isAndroid) withSelligent(selligent => selligent.setFirebaseToken(ignore, ignore, token));
};
