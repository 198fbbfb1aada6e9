import type {Middleware} from 'redux';

import {store} from '../access';
import {EVENTS} from '../analytics/events';
import {actions as dialogActions} from '../dialog/actions';
import {dialogTypes} from '../dialog/types';
import {getCurrentRouteName, isShown} from '../nav/model';
import {watchSession} from '../sessionChanges';
import type {Dispatch, PlainAction, RootState, Thunk} from '../types';

import {actions, set} from './actionTypes';
import {getOrderTerms} from './payload';
import type {OrderAttempt} from './types';

const setAttempt = (attempt: OrderAttempt | null) => set(actions.SET_ATTEMPT, attempt);

export const getAttempt = () => store.getState().order.attempt;

/** Whether the attempt may go on after an `await`. */
export const isCurrent = (attempt: OrderAttempt): boolean => attempt === getAttempt() && !attempt.hasSessionChanged();

/** From here on the back end may have the order, so it can neither be undone nor sent again. */
export const isSent = (attempt: OrderAttempt | null): boolean =>
  attempt?.phase === 'creating' || attempt?.phase === 'paying';

export const setOrderTimeoutRef = (timer: RootState['order']['orderTimeoutRef']): PlainAction =>
  set(actions.SET_ORDER_TIMEOUT_REF, timer);

/** Returns whether the grace period's timer was running. */
export const stopTimer = (): Thunk<boolean> => (dispatch, getState) => {
  const timer = getState().order.orderTimeoutRef;
  if (timer === null) return false;
  clearTimeout(timer);
  dispatch(setOrderTimeoutRef(null));
  return true;
};

/** Takes the place of the attempt so far, whose pending steps then stop. Its dialog stays until there is another. */
export const beginAttempt =
  (values: Omit<OrderAttempt, 'terms' | 'confirmedAt' | 'hasSessionChanged'>): Thunk<OrderAttempt> =>
  (dispatch, getState, {cart}) => {
    const former = getAttempt();
    const attempt = {
      ...values,
      dialog: values.dialog ?? former?.dialog,
      terms: former?.terms ?? getOrderTerms(getState()),
      // Whoever answers a question confirms the order anew.
      confirmedAt: former && former.phase !== 'asking' ? former.confirmedAt : Date.now(),
      hasSessionChanged: watchSession(),
    };
    dispatch(setAttempt(attempt));
    dispatch(cart.orderLoading());
    dispatch(stopTimer());
    return attempt;
  };

interface EndOptions {
  keepDialog?: boolean;
  /** The attempt as it was, if the end of the session has already reset the slice. */
  former?: OrderAttempt | null;
}

/** Unlocks the checkout. The next attempt asks for a guest's card again. */
export const endAttempt =
  ({keepDialog = false, former = getAttempt()}: EndOptions = {}): Thunk =>
  (dispatch, getState, {cart, dialog, payment}) => {
    dispatch(setAttempt(null));
    dispatch(stopTimer());
    dispatch(cart.orderLoaded());
    if (getState().payment.guestCardDetails) dispatch(payment.guestCardDetails(null));
    if (former?.dialog && !keepDialog) dispatch(dialog.closeDialog(0, former.dialog));
    // The next session can't ask whether the order was made, and gets the cart.
    if (former?.ordered && former.hasSessionChanged()) dispatch(payment.removeOrderedLines(former.ordered));
  };

/** The customer undoes the order, during its checks or its grace period. Returns false if it is too late for that. */
export const cancelOrder =
  (): Thunk<boolean> =>
  (dispatch, _getState, {analytics}) => {
    if (isSent(getAttempt())) return false;
    dispatch(endAttempt({keepDialog: true}));
    dispatch(analytics.logEvent(EVENTS.ORDER_CANCELED));
    return true;
  };

const isOver = (attempt: OrderAttempt, {cart, dialog, nav}: RootState): boolean => {
  if (attempt.hasSessionChanged()) return true;
  // The payment clears the flag when it ends or opens its page.
  if (isSent(attempt)) return attempt.phase === 'paying' && !cart.loadingOrder;
  if (getCurrentRouteName(nav) === 'Maintenance') return true;
  if (attempt.phase === 'asking') return !dialog.dialogs.some(queued => queued === attempt.dialog);
  return attempt.screenKey !== undefined && !isShown(nav, attempt.screenKey);
};

/** The order-creating dialog, if it was pushed aside by another that has now closed. */
const getDisplacedDialog = ({phase, dialog}: OrderAttempt, before: RootState, after: RootState) => {
  const closed = after.dialog.dialogs.length === 0 && before.dialog.dialogs[0];
  const isCreating = phase !== 'paying' && dialog?.dialogType === dialogTypes.CREATING_ORDER;
  return isCreating && closed && closed !== dialog ? dialog : undefined;
};

/** Ends an attempt that has lost its customer, screen or question, by whatever route, so that the checkout unlocks. */
export const orderAttemptMiddleware: Middleware<unknown, RootState, Dispatch> =
  ({dispatch, getState}) =>
  next =>
  action => {
    const before = getState();
    const result = next(action);
    const {attempt} = getState().order;
    const {type} = action as PlainAction;
    const former = before.order.attempt;
    if (!attempt) {
      if (former && type !== actions.SET_ATTEMPT) dispatch(endAttempt({former}));
    } else if (isOver(attempt, getState())) {
      dispatch(endAttempt({keepDialog: attempt.phase === 'paying' && !attempt.hasSessionChanged()}));
    } else if (type === dialogActions.SET_DIALOGS) {
      const displaced = getDisplacedDialog(attempt, before, getState());
      if (displaced) dispatch((_dispatch, _getState, {dialog}) => dispatch(dialog.showDialog(displaced)));
    }
    return result;
  };
