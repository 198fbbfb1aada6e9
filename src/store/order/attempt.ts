import type {Middleware} from 'redux';

import {EVENTS} from '../analytics/events';
import {actions as dialogActions} from '../dialog/actions';
import {type DialogDescriptor, dialogTypes} from '../dialog/types';
import {getCurrentRouteName, isShown} from '../nav/model';
import {watchSession} from '../sessionChanges';
import type {Dispatch, PlainAction, RootState, Thunk} from '../types';

import {actions, set} from './actionTypes';

/** One confirmation on its way to an order. There is at most one, and `cart.loadingOrder` is set while it lasts. */
export interface OrderAttempt {
  /** "asking" is the question about a second order, "waiting" the grace period. */
  phase: 'checking' | 'asking' | 'waiting' | 'creating' | 'paying';
  /** The dialog that shows it to the customer. */
  dialog?: DialogDescriptor;
  /** The screen that the customer waits on. Leaving it gives the attempt up. */
  place?: string;
  hasSessionChanged: () => boolean;
}

let current: OrderAttempt | undefined;

export const getAttempt = () => current;

/** Whether the attempt may go on after an `await`. */
export const isCurrent = (attempt: OrderAttempt): boolean => attempt === current && !attempt.hasSessionChanged();

/** From here on the back end may have the order, so it can neither be undone nor sent again. */
export const isSent = (attempt?: OrderAttempt): boolean => attempt?.phase === 'creating' || attempt?.phase === 'paying';

export const setOrderTimeoutRef = (timer: RootState['order']['orderTimeoutRef']): PlainAction =>
  set(actions.SET_ORDER_TIMEOUT_REF, 'orderTimeoutRef', timer);

const stopTimer = (): Thunk => (dispatch, getState) => {
  const timer = getState().order.orderTimeoutRef;
  if (timer === null) return;
  clearTimeout(timer);
  dispatch(setOrderTimeoutRef(null));
};

/** Takes the place of the attempt so far, whose pending steps then stop. */
export const beginAttempt =
  (values: Omit<OrderAttempt, 'hasSessionChanged'>): Thunk<OrderAttempt> =>
  (dispatch, _getState, {cart}) => {
    const attempt = {...values, hasSessionChanged: watchSession()};
    current = attempt;
    dispatch(cart.orderLoading());
    dispatch(stopTimer());
    return attempt;
  };

export const endAttempt =
  ({keepDialog = false} = {}): Thunk =>
  (dispatch, _getState, {cart, dialog}) => {
    const shown = current?.dialog;
    current = undefined;
    dispatch(stopTimer());
    dispatch(cart.orderLoaded());
    if (shown && !keepDialog) dispatch(dialog.closeDialog(0, shown));
  };

/** The customer undoes the order, during its checks or its grace period. Returns false if it is too late for that. */
export const cancelOrder =
  (): Thunk<boolean> =>
  (dispatch, _getState, {analytics, payment}) => {
    if (isSent(current)) return false;
    dispatch(endAttempt({keepDialog: true}));
    dispatch(payment.guestCardDetails(null));
    dispatch(analytics.logEvent(EVENTS.ORDER_CANCELED));
    return true;
  };

const isOver = (attempt: OrderAttempt, {cart, dialog, nav}: RootState): boolean => {
  if (attempt.hasSessionChanged()) return true;
  // The payment clears the flag when it ends or opens its page.
  if (isSent(attempt)) return attempt.phase === 'paying' && !cart.loadingOrder;
  if (getCurrentRouteName(nav) === 'Maintenance') return true;
  if (attempt.phase === 'asking') return !dialog.dialogs.some(queued => queued === attempt.dialog);
  return attempt.place !== undefined && !isShown(nav, attempt.place);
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
    if (!current) return result;

    if (isOver(current, getState())) {
      dispatch(endAttempt({keepDialog: current.phase === 'paying' && !current.hasSessionChanged()}));
    } else if ((action as PlainAction).type === dialogActions.SET_DIALOGS) {
      const displaced = getDisplacedDialog(current, before, getState());
      if (displaced) dispatch((_dispatch, _getState, {dialog}) => dispatch(dialog.showDialog(displaced)));
    }
    return result;
  };
