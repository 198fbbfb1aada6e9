import api from '@/platform/api';
import {storage} from '@/platform/storage';
import type {SnakeKeys} from '@/utils/keys';

import {prefetchable} from '../prefetchable';

import type {CoreSettings, LocalSettings, OrderSettings} from './types';

const LOCAL_SETTINGS = '@Settings:localSettings';

export const getSettings = prefetchable(() => api.get<SnakeKeys<CoreSettings>>('/core_settings'));
export const getOrderSettings = () => api.get<SnakeKeys<OrderSettings>>('/orders_settings');

export const setLocalSettings = (settings: LocalSettings) => storage.set(LOCAL_SETTINGS, settings);
export const getLocalSettings = () => storage.get<Partial<LocalSettings>>(LOCAL_SETTINGS);
