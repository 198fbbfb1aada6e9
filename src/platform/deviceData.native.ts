import Constants from 'expo-constants';
import {getIpAddressAsync} from 'expo-network';
import {I18nManager, Settings} from 'react-native';

import {isIos} from '@/config/device';

/** Empty when unknown. */
export const getUserAgent = async (): Promise<string> =>
  (await Constants.getWebViewUserAgentAsync().catch(() => null)) ?? '';

export const getIpAddress = (): Promise<string> => getIpAddressAsync().catch(() => '0.0.0.0');

/** Such as "es_CL" or "es_CL@calendar=gregorian"; empty when unknown. */
export const getSystemLocale = (): string =>
  (isIos
    ? Settings.get('AppleLocale') || Settings.get('AppleLanguages')?.[0]
    : I18nManager.getConstants().localeIdentifier) || '';
