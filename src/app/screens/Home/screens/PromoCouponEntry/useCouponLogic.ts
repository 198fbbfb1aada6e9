import {useEffect, useEffectEvent, useReducer} from 'react';
import {Keyboard} from 'react-native';
import {useStore} from 'react-redux';

import {useScreenNavigation} from '@/app/navigation/screenNavigation';
import {useDispatch} from '@/app/useDispatch';
import {useOneAtATime} from '@/app/useOneAtATime';
import {useSelector} from '@/app/useSelector';
import {safeCameraRequest} from '@/platform/camera';
import cart from '@/store/cart/actions';
import {couponErrorMessageSelector} from '@/store/cart/selectors';
import {isShown} from '@/store/nav/model';
import type {RootState} from '@/store/types';

import {EMPTY_FORM, formReducer, getField, getRuleError} from './form';

/** The code field's state. A code has no request of its own: the cart is priced with it, and accepts or refuses it. */
export const useCouponLogic = () => {
  const dispatch = useDispatch();
  const store = useStore<RootState>();
  const navigation = useScreenNavigation();
  const coupon = useSelector(state => state.cart.coupon);
  const prices = useSelector(state => state.cart.prices);
  const lastRefusal = useSelector(couponErrorMessageSelector);

  const [form, send] = useReducer(formReducer, EMPTY_FORM);
  if (coupon !== form.followedCode) send({type: 'cartChanged', code: coupon});
  const field = getField(form, {coupon, prices}, lastRefusal);

  const redeem = (code: string) => {
    if (!getRuleError(code)) void dispatch(cart.redeemCoupon(code));
  };

  // An applied code is checked again: it may have expired, or the card's balance may have changed.
  const handleOpen = useEffectEvent(() => {
    dispatch(cart.clearCouponError());
    if (coupon && coupon === prices.pricedFor?.code) redeem(coupon);
  });
  useEffect(() => handleOpen(), []);

  const applyIfUnsent = useEffectEvent((code: string) => {
    if (code !== prices.pricedFor?.code) redeem(code);
  });
  useEffect(() => {
    if (coupon) applyIfUnsent(coupon);
  }, [coupon]);

  const handleSubmit = () => {
    const code = field.value.trim();
    send({type: 'submitted', code});
    redeem(code);
  };

  const handleChange = (text?: string) => {
    send({type: 'edited', text, isRefused: Boolean(lastRefusal)});
    if (lastRefusal) dispatch(cart.clearCouponError());
  };

  const reset = () => send({type: 'emptied'});

  const handleRemove = () => {
    reset();
    redeem('');
  };

  const handleScan = useOneAtATime(() => {
    Keyboard.dismiss();
    handleRemove();
    return safeCameraRequest(() => {
      // The card may have been closed while the system asked for the camera.
      if (isShown(store.getState().nav, navigation.state.key)) navigation.navigate('ScannerQrCode', {reset});
    });
  });

  /** The field goes on with `text`. */
  const handleUntick = (code: string, text: string) => {
    send({type: 'unticked', code, text});
    redeem('');
  };

  const handleTick = (code: string) => {
    handleChange();
    redeem(code);
  };

  return {...field, handleChange, handleSubmit, handleRemove, handleScan, handleUntick, handleTick};
};
