import api, {googleMapsApi} from '@/platform/api';
import type {Monitor, Transform} from '@/platform/http/client';
import {onReconnect} from '@/platform/http/connection';

import type {Dispatch, Thunk} from './types';

interface SessionSteps {
  /** Runs before each back-end request and may refresh the session and the request's authorisation header. */
  checkSession?: Transform;
  /** Dispatched when the back end is down for maintenance. */
  showMaintenance?: () => Thunk<unknown>;
}

const warnOfExpiredSession: Monitor = ({status}) => {
  if (status === 401) console.warn('Unhandled session expiration');
};

const warnOfLostConnection: Monitor = ({problem}) => {
  if (problem === 'NETWORK_ERROR') console.warn('Unhandled request without connection');
};

const waiting: (() => void)[] = [];

/** Resolves when the device is online again or the back end responds to any request. */
export const waitForBackEnd = (): Promise<void> => new Promise(resolve => waiting.push(resolve));

/** How often what has failed is repeated: a single request may go on failing while the others succeed. */
const MAX_RETRIES = 10;

/** Repeats what has failed each time the back end responds, until it resolves to true. */
export const retryLater = async (work: () => Promise<boolean>): Promise<void> => {
  let isDone = false;
  for (let count = 0; !isDone && count < MAX_RETRIES; count += 1) {
    await waitForBackEnd();
    isDone = await work();
  }
};

const endWait = () => waiting.splice(0).forEach(resolve => resolve());

let isSetUp = false;

/** Connects the API clients to the session and the store. Start-up may call this twice; only the first call counts. */
export const apiSetup = (dispatch: Dispatch, {checkSession, showMaintenance}: SessionSteps = {}) => {
  if (isSetUp) return;
  isSetUp = true;

  api.addMonitor(warnOfExpiredSession);
  googleMapsApi.addMonitor(warnOfExpiredSession);
  api.addMonitor(warnOfLostConnection);
  api.addMonitor(({ok}) => {
    if (ok) endWait();
  });
  onReconnect(endWait);
  if (checkSession) api.addTransform(checkSession);
  if (showMaintenance) {
    api.addMonitor(({status}, isRepeatable) => {
      if (status !== 503) return;
      // What can't be sent again has been refused only once. A request for data tells whether the back end is down.
      if (isRepeatable) dispatch(showMaintenance());
      else void api.get('/core_settings');
    });
  }
};
