import {strings as home} from '@/config/texts/home';
import {isSessionRefused} from '@/platform/http/problem';
import {setRecordingTag} from '@/platform/monitoring';
import {isAppInBackground} from '@/platform/push';
import {hasValidAddress} from '@/utils/addresses';
import {API_ERROR_CODES, type ApiError, getErrorMessage, getResponseError} from '@/utils/errors';
import {compareTwoObjects} from '@/utils/records';
import {LATE, within} from '@/utils/within';

import {CLARITY_TAGS, CLARITY_TAGS_STATUS} from '../analytics/constants';
import {EVENTS} from '../analytics/events';
import {isDigitalDispatchSelector} from '../cart/selectors';
import {explainFailure, type Explanation} from '../checkout/explainFailure';
import {isServedSelector, isStoreClosedSelector, slotSelector} from '../delivery/selectors';
import {isUpcoming} from '../delivery/windows';
import {dialogNames, getDialog} from '../dialog/catalogue';
import {dialogTypes} from '../dialog/types';
import {showFailure} from '../failure';
import {getScreenKey} from '../nav/model';
import {getEffectiveMethod, isOnlineMethod} from '../payment/methods';
import {mayBePaidAlready, mayBeTransferred} from '../payment/openPayments';
import {hasSessionEnded} from '../sessionChanges';
import {showSupportCallcenter} from '../settings/flags';
import type {ApiResponse, RootState, Thunk} from '../types';

import {actions, fetching} from './actionTypes';
import {beginAttempt, endAttempt, getAttempt, isCurrent, isSent, setOrderTimeoutRef, stopTimer} from './attempt';
import {isKnownUser} from './isKnownUser';
import {normalizeOrder} from './normalisers';
import {getOrderPayload, getOrderTerms, getPaymentExtra} from './payload';
import {getPaymentQuestion, type PaymentQuestion} from './paymentQuestion';
import * as ordersService from './service';
import {timers} from './timers';
import type {OrderAttempt, OrderPayload, OrderValues} from './types';

/** How long a confirmation waits for what is only nice to know. */
const CHECK_MS = 5000;

/** Finds out whether the store is still open. A confirmation doesn't wait long for the response, and goes on without it. */
const reloadStore =
  (): Thunk<Promise<unknown>> =>
  (dispatch, _getState, {delivery}) =>
    within(CHECK_MS, () => dispatch(delivery.updateStorePayments()));

/** A phone suspends an app that was left, and goes on hours later. */
const isForgotten = (confirmedAt: number, state: RootState): boolean =>
  Date.now() > confirmedAt + (mayBeTransferred(state) ? timers.paidLateness : timers.lateness);

const explainError = (error: ApiError, {cart, delivery}: RootState): string =>
  error.description === API_ERROR_CODES.e1010
    ? home.ORDER_SERVICE_ERROR()
    : getErrorMessage(error, cart.prices.items, delivery.selectedStore);

/** Tells the customer why there is no order. The back end may have made one all the same, so the list is reloaded. */
const handleFailure =
  (attempt: OrderAttempt, response: ApiResponse): Thunk<Promise<void>> =>
  async (dispatch, getState, {delivery: {reviseChoice}, order}) => {
    const error = response.ok ? {code: API_ERROR_CODES.default} : getResponseError(response);
    void dispatch(order.getActiveOrders());
    // The dialogs for missing products and for the sign-in have no room for it, and open at the next confirmation.
    const isTransferred = mayBeTransferred(getState());
    const isExplained =
      !isTransferred &&
      error.description === API_ERROR_CODES.e1089 &&
      !(await dispatch(order.verifyCartItems({withDialog: true})));
    if (!isCurrent(attempt)) return;
    dispatch(endAttempt());
    if (isExplained) return;
    if (!isTransferred && isSessionRefused(response)) return dispatch(showFailure(response));

    const isUnknown = response === ordersService.UNKNOWN_ORDER;
    const isClosed = error.description === API_ERROR_CODES.e1024;
    if (isClosed) void dispatch(reloadStore());
    dispatch(
      explainFailure(isUnknown ? home.ORDER_UNKNOWN() : explainError(error, getState()), {
        isTransferred,
        advice: isUnknown ? home.LOOK_FOR_ORDER() : undefined,
        title: isUnknown ? home.ERROR_TITLE() : undefined,
        onClose: isClosed ? () => dispatch(reviseChoice()) : undefined,
        withSupport: showSupportCallcenter(),
      }),
    );
    setRecordingTag(CLARITY_TAGS.ORDER, CLARITY_TAGS_STATUS.FAILURE);
  };

