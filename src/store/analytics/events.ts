import {clearDiacritics} from '@/utils/format';

import type {CartItem, Prices} from '../cart/types';
import {getGTMUseGiftCardEventData} from '../loyalties/giftCards';
import type {SuggestedPromo} from '../offer/types';

import {
  type CHECKOUT,
  type EDIT_PERSONALIZE,
  MAX_LENGTH_EVENT_NAME,
  type PROMOSELLING_STEP,
  PURCHASE,
  type VIEW_PERSONALIZE,
} from './constants';
import {type RemovalMode, removeCartSerializer, type ReportedLine, viewItemSerializer} from './serializers';
import {getGTMUpsellingEventData, getGTMUpsellingRemovedEventData} from './upselling';

/** An analytics event: its name and the details sent with it. */
export interface AnalyticsEvent {
  eventName: string;
  description?: string;
  step?: string;
  /** "active" for something the customer did, "passive" for something the app observed. */
  eventType?: 'active' | 'passive';
  [detail: string]: unknown;
}

interface OnRoute {
  currentRoute: string;
  name: string;
}

interface ItemOnRoute extends OnRoute {
  itemType: string;
}

interface OfferOnRoute extends OnRoute {
  /** The word for the offer in the event's name. */
  type: string;
  offerType: string;
  position: number;
  variant?: string;
}

/** How far the customer is in the offer builder. */
export interface OfferProgress {
  step: string;
  name: string;
  /** The current step, counted from 1. */
  stepMin: string;
  stepMax: string;
  /** Both, as in "2/4". */
  totalSteps: string;
}

type CartPage = typeof CHECKOUT | 'Cart';
type PersonalizeStep = typeof VIEW_PERSONALIZE | typeof EDIT_PERSONALIZE;
type PromoSellingStep = (typeof PROMOSELLING_STEP)[keyof typeof PROMOSELLING_STEP];

// Punctuation, symbols and emoji. Letters of any script stay.
const BETWEEN_WORDS = /[\x00-\x2f\x3a-\x40\x5b-\x60\x7b-\xbf\xd7\xf7\u2000-\u2bff\ud83c-\ud83e\udc00-\udfff\ufe0f]+/;

/** Turns screen and product names into a valid event name: "Home Menú" becomes "home_menu". */
export const transformEventName = (text: string): string =>
  clearDiacritics(text)
    .replace(/([a-z\d])([A-Z])/g, '$1_$2')
    .toLowerCase()
    .split(BETWEEN_WORDS)
    .filter(Boolean)
    .join('_')
    .slice(0, MAX_LENGTH_EVENT_NAME);

const ofType =
  (eventType: AnalyticsEvent['eventType']) =>
  (eventName: string, step: string, description: string): AnalyticsEvent => ({eventName, description, step, eventType});

const active = ofType('active');
const passive = ofType('passive');

const tabPress = (tab: string) =>
  active(`${transformEventName(tab)}_tab_press`, 'home', `User presses ${tab} in bottom tab bar`);

/** An event named after the route and what happened there. */
const onRoute = (route: string, words: (string | number | undefined)[], description: string) =>
  active(transformEventName([route, ...words].join('_')), route.toLowerCase(), description);

const offerButton =
  (eventName: string, button: string) =>
  (progress: OfferProgress, isPassive = false): AnalyticsEvent => ({
    eventName,
    description: `User presses -${button}- in offer monitor at order builder`,
    eventType: isPassive ? 'passive' : 'active',
    ...progress,
  });

