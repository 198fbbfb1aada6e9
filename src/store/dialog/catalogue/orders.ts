import {isChile} from '@/config/country';
import type {IconName} from '@/config/icons';
import {strings as home} from '@/config/texts/home';
import {showRateModal} from '@/platform/rateApp';

import {store} from '../../access';
import {COMPONENTS, EVENTS_NAME} from '../../analytics/constants';
import {EVENTS} from '../../analytics/events';
import type {User} from '../../auth/types';
import {redirectToEspecificTab} from '../../auth/userFlowHelpers';
import {type BetterPrice, type BetterPriceTexts, getDynamicPricesModalData} from '../../cart/dynamicPrices';
import {findRouteByName} from '../../nav/model';
import {timers} from '../../order/timers';
import type {Order, OrderItem, OrderValues} from '../../order/types';
import {simple, type SimpleDialogContent} from '../simple';
import {type DialogDescriptor, dialogTypes} from '../types';

export type CreatingOrderContent = {
  /** When the undo button stops working, in milliseconds since the epoch. */
  undoDeadline: number;
};

/** Shows from the confirmation until the order's outcome. Closing it undoes the order, unless that has been sent. */
export const creatingOrder = (): DialogDescriptor<CreatingOrderContent> => ({
  dialogType: dialogTypes.CREATING_ORDER,
  dialogContent: {undoDeadline: Date.now() + timers.disableButton},
  onCloseDialog: () => store.dispatch((dispatch, _getState, {order}) => dispatch(order.cancelOrder())),
});

export type BuyWithOneClickContent = {
  acceptText: string;
  leftIconName: IconName;
  onAcceptDialog: () => void;
  updatePaymentMethod: (key: string) => void;
  /** Cancels the order. Returns false if it has already been sent. */
  onRejectDialog: () => boolean;
};

export const buyWithOneClick =
  () =>
  (onCloseDialog?: () => void): DialogDescriptor<BuyWithOneClickContent> => ({
    dialogType: dialogTypes.BUY_WITH_ONE_CLICK,
    dialogContent: {
      acceptText: home.BUY_WITH_ONE_CLICK_ACCEPT(),
      leftIconName: 'flash',
      onAcceptDialog: () =>
        void store.dispatch((dispatch, _getState, {order}) => dispatch(order.validateOrder({}, true))),
      updatePaymentMethod: key =>
        void store.dispatch((dispatch, _getState, {payment}) => dispatch(payment.updatePaymentMethod(key))),
      onRejectDialog: () => store.dispatch((dispatch, _getState, {order}) => dispatch(order.cancelOrder())),
    },
    onCloseDialog,
  });

export type CreatingOrderErrorContent = Pick<SimpleDialogContent, 'title' | 'message' | 'acceptText' | 'denyText'> & {
  acceptIconName?: IconName;
  denyIconName?: IconName;
  secondAction: boolean;
  whatsappMessage?: string;
};

export const creatingOrderError =
  () =>
  (
    message?: string | null,
    onCloseDialog?: () => void,
    title = home.ORDER_ERROR_TITLE(),
  ): DialogDescriptor<CreatingOrderErrorContent> => ({
    dialogType: dialogTypes.CREATING_ORDER_ERROR,
    dialogContent: {
      title,
      message,
      acceptText: home.HELP_WITH_ORDER(),
      acceptIconName: 'call',
      denyText: isChile ? home.ERROR_ACCEPT() : home.CONTACT_WHATSAPP(),
      denyIconName: isChile ? undefined : 'logo-whatsapp',
      secondAction: true,
      whatsappMessage: home.WHATSAPP_MESSAGE(),
    },
    onCloseDialog,
  });

interface Orderer {
  /** The profile lacks what an order needs. */
  shouldCompleteUserInfo?: boolean;
  user?: User | null;
  /** The session is a guest's. */
  guest?: boolean;
  /** They may have paid for the same before. */
  isPaymentOpen?: boolean;
}

