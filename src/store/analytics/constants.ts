import {isPanama} from '@/config/country';

import type {ProductOrigin} from '../cart/types';

export const MAX_LENGTH_EVENT_NAME = 40;

export const COMPONENTS = {MODAL: 'modal'} as const;

export const EVENTS_NAME = {
  ACTIVE_ORDER_CONFIRM: 'ACTIVE_ORDER_CONFIRM',
  ACTIVE_ORDER_REJECT: 'ACTIVE_ORDER_REJECT',
} as const;

/** Where set, e-commerce events report this in place of the country's own currency. */
export const ANALYTICS_CURRENCY_CODE = isPanama ? 'USD' : undefined;

/** Where an item entered the cart. */
export const TYPE_PRODUCT = {
  MENU: 'menu',
  CART: 'cart',
  CROSS_SELLING: 'crossSelling',
  UPSELLING: 'upselling',
  FORNOPUNTOS: 'fornopuntos',
} as const satisfies Record<string, ProductOrigin>;

export const ITEM_CATEGORY = {
  OFFER: 'offer',
  BYOP: 'byop',
  PIZZA_BY_HALVES: 'pizza_by_halves',
  PIZZA: 'pizza',
} as const;

/** The name of the Facebook purchase event. */
export const PURCHASE = 'purchase';

/** The page reported while the checkout is open beneath the current screen. */
export const CHECKOUT = 'CheckOut';

// Custom pizzas are reported under these names in every country.
export const PIZZA_BY_HALVES = 'Pizza Por Mitades';
export const MAKE_YOUR_PIZZA = 'Arma tu pizza';

export const VIEW_PERSONALIZE = 'view_personalize';
export const EDIT_PERSONALIZE = 'edit_personalize';

export const PROMOSELLING_STEP = {
  ADD_PROMOSELLING: 'add_promoselling',
  VIEW_PROMOSELLING: 'view_promoselling',
} as const;

export const USER_PROPERTIES = {STORE: 'store'} as const;

/** The session recorder's tags and their values, in Spanish in every country. */
export const CLARITY_TAGS = {ORDER: 'Orden', PAYMENT: 'Pago'} as const;
export const CLARITY_TAGS_STATUS = {SUCCESS: 'Éxito', FAILURE: 'Fallo'} as const;
