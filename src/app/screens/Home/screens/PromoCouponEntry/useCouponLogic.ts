import {useEffect, useEffectEvent, useState} from 'react';
import {Keyboard} from 'react-native';
import {useStore} from 'react-redux';

import {useScreenNavigation} from '@/app/navigation/screenNavigation';
import {useDispatch} from '@/app/useDispatch';
import {useOneAtATime} from '@/app/useOneAtATime';
import {useSelector} from '@/app/useSelector';
import {safeCameraRequest} from '@/platform/camera';
import cart from '@/store/cart/actions';
import {tidyCode} from '@/store/cart/code';
import {couponErrorMessageSelector} from '@/store/cart/selectors';
import {isShown} from '@/store/nav/model';
import type {RootState} from '@/store/types';
import {COUPON_FIELDS, fieldsValidation, inputFieldsReedemCoupon, validateWith} from '@/utils/validation';

import {strings} from './texts';

const {COUPON} = COUPON_FIELDS;

const validate = validateWith(fieldsValidation(inputFieldsReedemCoupon));

const getRuleError = (code: string): string | undefined => (code ? validate({[COUPON]: code})[COUPON] : undefined);

/** The code field's state. A code has no request of its own: the cart is priced with it, and accepts or refuses it. */
export const useCouponLogic = () => {
  const dispatch = useDispatch();
  const store = useStore<RootState>();
  const navigation = useScreenNavigation();
  const coupon = useSelector(state => state.cart.coupon);
  const pricesLoading = useSelector(state => state.cart.pricesLoading);
  const {appliedPromos, giftCard, pricedFor, lostCode} = useSelector(state => state.cart.prices);
  const sentCode = pricedFor?.code;
  const lastError = useSelector(couponErrorMessageSelector);

  const [text, setText] = useState('');
  /** The last code that was on the cart. Its refusal can arrive when another has been typed. */
  const [lastCoupon, setLastCoupon] = useState('');
  const error = text === lastCoupon ? lastError : undefined;
  const [ruleError, setRuleError] = useState<string>();
  /** The code of a gift card that the customer has unticked. */
  const [giftCardSelected, setGiftCardSelected] = useState<string>();
  /** The balance stays after unticking, until the text changes. */
  const [keepsGiftCard, setKeepsGiftCard] = useState(false);

  // The field follows a code that reaches the cart from elsewhere: the scanner, or a removal that failed.
  const [shownCoupon, setShownCoupon] = useState<string | null>(null);
  if (coupon !== shownCoupon) {
    setShownCoupon(coupon);
    if (coupon) {
      setText(coupon);
      setLastCoupon(coupon);
      setRuleError(getRuleError(coupon));
    }
  }

  const redeem = (code: string) => {
    if (!getRuleError(code)) void dispatch(cart.redeemCoupon(code));
  };

  const clearCouponError = () => {
    if (!lastError) return;
    dispatch(cart.clearCouponError());
    setKeepsGiftCard(false);
  };

  // An applied code is checked again: it may have expired, or the card's balance may have changed.
  const handleOpen = useEffectEvent(() => {
    dispatch(cart.clearCouponError());
    if (coupon && coupon === sentCode) redeem(coupon);
  });
  useEffect(() => handleOpen(), []);

  const applyIfUnsent = useEffectEvent((code: string) => {
    if (code !== sentCode) redeem(code);
  });
  useEffect(() => {
    if (coupon) applyIfUnsent(coupon);
  }, [coupon]);

  const {code: appliedCode, campaign} = appliedPromos[0]?.appliedCoupon ?? {};
  // Until the response arrives, the prices still describe the previous code.
  const isPriced = Boolean(coupon) && coupon === sentCode;
  const hasCoupon = isPriced && Boolean(appliedCode);
  const hasGiftCard = isPriced && Boolean(giftCard?.code);
  const value = (hasCoupon && appliedCode) || (hasGiftCard && coupon) || text;

  const isOnCart = Boolean(coupon) && text === coupon;
  const isApplied = hasCoupon || hasGiftCard || Boolean(giftCardSelected);
  const hasCouponOrGiftCard = isApplied || isOnCart;
  const hasErrors = Boolean(ruleError ?? error);
  const isAccepted = !hasErrors && (isApplied || (isOnCart && isPriced));
  const isDisabled = !value.trim() || isAccepted || hasErrors;

  const handleSubmit = () => {
    const code = tidyCode(value);
    setText(code);
    setRuleError(getRuleError(code));
    redeem(code);
  };

  /** Without a text, the customer has left the field. */
  const handleChange = (typed?: string) => {
    if (typed !== undefined && typed !== value) {
      setText(typed);
      setKeepsGiftCard(false);
    }
    setGiftCardSelected(undefined);
    setRuleError(undefined);
    clearCouponError();
  };

  /** Empties the field. A code that has just reached the cart takes its place. */
  const reset = () => {
    setText('');
    setRuleError(undefined);
    setShownCoupon(null);
  };

  const handleRemoveCoupon = () => {
    reset();
    setGiftCardSelected(undefined);
    setKeepsGiftCard(false);
    redeem('');
    clearCouponError();
  };

  const handleGiftCardSelected = (code: string) => {
    setGiftCardSelected(code);
    setKeepsGiftCard(true);
    setText(code);
    redeem('');
  };

  const handleGiftCardField = (code: string) => {
    setGiftCardSelected(undefined);
    redeem(code);
  };

  const openScanner = () => {
    // The card may have been closed while the system asked for the camera.
    if (isShown(store.getState().nav, navigation.state.key)) navigation.navigate('ScannerQrCode', {reset});
  };

  const handleScanQR = useOneAtATime(() => {
    Keyboard.dismiss();
    handleRemoveCoupon();
    return safeCameraRequest(openScanner);
  });

  return {
    value,
    pricesLoading,
    isEditableCoupon: !hasCoupon && !hasGiftCard,
    hasCouponOrGiftCard,
    hasErrors,
    isAccepted,
    isDisabled,
    errorMessage: ruleError ?? error ?? (lostCode && !value ? strings.LOST_CODE(lostCode) : undefined),
    hasCoupon,
    isCampaign: Boolean(campaign),
    giftCardSelected,
    showSelectedGiftCard: !error && (hasGiftCard || keepsGiftCard),
    reset,
    handleChange,
    handleSubmit,
    handleTextSubmitEditing: isDisabled ? undefined : handleSubmit,
    handleRemoveCoupon,
    handleScanQR,
    handleGiftCardSelected,
    handleGiftCardField,
  };
};
