import {strings as orders} from '@/app/screens/Home/screens/Orders/texts';
import {strings as home} from '@/config/texts/home';
import {wait} from '@/platform/api/poller';
import {setRecordingTag} from '@/platform/monitoring';
import {removeNumbers, snakeToCapitalizedWords} from '@/utils/format';

import {CLARITY_TAGS, CLARITY_TAGS_STATUS} from '../analytics/constants';
import {EVENTS} from '../analytics/events';
import {redirectToEspecificTab} from '../auth/userFlowHelpers';
import {removeCart} from '../cart/service';
import {explainFailure} from '../checkout/explainFailure';
import {dialogNames, getDialog} from '../dialog/catalogue';
import type {DialogDescriptor} from '../dialog/types';
import {getPointsEarned} from '../loyalties/selectors';
import {findRouteByName, getCurrentRouteName, getScreenKey, isShown} from '../nav/model';
import type {RouteName} from '../nav/routes';
import {PAYMENT_STATUS} from '../order/status';
import {cancelLeaveCartWarning} from '../pushNotifications/service';
import type {Thunk} from '../types';

import {actions} from './actionTypes';
import {findSavedCard, isOnlinePaymentMethod, PAYMENT_METHODS} from './methods';
import {dropPayment, findPayment, isCartBeingPaid, keepPayment, TRANSFER} from './openPayments';
import {endSchedule, getUnpaidLines, putBack, removeOrderedLines} from './paidCart';
import type {PaymentAttempt} from './types';
import {addPaymentProcessingId, cleanPaymentProcessingId} from './values';

/** How long the same food isn't paid without a question after somebody has signed in or out. */
export const FORMER_PAYMENT_MS = 300_000;

const CHECKOUT_ROUTES: RouteName[] = ['CheckOrder', 'Cart', 'OnlinePayment'];

/** Goes back from this screen if it is the one shown. */
export const leave =
  (attempt: PaymentAttempt, name: RouteName): Thunk =>
  (dispatch, getState, {nav}) => {
    if (getCurrentRouteName(getState().nav) === name) dispatch(nav.back());
    attempt.screenKey = getScreenKey(getState().nav);
  };

/** Opens the orders, unless the customer has left the checkout for somewhere else meanwhile. */
export const showOrders =
  (attempt: PaymentAttempt): Thunk =>
  (dispatch, getState) => {
    const {nav} = getState();
    const isWaiting = isShown(nav, attempt.screenKey) || CHECKOUT_ROUTES.some(name => findRouteByName(nav, name));
    const current = getCurrentRouteName(nav);
    if (!isWaiting || current === 'ActiveOrders' || current === 'Maintenance') return;
    redirectToEspecificTab(dispatch, 'Orders');
    attempt.screenKey = getScreenKey(getState().nav);
  };

/** Opens the gateway's page: this HTML, or else what the method makes of `onlinePayment`. */
export const goToOnlinePayment =
  (attempt: PaymentAttempt, htmlForm?: string): Thunk =>
  (dispatch, _getState, {cart, dialog, nav, order}) => {
    keepPayment(attempt, {awaitsPage: true, isCharging: false});
    dispatch(dialog.closeDialog());
    dispatch(cart.orderLoaded());
    dispatch(nav.navigate('OnlinePayment', {orderId: attempt.orderId, htmlForm}));
    void dispatch(order.getActiveOrders());
    void dispatch(order.updatePastOrders());
  };

/** Unlocks the checkout, unless another order is being confirmed or paid there. */
const unlockCheckout =
  (): Thunk =>
  (dispatch, getState, {cart}) => {
    const {attempt: confirmed} = getState().order;
    if ((!confirmed || confirmed.phase === 'paying') && !isCartBeingPaid()) dispatch(cart.orderLoaded());
  };

/** Frees the checkout for the next order. One that wasn't paid gives its lines back. */
export const endPayment =
  (attempt: PaymentAttempt): Thunk =>
  (dispatch, _getState, {dialog}) => {
    const {orderId, notice} = attempt;
    dropPayment(attempt);
    dispatch(cleanPaymentProcessingId([orderId]));
    if (!attempt.isReleased) dispatch(unlockCheckout());
    if (notice) dispatch(dialog.closeDialog(0, notice));
    if (attempt.isReleased && !attempt.hasSessionChanged()) dispatch(putBack(attempt));
    attempt.isReleased = false;
    attempt.notice = undefined;
  };

/** Not before the order is paid: until then its rewards are in the cart, and their points would count twice. */
const spendPoints =
  ({pointsLeft, isReleased}: PaymentAttempt): Thunk =>
  (dispatch, _getState, {auth, loyalties}) => {
    dispatch(loyalties.updateUnconfirmedPoints(pointsLeft));
    dispatch(auth.updatePoints());
    // The cart may hold other rewards by now.
    if (isReleased) dispatch(loyalties.reestablishUnconfirmedPoints());
  };

/** Takes the order's lines out of the cart, which unlocks the checkout, and the customer to the orders. */
const releaseCart =
  (attempt: PaymentAttempt, shown: DialogDescriptor): Thunk =>
  (dispatch, _getState, {dialog}) => {
    dispatch(dialog.showDialog(shown));
    dispatch(showOrders(attempt));
    dispatch(removeOrderedLines(attempt));
  };

