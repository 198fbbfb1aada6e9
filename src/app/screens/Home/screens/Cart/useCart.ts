import {useStore} from 'react-redux';

import {useScreenNavigation} from '@/app/navigation/screenNavigation';
import {useDispatch} from '@/app/useDispatch';
import {usePaymentMethodValid} from '@/app/usePaymentMethodValid';
import {useSelector} from '@/app/useSelector';
import {useStableCallback} from '@/app/useStableCallback';
import {isPortugal} from '@/config/country';
import {isLoggedUserSelector} from '@/store/auth/selectors';
import {waitForEdits} from '@/store/cart/updateCart';
import {shouldShowMinPriceRequired} from '@/store/checkout/selectors';
import {isUpcoming} from '@/store/delivery/windows';
import dialog from '@/store/dialog/actions';
import {dialogNames, getDialog} from '@/store/dialog/catalogue';
import {isShown} from '@/store/nav/model';
import order from '@/store/order/actions';
import type {OrderValues} from '@/store/order/types';
import payment from '@/store/payment/actions';
import {PAYMENT_METHODS} from '@/store/payment/methods';
import {paymentMethodSelector} from '@/store/payment/selectors';
import type {RootState} from '@/store/types';
import {hasValidScheduledTime} from '@/utils/addresses';

import {useCheckoutValue, useFormState} from './formState';

/** What a payment method's dialog asks for. It goes to one order, and is asked again for the next. */
type PaymentDetails = Pick<OrderValues, 'creditCardCode' | 'identificationNumber'>;

export interface Reveal {
  /** These scroll to what stops the order. */
  showConsent: () => void;
  showMinPriceWarning: () => void;
}

const hasBillDetails = ({auth, cart}: RootState) =>
  Boolean(isPortugal ? cart.electronicBillInput : auth.currentUser?.company);

/** Whether there is no store to order from, or the chosen window has begun while the customer was deciding. */
const needsNewDispatch = ({auth: {activeAddress}, delivery}: RootState) =>
  !delivery.selectedStore ||
  (hasValidScheduledTime(activeAddress.scheduledTime) && !isUpcoming(activeAddress.scheduledTime));

/** The state of the price button, and what pressing it does. */
export const useCart = ({showConsent, showMinPriceWarning}: Reveal) => {
  const dispatch = useDispatch();
  const {getState} = useStore<RootState>();
  const navigation = useScreenNavigation();
  const form = useFormState();
  const [electronicBillRequired] = useCheckoutValue('electronicBillRequired');
  const method = useSelector(paymentMethodSelector);
  const {paymentMethodValid} = usePaymentMethodValid(method);
  const loading = useSelector(state => state.order.activeOrdersLoading || state.cart.loadingOrder);
  const isEmpty = useSelector(({cart}) => !cart.prices.quantity);
  const lacksBillDetails = useSelector(state => electronicBillRequired && !hasBillDetails(state));

  /** Scrolls or navigates to whatever blocks the order. Returns false if nothing does. */
  const showObstacle = (): boolean => {
    const state = getState();
    if (!form.getValues().privacyPolicies) showConsent();
    else if (shouldShowMinPriceRequired(state).showMinPriceRequired) showMinPriceWarning();
    else if (needsNewDispatch(state)) navigation.navigate('EditAddress', {goToCart: true});
    else return false;
    return true;
  };

  const submit = (details?: PaymentDetails) => {
    const {electronicBillRequired: wantsBill, ...values} = form.getValues();
    // In Portugal a bill needs only a tax number, so there may be no company.
    const company = wantsBill ? getState().auth.currentUser?.company : undefined;
    void dispatch(order.validateOrder({...values, ...details, ...(company && {companyId: company.id})}));
  };

  /** A dialog can stay open for minutes, so what was checked at the press is checked again. */
  const continueWith = async (details: PaymentDetails) => {
    await dispatch(waitForEdits());
    const state = getState();
    const isUnchanged =
      isShown(state.nav, navigation.state.key) &&
      state.cart.prices.quantity > 0 &&
      paymentMethodSelector(state)?.key === method?.key;
    if (isUnchanged && !showObstacle()) submit(details);
    else dispatch(payment.guestCardDetails(null));
  };

  const getPaymentDialog = (key = '') => {
    if (key === PAYMENT_METHODS.SINPE_MOVIL) {
      return getDialog(dialogNames.REQUEST_IDENTIFICATION_CARD)({
        onAcceptDialog: identificationNumber => continueWith({identificationNumber}),
      });
    }
    if (!key.includes(PAYMENT_METHODS.POWERTRANZ)) return undefined;

    const state = getState();
    return isLoggedUserSelector(state) && state.auth.currentUser?.email
      ? getDialog(dialogNames.REQUEST_CVC)({onAcceptDialog: creditCardCode => continueWith({creditCardCode})})
      : getDialog(dialogNames.REQUEST_GUEST_CARD_DETAILS)({
          onAcceptDialog: ({creditCardCode}) => continueWith({creditCardCode}),
        });
  };

  const handlePressPriceButton = useStableCallback(() => {
    // Obstacles come before the dialogs: the one for SINPE Móvil tells the customer to transfer the money.
    if (getState().cart.pricesLoading || showObstacle()) return;
    const paymentDialog = getPaymentDialog(method?.key);
    if (paymentDialog) dispatch(dialog.showDialog(paymentDialog));
    else submit();
  });

  return {
    loading,
    disableConfirmButton: loading || isEmpty || !method || !paymentMethodValid || lacksBillDetails,
    handlePressPriceButton,
  };
};