/** Sends the cart as an order, and hands the order to the payment. */
const createOrder =
  (values: OrderValues = {}): Thunk<Promise<void>> =>
  async (dispatch, getState, {auth, payment}) => {
    if (isSent(getAttempt())) return;
    const formerOrder = getAttempt()?.formerOrder;
    const confirmed = getState();
    const method = confirmed.payment.paymentMethod;
    const isPaidFirst = isOnlineMethod(getEffectiveMethod(confirmed.cart, method));
    const ordered = isPaidFirst ? undefined : confirmed.cart;
    const attempt = dispatch(beginAttempt({phase: 'creating', ordered}));
    const [isGuest, former] = await Promise.all([dispatch(auth.isGuestUser()), within(CHECK_MS, () => formerOrder)]);
    if (!isCurrent(attempt) || dispatch(refuseForgotten(attempt.confirmedAt))) return;

    const formerTime = isPaidFirst || former === LATE ? NaN : ordersService.getOrderTime(former);
    const isWanted = () => !isForgotten(attempt.confirmedAt, getState());
    const response = await dispatch(
      fetching({
        type: actions.CREATE_ORDER,
        service: (payload: OrderPayload) =>
          dispatch(
            payment.sendOrder(confirmed.cart, formerTime, () =>
              ordersService.createOrder(payload, {former: formerOrder, isWanted}),
            ),
          ),
        payload: () => getOrderPayload(confirmed, values, isGuest),
        perCustomer: true,
        successSelector: ({data}) => (data?.id ? normalizeOrder(data) : null),
        injections: {withPreFetch: () => dispatch(payment.savePaymentMethod(method))},
      }),
    );
    if (!isCurrent(attempt)) return;
    if (!response.ok || !response.data?.id) return dispatch(handleFailure(attempt, response));
    // Nobody expects to be charged hours after they have left the app.
    if (isPaidFirst && dispatch(refuseForgotten(attempt.confirmedAt))) return;

    // The payment goes by the selected method, which has to be the one that the order names.
    if (getState().payment.paymentMethod !== method) dispatch(payment.updatePaymentMethod(method));
    dispatch(beginAttempt({phase: 'paying'}));
    void dispatch(payment.startPayment(response.data.id, getPaymentExtra(method, values), confirmed.cart));
    setRecordingTag(CLARITY_TAGS.ORDER, CLARITY_TAGS_STATUS.SUCCESS);
  };

/** Ends the attempt with what the customer has to read or do next. */
const endWith =
  (next: Thunk): Thunk =>
  dispatch => {
    dispatch(endAttempt());
    dispatch(next);
  };

const refuse =
  (message: string, explanation?: Omit<Explanation, 'isTransferred'>): Thunk =>
  (dispatch, getState) =>
    dispatch(endWith(explainFailure(message, {isTransferred: mayBeTransferred(getState()), ...explanation})));

/** Refuses an order that the customer no longer expects. Returns whether it did. */
const refuseForgotten =
  (confirmedAt: number): Thunk<boolean> =>
  (dispatch, getState) => {
    const isRefused = isForgotten(confirmedAt, getState());
    if (isRefused) dispatch(refuse(home.ORDER_LATE(), {advice: home.REVIEW_ORDER()}));
    return isRefused;
  };

/**
 * Refuses an order whose chosen time has passed or is no longer offered, and drops that time once the customer has read so.
 * Returns whether it did.
 */
const refuseLostTime =
  (): Thunk<boolean> =>
  (dispatch, getState, {cart, delivery}) => {
    const {slot} = getState().cart;
    if (!slot || isDigitalDispatchSelector(getState()) || slotSelector(getState())) return false;
    const isClosed = isStoreClosedSelector(getState());
    const lost = isUpcoming(slot) ? home.REQUESTED_TIME_GONE() : home.REQUESTED_TIME_PASSED();
    // Only now, or the second half of a double press would order at once.
    const onRead = () => {
      dispatch(cart.schedule());
      if (isClosed) dispatch(delivery.reviseChoice());
    };
    const advice = isClosed ? undefined : home.CHOOSE_OTHER_TIME();
    dispatch(refuse(isClosed ? home.E1024() : lost, {advice, onClose: onRead}));
    return true;
  };

