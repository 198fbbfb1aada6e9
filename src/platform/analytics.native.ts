/* eslint-disable @typescript-eslint/no-require-imports -- without their native code, these packages throw as they load */
import type {Analytics} from '@react-native-firebase/analytics';

import {buildValue} from '@/config/build';

/** Calls the service in a build that has it. Whether it succeeds concerns nobody. */
const withFirebase = (call: (analytics: Analytics) => Promise<void>) => {
  if (!buildValue('HAS_FIREBASE')) return;
  // Not the package's own function for logging: it leaves failures unhandled, which the error reporter would report.
  const {getAnalytics} =
    require('@react-native-firebase/analytics') as typeof import('@react-native-firebase/analytics');
  call(getAnalytics()).catch(() => {});
};

export const logEvent = (name: string, parameters: Record<string, unknown> = {}): void =>
  withFirebase(analytics => analytics.logEvent(name, parameters));

export const setUserProperty = (name: string, value: string): void =>
  withFirebase(analytics => analytics.setUserProperty(name, value));

/** Reports a purchase to Facebook. */
export const logPurchase = (amount: number, currency: string, parameters: Record<string, string | number>): void => {
  if (!buildValue('FACEBOOK_APP_ID')) return;
  const {AppEventsLogger, Settings} = require('react-native-fbsdk-next') as typeof import('react-native-fbsdk-next');
  // Only the first call does anything.
  Settings.initializeSDK();
  AppEventsLogger.logPurchase(amount, currency, parameters);
};
