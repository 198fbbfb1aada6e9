import {buildValue} from '@/config/build';
import {BUILD_COUNTRY, COUNTRY_LANGUAGE} from '@/config/country';
import {USER_AGENT, WINDOW_HEIGHT, WINDOW_WIDTH} from '@/config/device';
import {getIpAddress, getSystemLocale, getUserAgent} from '@/platform/deviceData';

import {PAYMENT_ACTIONS} from './methods';

const readUserAgent = async () => (await getUserAgent()) || USER_AGENT;

export const getDeviceLocale = (): string => getSystemLocale().split('@')[0] || BUILD_COUNTRY;

/** What Ingenico wants to know about the browser, for 3-D Secure. */
export const ingenico3DSv2 = async () => ({
  browserColorDepth: '24',
  browserJavaEnabled: false,
  browserLanguage: COUNTRY_LANGUAGE,
  browserScreenWidth: Math.trunc(WINDOW_WIDTH),
  browserScreenHeight: Math.trunc(WINDOW_HEIGHT),
  browserTimeZone: new Date().getTimezoneOffset(),
  browserUserAgent: await readUserAgent(),
});

export type IngenicoBrowser = Awaited<ReturnType<typeof ingenico3DSv2>>;

const returnUrl = (action: string) => `${buildValue('WEB_BASE_URL')}/${action}`;

export const getIngenicoBodyUrls = () => ({
  acceptUrl: returnUrl(PAYMENT_ACTIONS.ACCEPT),
  cancelUrl: returnUrl(PAYMENT_ACTIONS.CANCEL),
  exceptionUrl: returnUrl(PAYMENT_ACTIONS.EXCEPTION),
  declineUrl: returnUrl(PAYMENT_ACTIONS.EXCEPTION),
});

/** Starts an Ingenico payment with a new card, which the gateway saves if `createCard` is set. */
export const getIngenicoBodyRequest = (createCard: boolean, browser: IngenicoBrowser) => ({
  urls: getIngenicoBodyUrls(),
  create_card: createCard,
  ingenico_parameters: browser,
});

/** Starts a click-to-pay payment. Unlike other bodies, it is sent in camel case. */
export const c2pRequestBody = async () => {
  const [ipAddress, userAgent] = await Promise.all([getIpAddress(), readUserAgent()]);
  return {
    device: {
      acceptHeader: 'application/json',
      browserData: {
        colorDepth: 24,
        javaEnabled: true,
        javaScriptEnabled: true,
        screenHeight: String(Math.trunc(WINDOW_HEIGHT)),
        screenWidth: String(Math.trunc(WINDOW_WIDTH)),
      },
      ipAddress,
      locale: getDeviceLocale(),
      timezoneOffsetUtcMinutes: new Date().getTimezoneOffset(),
      userAgent,
    },
  };
};