/**
 * Resolves to whether exactly what was confirmed can be ordered, and explains it if not: the prices may be old, or a link
 * or a late response may have changed something.
 */
const isStillConfirmed =
  (attempt: OrderAttempt): Thunk<Promise<boolean>> =>
  async (dispatch, getState, {cart, payment}) => {
    const isTransferred = mayBeTransferred(getState());
    const isQuiet = () => isTransferred || !isCurrent(attempt);
    // Asked twice: after one lost request, whoever has put the phone away would wait for a pizza that nobody makes.
    const isPriced =
      (await dispatch(cart.refreshPrices({always: true, isQuiet: true}))) ||
      (await dispatch(cart.refreshPrices({always: true, isQuiet})));
    await dispatch(cart.waitForEdits());
    if (!isCurrent(attempt) || dispatch(refuseLostTime())) return false;
    if ((await dispatch(payment.endLatePayment())) || !isCurrent(attempt)) return false;
    if (dispatch(refuseForgotten(attempt.confirmedAt))) return false;
    if (isPriced && compareTwoObjects(attempt.terms, getOrderTerms(getState()))) return true;
    if (isPriced) dispatch(refuse(home.ORDER_CHANGED(), {advice: home.REVIEW_ORDER()}));
    else if (isTransferred) dispatch(refuse(home.E9999()));
    // The cart has already reported why it couldn't be priced.
    else dispatch(endAttempt());
    return false;
  };

const endGracePeriod =
  (attempt: OrderAttempt, values: OrderValues): Thunk<Promise<void>> =>
  async dispatch => {
    if (!isCurrent(attempt) || dispatch(refuseForgotten(attempt.confirmedAt))) return;
    if (await dispatch(isStillConfirmed(attempt))) await dispatch(createOrder(values));
  };

/**
 * Asks for what the payment needs, as the last step before the grace period. The dialog for SINPE Móvil has the customer
 * transfer the money, so whatever can refuse the order is checked first.
 */
const askForPaymentDetails =
  (values: OrderValues, getQuestion: PaymentQuestion): Thunk<Promise<void>> =>
  async (dispatch, getState, {delivery, dialog, order, payment}) => {
    const attempt = dispatch(beginAttempt({phase: 'checking'}));
    await dispatch(reloadStore());
    if (!(await dispatch(isStillConfirmed(attempt)))) return;
    if (isStoreClosedSelector(getState())) return dispatch(endWith(delivery.reviseChoice()));

    // The one-click dialog makes room for this one.
    const question = getQuestion(details =>
      dispatch(order.confirmOrder({...values, ...details, isBuyWithOneClick: false})),
    );
    dispatch(dialog.showDialog(question));
    dispatch(beginAttempt({phase: 'asking', dialog: question}));
    if (question.dialogType === dialogTypes.ADD_IDENTIFICATION_CARD) {
      dispatch(payment.noteTransfer());
    }
  };

/**
 * Starts the grace period, at whose end the order is created, once the payment's details are known. Does nothing if an
 * order is already confirmed.
 */
const confirmOrder =
  (values: OrderValues): Thunk =>
  (dispatch, getState, {analytics, dialog}) => {
    const former = getAttempt();
    if (former?.phase === 'waiting' || isSent(former) || dispatch(refuseLostTime())) return;
    const question = getPaymentQuestion(getState(), values);
    if (question) {
      void dispatch(askForPaymentDetails(values, question));
      return;
    }

    // The one-click dialog shows the progress itself.
    const creating = values.isBuyWithOneClick ? undefined : getDialog(dialogNames.CREATING_ORDER);
    const send = () => void dispatch(endGracePeriod(attempt, values));
    const formerOrder = ordersService.getFormerOrder();
    const attempt = dispatch(beginAttempt({phase: 'waiting', dialog: creating, formerOrder, send}));
    if (!isCurrent(attempt)) return;
    // Whoever has put the phone away during the checks won't undo the order, and the phone may soon stop its timers.
    dispatch(setOrderTimeoutRef(setTimeout(send, isAppInBackground() ? 0 : timers.orderGeneration)));
    dispatch(analytics.logEvent(EVENTS.CONFIRM_ORDER));
    if (creating) dispatch(dialog.showDialog(creating));
  };

