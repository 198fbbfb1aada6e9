import {camelKeys} from '@/utils/keys';

import {createSliceReducer} from '../slice';

import {actions} from './actions';
import {DEFAULT_CONFIG_VALUES, DEFAULT_LOCAL_SETTINGS} from './defaults';
import type {SettingsState} from './types';

const initialState: SettingsState = {
  settings: {},
  orderSettings: {},
  localSettings: DEFAULT_LOCAL_SETTINGS,
  remoteConfigValues: camelKeys(DEFAULT_CONFIG_VALUES),
};

export default createSliceReducer(initialState, actions);
