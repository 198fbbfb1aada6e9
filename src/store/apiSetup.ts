import api, {googleMapsApi} from '@/platform/api';
import {wait} from '@/platform/api/poller';
import {type Monitor, type Transform, UNAVAILABLE} from '@/platform/http/client';
import {onReconnect} from '@/platform/http/connection';

import type {ApiResponse, Dispatch, Thunk} from './types';

interface SessionSteps {
  /** Runs before each back-end request and may refresh the session and the request's authorisation header. */
  checkSession?: Transform;
  /** Dispatched when the back end is down for maintenance, with the request that it has refused. */
  showMaintenance?: (repeat: () => Promise<ApiResponse>) => Thunk<unknown>;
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

/** A server that restarts refuses everything for about as long. */
const RESTART_MS = 1000;

/** Sends again what the back end has refused. A busy one refuses a request now and then, one under maintenance all. */
const repeatRefused =
  (
    refused: ApiResponse,
    repeat: (() => Promise<ApiResponse>) | undefined,
    showMaintenance: NonNullable<SessionSteps['showMaintenance']>,
  ): Thunk<Promise<ApiResponse>> =>
  async (dispatch, getState) => {
    if (!repeat) {
      // A request for data tells whether the back end is down.
      void api.get('/core_settings');
      return refused;
    }
    const isStarting = getState().auth.initialLoading;
    await wait(RESTART_MS);
    const response = await repeat();
    if (response.status === UNAVAILABLE && !isStarting) dispatch(showMaintenance(repeat));
    return response;
  };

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
    api.onRefusal((refused, repeat) => dispatch(repeatRefused(refused, repeat, showMaintenance)));
  }
};
