import {buildValue} from './build';
import {deviceInfo} from './deviceInfo';

export {MAX_WINDOW_WIDTH} from './deviceInfo';

const {os, apiLevel, model, hasNotch, statusBarHeight, width, height, version, applicationId} = deviceInfo;

export const isAndroid = os === 'android';
export const isIos = os === 'ios';

export const IS_NEW_IPHONE = /iPhone 1[2-5]/.test(model) && !model.includes('mini');
export const NOTCH = hasNotch || IS_NEW_IPHONE;

const FIRST_API_LEVEL_DRAWING_BEHIND_STATUS_BAR = 21;
const HOME_INDICATOR_HEIGHT = 34;

export const STATUS_BAR_HEIGHT = isIos ? 20 : statusBarHeight;
export const STATUS_BAR_IS_FIXED = isAndroid && apiLevel < FIRST_API_LEVEL_DRAWING_BEHIND_STATUS_BAR;
export const ACTION_BAR_HEIGHT = STATUS_BAR_IS_FIXED ? 74 : 64;
export const TABBAR_HEIGHT = isIos ? 49 : 54;
export const TABBAR_WITH_NOTCH_HEIGHT = isIos && NOTCH ? TABBAR_HEIGHT + HOME_INDICATOR_HEIGHT : TABBAR_HEIGHT;
/** Agreed for a cart button above the tab bar. It is in that bar, so nothing uses this. */
export const CART_BUTTON_HEIGHT = 70;

/** Measured at start-up: rotating the device or resizing the window doesn't change these. */
export const WINDOW_WIDTH = width;
export const IS_NARROW = width < 360;
export const WINDOW_HEIGHT = height;
export const VIEWPORT_HEIGHT =
  WINDOW_HEIGHT - TABBAR_HEIGHT - ACTION_BAR_HEIGHT - (STATUS_BAR_IS_FIXED ? STATUS_BAR_HEIGHT : 0);
export const IS_SMALL_DEVICE = WINDOW_HEIGHT <= 667;
export const IS_SMALL_WINDOW = WINDOW_WIDTH <= 375;

export const DEFAULT_SPACING = 16;

/** Names of the application's states. */
export const ACTIVE = 'active';
export const BACKGROUND = 'background';

/** The installed app's version, which can be older than its bundle. */
export const VERSION = version;
export const BUNDLE_ID = applicationId;
export const APPLE_APP_ID = buildValue('APPLE_APP_ID');

/** For opening the app's page in its store. */
export const storeOptions = {
  appleAppId: APPLE_APP_ID,
  googlePackageName: BUNDLE_ID,
  preferredAndroidMarket: 'google',
  preferInApp: false,
} as const;

/** A browser's user agent for both systems, accepted by pages that refuse to open in a web view. */
export const USER_AGENT =
  'Mozilla/5.0 (iPhone; CPU iPhone OS 13_5 like Mac OS X) AppleWebKit/605.1.15 (KHTML, like Gecko) CriOS/83.0.4103.88 Mobile/15E148 Safari/604.1';
