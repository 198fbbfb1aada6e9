import {CARD_TYPE, isChile} from '@/config/country';

import {isLoggedUserSelector} from '../auth/selectors';
import {redirectToPaymentMethods} from '../auth/userFlowHelpers';
import {dialogNames, getDialog} from '../dialog/catalogue';
import type {Thunk} from '../types';

import {PAYMENT_METHODS} from './methods';
import {isPaymentMethodsSelector} from './selectors';

/** Starts the country's way of adding a card. A PowerTranz guest can't save one, and gets `method` selected instead. */
export const addNewCard =
  (method?: string): Thunk =>
  (dispatch, getState, {dialog, nav, payment}) => {
    const isPowertranz = CARD_TYPE === PAYMENT_METHODS.POWERTRANZ;

    if (isLoggedUserSelector(getState())) {
      if (isChile)
        dispatch(nav.navigate('CardAddition', {shouldUpdatePaymentMethod: isPaymentMethodsSelector(getState())}));
      else if (isPowertranz) dispatch(dialog.showDialog(getDialog(dialogNames.ADD_CREDIT_CARD_INFO)));
      // Ingenico saves a card only during a payment.
      else dispatch(nav.back());
    } else if (isPowertranz) {
      dispatch(payment.updatePaymentMethod(method));
      dispatch(nav.back());
    } else {
      dispatch(
        dialog.showDialog(getDialog(dialogNames.LOG_GUEST_USER_WITH_CART)({redirect: redirectToPaymentMethods})),
      );
    }
  };

/**
 * The saved cards are loaded once per session and after each change, so a failure would hide them, or a new one, until the
 * next.
 */
export const retryMissingCards =
  (): Thunk =>
  (dispatch, getState, {auth}) => {
    const {cardsError, cardsLoading} = getState().auth;
    if (cardsError && !cardsLoading) void dispatch(auth.getCards());
  };

/** Deletes a saved card once the customer has confirmed it. */
export const askToDeleteCard =
  ({id, name}: {id: number; name: string}): Thunk =>
  (dispatch, _getState, {auth, dialog}) => {
    const onAcceptDialog = () => void dispatch(auth.deleteCard({id}));
    dispatch(dialog.showDialog(getDialog(dialogNames.DELETE_CARD)({name, onAcceptDialog})));
  };
