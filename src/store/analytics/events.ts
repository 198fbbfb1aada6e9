import {clearDiacritics} from '@/utils/format';

/** An analytics event: its name and the details sent with it. */
export interface AnalyticsEvent {
  eventName: string;
  description?: string;
  step?: string;
  /** "active" for something the customer did, "passive" for something the app observed. */
  eventType?: 'active' | 'passive';
  [detail: string]: unknown;
}

export const COMPONENTS = {MODAL: 'modal'} as const;

export const EVENTS_NAME = {
  ACTIVE_ORDER_CONFIRM: 'ACTIVE_ORDER_CONFIRM',
  ACTIVE_ORDER_REJECT: 'ACTIVE_ORDER_REJECT',
} as const;

const MAX_LENGTH_EVENT_NAME = 40;
const BETWEEN_WORDS = /[\x00-\x2f\x3a-\x40\x5b-\x60\x7b-\xbf\u2000-\u206f]+/;

/** Turns screen and product names into a valid event name: "Home Menú" becomes "home_menu". */
export const transformEventName = (text: string): string =>
  clearDiacritics(text)
    .replace(/([a-z\d])([A-Z])/g, '$1_$2')
    .toLowerCase()
    .split(BETWEEN_WORDS)
    .filter(Boolean)
    .join('_')
    .slice(0, MAX_LENGTH_EVENT_NAME);

interface PressedItem {
  /** The current route. */
  currentRoute: string;
  itemType: string;
  name: string;
}

const tabPress = (tab: string) => ({
  eventName: `${transformEventName(tab)}_tab_press`,
  description: `User presses ${tab} in bottom tab bar`,
  step: 'home',
  eventType: 'active' as const,
});

export const EVENTS = {
  APP_START_MENU: {
    eventName: 'session_start_menu',
    description: 'Sessions started with menu ready',
    step: 'menu',
    eventType: 'passive',
  },

  MENU: tabPress('Menu'),
  POINTS: tabPress('Points'),
  CHECK_ORDER: tabPress('CheckOrder'),
  ORDERS: tabPress('Orders'),
  PROFILE: tabPress('Profile'),
  LOGIN: tabPress('Login'),

  CONFIRM_ORDER: {
    eventName: 'confirm_order',
    description: 'User confirms order in cart',
    step: 'checkout',
    eventType: 'active',
  },
  ORDER_CANCELED: {
    eventName: 'order_canceled',
    description: 'User cancels order in order generating dialog in cart',
    step: 'checkout',
    eventType: 'active',
  },
  GO_TO_ORDERS: {
    eventName: 'go_to_orders',
    description: 'User presses go to order button in order generated dialog',
    step: 'checkout',
    eventType: 'active',
  },
  ACTUAL_ORDERS: {
    eventName: 'actual_orders',
    description: 'User navigates to actual orders after pressing button go to order button in order generated dialog',
    step: 'checkout',
    eventType: 'passive',
  },

  PRESS_ITEM: ({currentRoute, ...details}: PressedItem): AnalyticsEvent => ({
    ...details,
    eventName: transformEventName(`${currentRoute}_${details.itemType}_${details.name}`),
    description: `User presses ${details.name} item in ${currentRoute} view`,
    step: currentRoute.toLowerCase(),
    eventType: 'active',
  }),
  /** The store saved on an earlier visit no longer serves the address. */
  VALIDATE_STORED_ADDRESS: (reason: string): AnalyticsEvent => ({
    eventName: 'validate_stored_address',
    description: 'Validates stored address',
    step: 'home',
    eventType: 'passive',
    reason,
  }),
} as const satisfies Record<string, AnalyticsEvent | ((...facts: never[]) => AnalyticsEvent)>;