/**
 * The customer has left the app. The system may soon suspend it, and the order would go out only when they come back, so it
 * is sent at once.
 */
const sendConfirmedOrder = (): Thunk => dispatch => {
  if (dispatch(stopTimer())) getAttempt()?.send?.();
};

/** Opens the form for name and phone, which confirms the order with what was already typed for it. */
const askForUserInfo =
  (values: OrderValues, isUpdate: boolean): Thunk =>
  (dispatch, _getState, {nav}) => {
    const {privacyPolicies, freeGarlicSauces, companyId} = values;
    dispatch(endAttempt());
    dispatch(nav.navigate('GuestInformation', {isUpdate, privacyPolicies, freeGarlicSauces, companyId}));
  };

/** Looks for another order of the customer's that is under way. */
const findActiveOrder = (): Thunk<Promise<ApiResponse | null>> => async dispatch =>
  (await dispatch(isKnownUser())) ? ordersService.getLastActiveOrder() : null;

/** Checks the cart and the customer, then confirms the order or asks for what it lacks. A second call meanwhile does nothing. */
const validateOrder =
  (values: OrderValues = {}, isBuyWithOneClick = false): Thunk<Promise<void>> =>
  async (dispatch, getState, {auth, cart: cartActions, delivery, dialog, order}) => {
    const {cart, nav: screens, dialog: queue} = getState();
    // The flag is also set while a payment is being confirmed.
    if (getAttempt() || cart.loadingOrder || dispatch(refuseLostTime())) return;
    const origin = isBuyWithOneClick ? {dialog: queue.dialogs[0]} : {screenKey: getScreenKey(screens)};
    const attempt = dispatch(beginAttempt({phase: 'checking', ...origin}));
    const {selectedStore} = getState().delivery;
    await dispatch(delivery.findMissingStore());
    if (!isCurrent(attempt)) return;
    // Whoever has signed in after another member has to choose one, and whoever has moved where no store is found.
    if (!hasValidAddress(getState().auth.activeAddress) || !isServedSelector(getState())) {
      return dispatch(endWith(delivery.reviseChoice()));
    }

    if (getState().delivery.selectedStore?.id !== selectedStore?.id) {
      void dispatch(cartActions.refreshPrices({isQuiet: true}));
      return dispatch(refuse(home.ORDER_CHANGED(), {advice: home.REVIEW_ORDER()}));
    }
    // A member whose record is late would be asked for a guest's details.
    const missing = await dispatch(auth.loadMissingUser());
    if (!isCurrent(attempt)) return;
    if (missing) return dispatch(endWith(showFailure(missing)));

    const lookup = dispatch(findActiveOrder());
    const [checked, guest] = await Promise.all([
      dispatch(order.reloadMenuAndValidateCart(true)),
      dispatch(auth.isGuestUser()),
      within(CHECK_MS, () => lookup),
      dispatch(reloadStore()),
    ]);
    // The menu may have taken even longer than a late response.
    const active = await Promise.race([lookup, null]);
    if (!isCurrent(attempt) || dispatch(refuseForgotten(attempt.confirmedAt))) return;

    const user = getState().auth.currentUser;
    const isPaymentOpen = mayBePaidAlready(getState());
    const shouldCompleteUserInfo = !user || !(user.phone || values.userPhone);
    if (active && hasSessionEnded(active, getState())) dispatch(endWith(showFailure(active)));
    else if (isStoreClosedSelector(getState())) dispatch(endWith(delivery.reviseChoice()));
    else if (checked.missingItems.length > 0) {
      dispatch(endWith(dialog.showDialog(getDialog(dialogNames.BLOCKED_ITEMS)(checked))));
    } else if ((active?.ok && active.data) || isPaymentOpen) {
      const orderer = {shouldCompleteUserInfo, user, guest, isPaymentOpen};
      const question = getDialog(dialogNames.ACTIVE_ORDER)(values, orderer);
      dispatch(dialog.showDialog(question));
      dispatch(beginAttempt({phase: 'asking', dialog: question}));
    } else if (shouldCompleteUserInfo) dispatch(askForUserInfo(values, Boolean(user)));
    else dispatch(confirmOrder({...values, acceptPoll: user.acceptPoll, isBuyWithOneClick}));
  };

export default {validateOrder, askForUserInfo, confirmOrder, sendConfirmedOrder, createOrder, refuseForgotten};
