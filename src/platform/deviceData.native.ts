import Constants from 'expo-constants';
import {getIpAddressAsync} from 'expo-network';
import {I18nManager, Settings} from 'react-native';

import {isIos} from '@/config/device';

/** The web view's user agent; empty when unknown. */
export const getUserAgent = async (): Promise<string> => {
  const userAgent = await Constants.getWebViewUserAgentAsync().catch(() => null);
  // On Android this reports the system's HTTP client ("Dalvik/2.1.0 ..."), which is no browser.
  return userAgent?.startsWith('Mozilla/') ? userAgent : '';
};

export const getIpAddress = (): Promise<string> => getIpAddressAsync().catch(() => '0.0.0.0');

/** Such as "es_CL" or "es_CL@calendar=gregorian"; empty when unknown. */
export const getSystemLocale = (): string =>
  (isIos
    ? Settings.get('AppleLocale') || Settings.get('AppleLanguages')?.[0]
    : I18nManager.getConstants().localeIdentifier) || '';
