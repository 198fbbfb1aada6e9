import {buildValue} from '@/config/build';
import {createClient} from '@/platform/http/client';
import {bugsnagClient} from '@/platform/monitoring';
import {fetchRemoteValues} from '@/platform/remoteValues';

import type {Dispatch} from '../types';

import settings from './actions';
import {DEFAULT_CONFIG_VALUES} from './defaults';

const TIMEOUT = 10000;

const fetchFromUrl = async (baseUrl: string) => {
  const {ok, data, problem} = await createClient({baseUrl, timeout: TIMEOUT}).get<Record<string, string>>('');
  if (!ok) throw new Error(`The remote feature values could not be fetched: ${problem}.`);
  return data;
};

/** Replaces the feature values with those of the remote service. On any failure the current ones stay. */
export const firebaseRemoteConfig = async (dispatch: Dispatch) => {
  try {
    // Only the sandbox has a URL for them.
    const baseUrl = buildValue('REMOTE_VALUES_URL');
    const values = await (baseUrl ? fetchFromUrl(baseUrl) : fetchRemoteValues());
    if (values) dispatch(settings.setRemoteConfigValues({...DEFAULT_CONFIG_VALUES, ...values}));
  } catch (error) {
    bugsnagClient.notify(error);
  }
};