/** Asks whether to order again while an order is on its way, or the same may be paid already. */
export const activeOrder =
  () =>
  (values: OrderValues, {shouldCompleteUserInfo, user, guest, isPaymentOpen}: Orderer) => {
    const logPress = (name: string) =>
      store.dispatch((dispatch, _getState, {analytics}) =>
        dispatch(analytics.logEvent(EVENTS.PRESS_ITEM({currentRoute: 'Cart', itemType: COMPONENTS.MODAL, name}))),
      );

    return simple({
      title: isPaymentOpen ? home.PAYMENT_OPEN_TITLE() : home.ACTIVE_ORDER(),
      message: isPaymentOpen ? home.PAYMENT_OPEN() : home.ACTIVE_ORDER_DESCRIPTION(),
      acceptText: home.CONFIRM_ORDER(),
      onAcceptDialog: () => {
        store.dispatch((dispatch, _getState, {order, payment}) => {
          if (isPaymentOpen) dispatch(payment.acceptOpenPayments());
          dispatch(
            shouldCompleteUserInfo ? order.askForUserInfo(values, Boolean(user && !guest)) : order.confirmOrder(values),
          );
        });
        logPress(EVENTS_NAME.ACTIVE_ORDER_CONFIRM);
      },
      denyText: home.GO_TO_ORDER(),
      onRejectDialog: () => {
        store.dispatch((dispatch, _getState, {cart}) => dispatch(cart.orderLoaded()));
        redirectToEspecificTab(store.dispatch, 'ActiveOrders');
        logPress(EVENTS_NAME.ACTIVE_ORDER_REJECT);
      },
      image: 'warning',
      secondAction: true,
    });
  };

export type OrderCreatedContent = {
  /** Paid in the app: there is nothing left to do. */
  isOnline: boolean;
  /** What the order earns. */
  points?: number;
  onAccept?: () => void;
  goToPasswordInput?: () => void;
};

/** An order that wasn't paid in the app is still in the cart behind this dialog. */
export const orderCreated =
  () =>
  ({isOnline, points}: Pick<OrderCreatedContent, 'isOnline' | 'points'>): DialogDescriptor<OrderCreatedContent> => ({
    dialogType: dialogTypes.ORDER_CREATED,
    dialogContent: {
      isOnline,
      points,
      onAccept: () => {
        store.dispatch((dispatch, _getState, {analytics, cart, nav}) => {
          dispatch(analytics.logEvent(EVENTS.GO_TO_ORDERS));
          if (isOnline) return;
          dispatch(cart.clearCart());
          dispatch(nav.navigate('ActiveOrders'));
          dispatch(analytics.logEvent(EVENTS.ACTUAL_ORDERS));
        });
        void showRateModal();
      },
      goToPasswordInput: () =>
        store.dispatch((dispatch, _getState, {cart, nav}) => {
          dispatch(nav.navigate('GuestPasswordInput'));
          if (!isOnline) dispatch(cart.clearCart());
        }),
    },
    onRemoved: () =>
      store.dispatch((dispatch, getState, {cart, nav}) => {
        if (isOnline || getState().cart.prices.items.length === 0) return;
        dispatch(cart.clearCart());
        if (findRouteByName(getState().nav, 'Cart')) dispatch(nav.navigate('ActiveOrders'));
      }),
  });

export interface SpecialPrice extends BetterPrice {
  savedCash?: number;
  /** Accepting adds an alcoholic product. */
  isAlcohol?: boolean;
  onAccept: () => void;
}

export type DynamicPricesContent = BetterPriceTexts &
  Pick<SpecialPrice, 'price' | 'savedCash' | 'isAlcohol' | 'onAccept'>;

export const dynamicPrices =
  () =>
  ({savedCash, isAlcohol, onAccept, ...found}: SpecialPrice): DialogDescriptor => ({
    dialogType: dialogTypes.DYNAMIC_PRICES,
    dialogContent: {
      ...getDynamicPricesModalData(found),
      price: found.price,
      savedCash,
      isAlcohol,
      onAccept,
      secondAction: true,
    },
  });

interface RepeatedOrder {
  order: Order;
  /** Receives whether to add the products to the cart or to reorder them at once. */
  onRepeatOrder: (items: OrderItem[], addToCart: boolean) => void;
  onClose?: () => void;
}

export const repeatOrder =
  () =>
  ({order, onRepeatOrder, onClose}: RepeatedOrder): DialogDescriptor => ({
    dialogType: dialogTypes.REPEAT_ORDER,
    dialogContent: {onAcceptDialog: onRepeatOrder, order},
    onCloseDialog: onClose,
  });