/** Tells the customer that the outcome is still open. Once it takes long, they can order something else. */
export const showPaymentCheck =
  (attempt: PaymentAttempt, takesLong: boolean): Thunk =>
  (dispatch, getState, {dialog, order}) => {
    attempt.notice = getDialog(dialogNames.PAYMENT_CHECK);
    // The notice leads to the list, which has to hold this order.
    void dispatch(order.getActiveOrders());
    const added = getUnpaidLines(getState().cart.prices.items, attempt.prices.items);
    if (takesLong) keepPayment(attempt, {isReleased: true, added});
    dispatch(takesLong ? releaseCart(attempt, attempt.notice) : dialog.showDialog(attempt.notice));
  };

export const onSuccesfullPayment =
  (attempt: PaymentAttempt): Thunk =>
  (dispatch, getState, {analytics, auth, dialog, order}) => {
    const {formerTime, prices, order: paid, method, isReleased} = attempt;
    // What a lost order was made of isn't all that the cart may hold by now, so its lines leave like those of a paid one.
    const isOnline = formerTime !== undefined || isOnlinePaymentMethod(prices, method);
    const created = getDialog(dialogNames.ORDER_CREATED)({isOnline, points: getPointsEarned(getState(), prices)});

    // On Android an order goes on after the customer has left the app, which schedules the reminder.
    void cancelLeaveCartWarning();
    dispatch({type: actions.LOG_SUCCESSFUL_PAYMENT, payload: {...prices, order: paid}});
    if (prices.giftCard) dispatch(analytics.logEvent(EVENTS.USE_GIFT_CARD(prices)));
    dispatch(analytics.logEvent(EVENTS.ORDER_GENERATED));
    // It counts as running until the list has reloaded, or its order would be missing or show as unpaid meanwhile.
    if (isOnline) dispatch(addPaymentProcessingId(attempt.orderId));
    dropPayment(attempt);
    void dispatch(order.getActiveOrders());
    void dispatch(order.updatePastOrders());
    dispatch(spendPoints(attempt));
    dispatch(auth.endAddress());
    dropPayment(findPayment(TRANSFER));
    if (isOnline) dispatch(isReleased ? dialog.showDialog(created) : releaseCart(attempt, created));
    else {
      dispatch(endSchedule(prices.items));
      dispatch(dialog.showDialog(created));
      // The dialog clears the cart when it closes. If the app is closed first, the cart must not come back.
      void removeCart();
      dispatch(endPayment(attempt));
    }
    setRecordingTag(CLARITY_TAGS.PAYMENT, CLARITY_TAGS_STATUS.SUCCESS);
  };

const showOnlinePaymentError =
  (method: string, isCanceled: boolean): Thunk =>
  (dispatch, _getState, {analytics, dialog}) => {
    dispatch(dialog.closeDialog());
    dispatch(analytics.logEvent(EVENTS.ORDER_ERROR));
    const message = isCanceled
      ? orders.ORDER_CANCELED()
      : home.ERROR_ONLINE_PAYMENT(snakeToCapitalizedWords(removeNumbers(method)));
    dispatch(explainFailure(message, {isTransferred: method === PAYMENT_METHODS.SINPE_MOVIL}));
  };

export const onOnlinePaymentError =
  (attempt: PaymentAttempt, status?: string | null): Thunk =>
  (dispatch, getState, {auth, order}) => {
    const isCanceled = status === PAYMENT_STATUS.ORDER_CANCELED;
    attempt.hasFailedBefore = true;
    // First, because the dialog of the next order may still cover its cart, which goes with it.
    dispatch(showOnlinePaymentError(attempt.method, isCanceled));
    dispatch(endPayment(attempt));
    // Another card can't pay for the order either.
    if (isCanceled) dispatch(leave(attempt, 'OnlinePayment'));
    // The order exists either way, and the list shows what became of it.
    void dispatch(order.getActiveOrders());
    // A card that was deleted on another device would fail each time.
    if (findSavedCard(getState().auth.cards, attempt.method)) void dispatch(auth.checkCards());
    setRecordingTag(CLARITY_TAGS.PAYMENT, CLARITY_TAGS_STATUS.FAILURE);
  };

/** Nobody can ask how it ends any more. For a while, the same food is paid again only after a question. */
const rememberPayment = async (attempt: PaymentAttempt): Promise<void> => {
  keepPayment(attempt, {isCharging: false});
  await wait(FORMER_PAYMENT_MS);
  if (findPayment(attempt.orderId) === attempt) dropPayment(attempt);
};

/**
 * Whoever uses the app now is told nothing, and can't ask for the outcome. But the cart outlives a session, so what may
 * have been paid leaves it.
 */
const endForFormerCustomer =
  (attempt: PaymentAttempt, status?: string): Thunk =>
  dispatch => {
    const {isCharging, isReleased} = attempt;
    const mayBePaid = isCharging && !isReleased && (!status || status === PAYMENT_STATUS.COMPLETED);
    if (mayBePaid) dispatch(removeOrderedLines(attempt));
    dispatch(endPayment(attempt));
    if (isCharging && !status) void rememberPayment(attempt);
  };

/** Ends the payment according to its status. Without one it has failed. */
export const onConfirmOnlinePayment = (attempt: PaymentAttempt, status?: string | null): Thunk => {
  if (attempt.hasSessionChanged()) return endForFormerCustomer(attempt, status ?? undefined);
  return status === PAYMENT_STATUS.COMPLETED ? onSuccesfullPayment(attempt) : onOnlinePaymentError(attempt, status);
};
