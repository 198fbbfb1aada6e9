import {useEffect, useRef} from 'react';

import type {ScreenProps} from '@/app/navigation/ScreenHost';
import {useIsFocused} from '@/app/navigation/screenNavigation';
import {useDispatch} from '@/app/useDispatch';
import {useSelector} from '@/app/useSelector';
import {getItems} from '@/store/cart/selectors';
import {isDelivery, isHotspot} from '@/store/delivery/methods';
import {paymentMethodSelector} from '@/store/payment/selectors';
import type {Thunk} from '@/store/types';
import {hasValidAddress, hasValidScheduledTime} from '@/utils/addresses';

import {CheckoutForm} from './CheckoutForm';
import {FormStateContext} from './formState';
import {useBetterPrices} from './useBetterPrices';
import {useCheckoutForm} from './useCheckoutForm';

const openCheckout =
  (): Thunk =>
  (dispatch, getState, {analytics, cart, delivery, nav, settings}) => {
    dispatch(analytics.beginCheckoutEvent());
    void dispatch(cart.refreshPrices({isQuiet: true}));
    void dispatch(settings.getOrderSettings());
    if (hasValidAddress(getState().auth.activeAddress)) void dispatch(delivery.updateStorePayments());
    else dispatch(nav.navigate('EditAddress', {showCloseButton: true, goToCart: true}));
  };

const focusCheckout =
  (): Thunk =>
  (dispatch, getState, {menu, payment}) => {
    const state = getState();
    const {deliveryType} = state.delivery;
    const isScheduled = isDelivery(deliveryType) && hasValidScheduledTime(state.auth.activeAddress.scheduledTime);
    const isPrepaid = isHotspot(deliveryType) || isScheduled;
    if (isPrepaid && !paymentMethodSelector(state)?.isOnline) dispatch(payment.updatePaymentMethod());
    dispatch(menu.resetProductMakers());
  };

/** The checkout. */
const Cart = ({navigation}: ScreenProps<'Cart'>) => {
  const dispatch = useDispatch();
  const isFocused = useIsFocused();
  const hasLines = useSelector(state => getItems(state).length > 0);
  const hadLines = useRef(false);
  const form = useCheckoutForm();

  useEffect(() => {
    dispatch(openCheckout());
  }, [dispatch]);

  useEffect(() => {
    if (isFocused) dispatch(focusCheckout());
  }, [dispatch, isFocused]);

  useBetterPrices();

  // A cart that empties behind another screen, such as a payment page, leaves that screen open.
  useEffect(() => {
    if (hasLines) hadLines.current = true;
    else if (hadLines.current && isFocused) navigation.goBack();
  }, [hasLines, isFocused, navigation]);

  return (
    <FormStateContext value={form}>
      <CheckoutForm />
    </FormStateContext>
  );
};

export default Cart;