/** Everything the app reports through `logEvent`: fixed events, and functions that build one. */
export const EVENTS = {
  PURCHASE,

  APP_START_MENU: passive('session_start_menu', 'menu', 'Sessions started with menu ready'),

  MENU: tabPress('Menu'),
  POINTS: tabPress('Points'),
  CHECK_ORDER: tabPress('CheckOrder'),
  ORDERS: tabPress('Orders'),
  PROFILE: tabPress('Profile'),
  LOGIN: tabPress('Login'),
  PROMOTIONS: tabPress('Promotions'),

  CONFIRM_ADDRESS: ({currentRoute}: {currentRoute: string}) =>
    active('confirm_address', currentRoute, `User presses confirm address button in ${currentRoute}`),
  /** The store saved on an earlier visit no longer serves the address. */
  VALIDATE_STORED_ADDRESS: (reason: string): AnalyticsEvent => ({
    ...passive('validate_stored_address', 'home', 'Validates stored address'),
    reason,
  }),

  CHANGE_CATEGORY: ({currentRoute, name}: OnRoute) =>
    onRoute(currentRoute, ['category', name], `User presses ${name} in category tab bar`),
  ACTIVE_ITEM: ({currentRoute, ...item}: ItemOnRoute & {position: number; offerType?: string}): AnalyticsEvent => ({
    ...item,
    ...onRoute(
      currentRoute,
      [item.itemType, item.position],
      `User has active the ${item.itemType} called ${item.name} in ${currentRoute} view with position ${item.position}`,
    ),
    eventType: 'passive',
  }),
  PRESS_ITEM: ({currentRoute, ...item}: ItemOnRoute): AnalyticsEvent => ({
    ...item,
    ...onRoute(currentRoute, [item.itemType, item.name], `User presses ${item.name} item in ${currentRoute} view`),
  }),
  ADD_ITEM_TO_CART: ({currentRoute, place, ...item}: ItemOnRoute & {place?: string}): AnalyticsEvent => ({
    ...item,
    ...onRoute(
      currentRoute,
      [place, item.itemType, item.name, 'add'],
      `User adds ${item.name} item in ${currentRoute} view`,
    ),
  }),
  VIEW_ITEM: (item: ReportedLine): AnalyticsEvent => ({eventName: 'view_item', ...viewItemSerializer(item)}),
  MODIFY_PRODUCT: (
    step: PersonalizeStep,
    pageProduct: CartPage | 'OrderBuilder' | 'Menu',
    productName?: string,
  ): AnalyticsEvent => ({eventName: 'modify_product', step, productName, pageProduct}),
  ADD_TO_CART: active('add_to_cart', 'menu', 'User adds item to cart from menu'),
  GO_TO_CART: active('go_to_cart', 'menu', 'User presses add to cart button in menu'),

  PRESS_OFFER: ({currentRoute, type, ...offer}: OfferOnRoute): AnalyticsEvent => ({
    ...offer,
    ...onRoute(
      currentRoute,
      [type, 'add', offer.position],
      `User presses ${offer.offerType}, it called ${offer.name} in ${currentRoute} view`,
    ),
  }),
  CHANGE_OFFER_VARIANT: ({currentRoute, type, ...offer}: Required<OfferOnRoute>): AnalyticsEvent => ({
    ...offer,
    ...onRoute(
      currentRoute,
      [type, offer.variant],
      `User presses ${offer.variant} ${offer.offerType} selector in ${currentRoute} view with position ${offer.position}`,
    ),
  }),
  CLOSE_OFFER: (progress: OfferProgress): AnalyticsEvent => ({
    ...progress,
    ...active('close_offer', progress.step, 'User closes order builder without adding to cart'),
  }),
  FINISH_OFFER: offerButton('finish_ob', 'finish'),
  ADD_TO_CART_OFFER: offerButton('add_to_cart_ob', 'add to cart'),
  GO_TO_CART_OFFER: (progress: OfferProgress) => offerButton('go_to_cart_ob', 'buy now')(progress),

  IN_CART: passive('in_cart', 'checkout', 'User is in cart screen'),
  REMOVE_FROM_CART: (line: ReportedLine, mode: RemovalMode): AnalyticsEvent => ({
    eventName: 'remove_from_cart',
    ...removeCartSerializer(line, mode),
  }),
  UPSELLING_SHOW: (line: CartItem): AnalyticsEvent => ({
    ...passive('upselling_show', 'upselling', 'Upselling show'),
    ...getGTMUpsellingEventData(line),
  }),
  UPSELLING_ADDED: (line: CartItem): AnalyticsEvent => ({
    ...active('upselling_added', 'upselling', 'Upselling added'),
    ...getGTMUpsellingEventData(line),
  }),
  UPSELLING_REMOVED: (line: CartItem): AnalyticsEvent => ({
    ...active('upselling_removed', 'upselling', 'Upselling removed'),
    ...getGTMUpsellingRemovedEventData(line),
  }),
  PROMO_SELLING: ({name, saving}: SuggestedPromo, step: PromoSellingStep, page: CartPage): AnalyticsEvent => ({
    eventName: 'promoselling',
    step,
    product_name: name,
    discount: saving,
    page_product: page,
  }),

  CONFIRM_ORDER: active('confirm_order', 'checkout', 'User confirms order in cart'),
  ORDER_CANCELED: active('order_canceled', 'checkout', 'User cancels order in order generating dialog in cart'),
  ORDER_GENERATED: passive('order_generated', 'checkout', 'The order is paid and generated successfully'),
  ORDER_ERROR: passive('order_error', 'checkout', 'Error in payment or generating order'),
  GO_TO_ORDERS: active('go_to_orders', 'checkout', 'User presses go to order button in order generated dialog'),
  ACTUAL_ORDERS: passive(
    'actual_orders',
    'checkout',
    'User navigates to actual orders after pressing button go to order button in order generated dialog',
  ),

  OPEN_GIFT_CARD: {eventName: 'open_gift_card', description: 'User opens Gift Card'},
  USE_GIFT_CARD: (prices: Prices): AnalyticsEvent => ({
    eventName: 'use_gift_card',
    description: 'User uses Gift Card',
    ...getGTMUseGiftCardEventData(prices),
  }),
} as const satisfies Record<string, typeof PURCHASE | AnalyticsEvent | ((...facts: never[]) => AnalyticsEvent)>;
