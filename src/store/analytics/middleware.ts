import type {Middleware} from 'redux';

import {isChile, MONEY_CODE} from '@/config/country';
import {logEvent, logPurchase, setUserProperty} from '@/platform/analytics';
import {pixieFireEvent} from '@/platform/pixie';

import {actions as auth} from '../auth/actions';
import {actions as cart} from '../cart/actionTypes';
import type {Prices} from '../cart/types';
import {actions as delivery} from '../delivery/actions';
import type {Store} from '../delivery/types';
import {actions as nav} from '../nav/actions';
import {getScreenKey} from '../nav/model';
import {actions as payment} from '../payment/actionTypes';
import type {Dispatch, PlainAction, RootState} from '../types';

import {actions as analytics} from './actions';
import {addedProduct} from './changes';
import {USER_PROPERTIES} from './constants';
import type {AnalyticsEvent} from './events';
import {screenViewSerializer} from './locations';
import {pixieEventSerializer, pixieEventSerializerWithItems, pixieSdkEvents} from './pixie';
import {
  addCartSerializer,
  addPaymentInfoSerializer,
  beginCheckoutSerializer,
  fbPurchaseSerializer,
  purchaseSerializer,
  type ReportedOrder,
  viewCartSerializer,
} from './serializers';

/** One call to one service. `state` is the state before the action. */
type Report<Payload = never> = (payload: Payload, state: RootState) => void;

const inChile = <Payload>(report: Report<Payload>) => (isChile ? [report] : []);

const pixieCart = (name: string) =>
  inChile<Prices>(prices => pixieFireEvent(name, pixieEventSerializerWithItems(prices)));

const ofPaidOrder =
  (report: (order: ReportedOrder, prices: Prices) => void): Report<Prices & {order?: ReportedOrder}> =>
  prices => {
    if (prices.order) report(prices.order, prices);
  };

const ofAddedLine =
  (report: (line: Prices['items'][number], prices: Prices) => void): Report<Prices> =>
  (prices, state) => {
    const line = addedProduct(prices.items, state.cart.prices.items);
    if (line) report(line, prices);
  };

/** Names the screen that is being left. */
const screenView: Report<unknown>[] = [
  ...inChile(() => pixieFireEvent(pixieSdkEvents.PAGE_VIEW)),
  (_payload, state) => logEvent('screen_view', screenViewSerializer(state.nav)),
];

/** A swipe back only reports the closed routes. Those that weren't shown had been left, and reported, before. */
const ofShownScreen =
  (report: Report<unknown>): Report<readonly string[]> =>
  (closedKeys, state) => {
    if (closedKeys.includes(getScreenKey(state.nav))) report(closedKeys, state);
  };

const reports: Record<string, Report[]> = {
  [nav.NAVIGATE]: screenView,
  [nav.BACK]: screenView,
  [nav.RESET]: screenView,
  [nav.CLOSED]: screenView.map(ofShownScreen),
  [payment.LOG_SUCCESSFUL_PAYMENT]: [
    ofPaidOrder(order => logPurchase(order.totalPrice, MONEY_CODE, fbPurchaseSerializer(order))),
    ofPaidOrder((order, {items}) => logEvent('add_payment_info', addPaymentInfoSerializer(items, order))),
    ofPaidOrder((order, {items}) => logEvent('purchase', purchaseSerializer(items, order))),
    ...pixieCart(pixieSdkEvents.PURCHASE),
  ],
  [cart.UPDATE_CART_PRICES_SUCCESS]: [
    ofAddedLine((line, {typeProduct}) => logEvent('add_to_cart', addCartSerializer({...line, typeProduct}))),
    ...inChile(ofAddedLine(line => pixieFireEvent(pixieSdkEvents.ADD_TO_CART, pixieEventSerializer(line)))),
  ],
  [delivery.SET_STORE]: [({name}: Store) => setUserProperty(USER_PROPERTIES.STORE, name)],
  [auth.LOGIN_SUCCESS]: [({method}: {method?: string}) => logEvent('login', {method})],
  [auth.SIGN_UP_SUCCESS]: [() => logEvent('sign_up', {method: 'QZ'})],
  [analytics.BEGIN_CHECKOUT]: [
    (prices: Prices) => logEvent('begin_checkout', beginCheckoutSerializer(prices)),
    ...pixieCart(pixieSdkEvents.INITIATE_CHECKOUT),
  ],
  [analytics.VIEW_CART]: [(prices: Prices) => logEvent('view_cart', viewCartSerializer(prices))],
  [analytics.LOG_EVENT]: [({eventName, ...details}: AnalyticsEvent) => logEvent(eventName, details)],
};

/** Reports what the customer does. A report that fails is skipped, and blocks neither the others nor the action. */
export const analyticsMiddleware: Middleware<unknown, RootState, Dispatch> =
  ({getState}) =>
  next =>
  action => {
    const {type, payload} = action as PlainAction;
    for (const report of reports[type] ?? []) {
      try {
        report(payload as never, getState());
      } catch (error) {
        console.warn(`A report for ${type} was skipped.`, error);
      }
    }
    return next(action);
  };
