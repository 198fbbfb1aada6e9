import type analytics from './analytics/actions';
import type auth from './auth/actions';
import type cart from './cart/actions';
import type delivery from './delivery/actions';
import type dialog from './dialog/actions';
import type help from './help/actions';
import type loyalties from './loyalties/actions';
import type menu from './menu/actions';
import type nav from './nav/actions';
import type offer from './offer/actions';
import type order from './order/actions';
import type payment from './payment/actions';
import type pizza from './pizza/actions';
import type pushNotifications from './pushNotifications/actions';
import type settings from './settings/actions';

/**
 * Every slice's action creators, passed to function actions as their third argument. Only types are imported here, so
 * slices never import each other.
 */
export interface Creators {
  auth: typeof auth;
  cart: typeof cart;
  delivery: typeof delivery;
  dialog: typeof dialog;
  help: typeof help;
  loyalties: typeof loyalties;
  menu: typeof menu;
  nav: typeof nav;
  offer: typeof offer;
  order: typeof order;
  pizza: typeof pizza;
  pushNotifications: typeof pushNotifications;
  payment: typeof payment;
  settings: typeof settings;
  analytics: typeof analytics;
}
