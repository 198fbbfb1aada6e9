import {camelKeys} from '@/utils/keys';
import {isRecord} from '@/utils/records';

import {actionsOf} from '../actionsOf';
import {retryLater} from '../apiSetup';
import {createActionTypes} from '../slice';
import {tryStep} from '../tryStep';
import type {ApiResponse, PlainAction, RootState, Thunk, KeyedType} from '../types';

import {DEFAULT_LOCAL_SETTINGS} from './defaults';
import * as settingsService from './service';
import type {LocalSettings, RemoteConfigValues} from './types';

export const actions = createActionTypes(
  '@@SETTINGS',
  {
    GET_SETTINGS: 'settings',
    GET_ORDER_SETTINGS: 'orderSettings',
  },
  {
    SET_REMOTE_CONFIG_VALUES: 'remoteConfigValues',
    SET_LOCAL_SETTINGS: 'localSettings',
  },
);

const {fetching, set} = actionsOf<RootState['settings']>();

// Callers expect an object, so a response without one counts as a failure and the old settings stay.
const fetchingRecord = (type: KeyedType<'settings' | 'orderSettings'>, service: () => Promise<ApiResponse<object>>) =>
  fetching({
    type,
    service,
    successSelector: ({data}) => camelKeys(data ?? {}),
    failureSelector: ({problem}) => problem ?? 'UNKNOWN_ERROR',
    injections: {withFlowDetermination: ({ok, data}) => ok && isRecord(data)},
  });

/** How long the settings for orders wait at the start for the other ones. */
const ORDER_SETTINGS_WAIT_MS = 2000;

let settingsRequest: Promise<unknown> | undefined;

const getSettings = (): Thunk<Promise<ApiResponse<object>>> => dispatch => {
  const request = dispatch(fetchingRecord(actions.GET_SETTINGS, settingsService.getSettings));
  settingsRequest = request;
  return request;
};

/**
 * Resolves once the settings have arrived or failed, or when the time is up. Only for what is decided once: whatever is
 * shown follows the settings when they come.
 */
const waitForSettings =
  (milliseconds?: number): Thunk<Promise<void>> =>
  () =>
    tryStep(() => settingsRequest, milliseconds);

const getOrderSettings = () => fetchingRecord(actions.GET_ORDER_SETTINGS, settingsService.getOrderSettings);

/** Requests again what could not be loaded: alcohol, gift cards and scheduled orders depend on it. */
const reloadFailedSettings = (): Thunk<Promise<unknown>> => (dispatch, getState) => {
  const {settingsError, settingsLoading, orderSettingsError, orderSettingsLoading} = getState().settings;
  return Promise.all([
    settingsError && !settingsLoading && dispatch(getSettings()),
    orderSettingsError && !orderSettingsLoading && dispatch(getOrderSettings()),
  ]);
};

/** Loads the back end's settings, and what fails of them as soon as it responds again. */
const loadSettings = (): Thunk<Promise<void>> => async (dispatch, getState) => {
  const areLoaded = () => !getState().settings.settingsError && !getState().settings.orderSettingsError;
  const request = dispatch(getSettings());
  // Android sends five requests at a time, and the menu waits for five others.
  await dispatch(waitForSettings(ORDER_SETTINGS_WAIT_MS));
  await Promise.all([request, dispatch(getOrderSettings())]);
  if (areLoaded()) return;
  await retryLater(async () => {
    await dispatch(reloadFailedSettings());
    return areLoaded();
  });
};

/** Remote values arrive as JSON strings: "true", "30". */
export const mapRemoteValues = (values: Record<string, unknown>): Record<string, unknown> =>
  Object.fromEntries(Object.entries(values).map(([key, value]) => [key, JSON.parse(String(value))]));

const setRemoteConfigValues = (values: Record<string, unknown>): PlainAction =>
  set(actions.SET_REMOTE_CONFIG_VALUES, camelKeys(mapRemoteValues(values)) as object as RemoteConfigValues);

const mergeLocalSettings =
  (changes: Partial<LocalSettings> | null): Thunk =>
  (dispatch, getState) => {
    const localSettings = {...getState().settings.localSettings, ...(isRecord(changes) && changes)};
    dispatch(set(actions.SET_LOCAL_SETTINGS, localSettings));
    void settingsService.setLocalSettings(localSettings);
  };

const getLocalSettings = (): Thunk<Promise<void>> => async dispatch =>
  dispatch(mergeLocalSettings(await settingsService.getLocalSettings()));

const showUpsellingModal = () => mergeLocalSettings({showUpsellingModal: true});
const hideUpsellingModal = () => mergeLocalSettings({showUpsellingModal: false});
const showCrossSelling = () => mergeLocalSettings({showCrossSelling: true});
const hideCrossSelling = () => mergeLocalSettings({showCrossSelling: false});
const resetLocalSettings = () => mergeLocalSettings(DEFAULT_LOCAL_SETTINGS);

export default {
  getSettings,
  waitForSettings,
  getOrderSettings,
  reloadFailedSettings,
  loadSettings,
  setRemoteConfigValues,
  getLocalSettings,
  showUpsellingModal,
  hideUpsellingModal,
  showCrossSelling,
  hideCrossSelling,
  resetLocalSettings,
};
