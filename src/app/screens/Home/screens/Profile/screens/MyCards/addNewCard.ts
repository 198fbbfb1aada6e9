import {CARD_TYPE} from '@/config/country';
import {isLoggedUserSelector} from '@/store/auth/selectors';
import {redirectToPaymentMethods} from '@/store/auth/userFlowHelpers';
import {dialogNames, getDialog} from '@/store/dialog/catalogue';
import {PAYMENT_METHODS} from '@/store/payment/methods';
import {isPaymentMethodsSelector} from '@/store/payment/selectors';
import type {Thunk} from '@/store/types';

const {ONECLICK, POWERTRANZ} = PAYMENT_METHODS;

const addAsMember: Thunk = (dispatch, getState, {dialog, nav}) => {
  if (CARD_TYPE === ONECLICK)
    dispatch(nav.navigate('CardAddition', {shouldUpdatePaymentMethod: isPaymentMethodsSelector(getState())}));
  else if (CARD_TYPE === POWERTRANZ) dispatch(dialog.showDialog(getDialog(dialogNames.ADD_CREDIT_CARD_INFO)));
  // Ingenico saves a card only during a payment.
  else dispatch(nav.back());
};

/** Starts adding a card in the way of the country's gateway. `method` is selected where a guest can pay by card. */
export const addNewCard =
  (method?: string): Thunk =>
  (dispatch, getState, {dialog, nav, payment}) => {
    if (isLoggedUserSelector(getState())) {
      dispatch(addAsMember);
    } else if (CARD_TYPE === POWERTRANZ) {
      dispatch(payment.updatePaymentMethod(method));
      dispatch(nav.back());
    } else {
      dispatch(
        dialog.showDialog(getDialog(dialogNames.LOG_GUEST_USER_WITH_CART)({redirect: redirectToPaymentMethods})),
      );
    }
  };
