import {useEffect, useRef} from 'react';

import {preloadOrderDialogs} from '@/app/components/ConnectedDialog/orderDialogs';
import type {ScreenProps} from '@/app/navigation/ScreenHost';
import {useIsFocused} from '@/app/navigation/screenNavigation';
import {useDispatch} from '@/app/useDispatch';
import {useSelector} from '@/app/useSelector';
import {getItems} from '@/store/cart/selectors';
import menu from '@/store/menu/actions';
import type {Thunk} from '@/store/types';
import {hasValidAddress} from '@/utils/addresses';

import {CheckoutForm} from './CheckoutForm';
import {ConsentContext, useRecordedConsent} from './consent';
import {useBetterPrices} from './useBetterPrices';

const openCheckout =
  (): Thunk =>
  (dispatch, getState, {analytics, cart, delivery, settings}) => {
    dispatch(analytics.beginCheckoutEvent());
    void dispatch(cart.refreshPrices({isQuiet: true}));
    void dispatch(settings.getOrderSettings());
    if (hasValidAddress(getState().auth.activeAddress)) void dispatch(delivery.updateStorePayments());
    else dispatch(delivery.reviseChoice());
  };

/** The checkout. */
const Cart = ({navigation}: ScreenProps<'Cart'>) => {
  const dispatch = useDispatch();
  const isFocused = useIsFocused();
  const hasLines = useSelector(state => getItems(state).length > 0);
  const hadLines = useRef(false);
  const consent = useRecordedConsent();

  useEffect(() => {
    preloadOrderDialogs();
    dispatch(openCheckout());
  }, [dispatch]);

  useEffect(() => {
    if (isFocused) dispatch(menu.resetProductMakers());
  }, [dispatch, isFocused]);

  useBetterPrices();

  // A cart that empties behind another screen, such as a payment page, leaves that screen open.
  useEffect(() => {
    if (hasLines) hadLines.current = true;
    else if (hadLines.current && isFocused) navigation.goBack();
  }, [hasLines, isFocused, navigation]);

  return (
    <ConsentContext value={consent}>
      <CheckoutForm />
    </ConsentContext>
  );
};

export default Cart;
