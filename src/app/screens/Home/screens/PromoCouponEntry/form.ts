import type {RootState} from '@/store/types';
import {COUPON_FIELDS, fieldsValidation, inputFieldsReedemCoupon, validateWith} from '@/utils/validation';

const {COUPON} = COUPON_FIELDS;

const validate = validateWith(fieldsValidation(inputFieldsReedemCoupon));

export const getRuleError = (code: string): string | undefined =>
  code ? validate({[COUPON]: code})[COUPON] : undefined;

/** What the customer has done in the code field. Whether a code is applied follows from the cart. */
export interface CodeForm {
  text: string;
  /** The rule that the code broke when it was submitted. */
  ruleError?: string;
  /** The cart's code when the field last followed it. */
  followedCode: string | null;
  /** The last code that was on the cart. Its refusal can arrive when another has been typed. */
  lastCode: string | null;
  /** The code of a gift card that the customer has unticked. */
  untickedCard?: string;
  /** The balance stays after unticking, until the text changes. */
  keepsBalance: boolean;
}

export type FormEvent =
  /** The cart has another code: the field's own, the scanner's, or the former one after a removal that failed. */
  | {type: 'cartChanged'; code: string | null}
  /** Without a text, the customer has left the field. */
  | {type: 'edited'; text?: string; isRefused: boolean}
  | {type: 'submitted'; code: string}
  | {type: 'emptied'}
  | {type: 'unticked'; code: string; text: string};

export const EMPTY_FORM: CodeForm = {text: '', followedCode: null, lastCode: null, keepsBalance: false};

export const formReducer = (form: CodeForm, event: FormEvent): CodeForm => {
  switch (event.type) {
    case 'cartChanged': {
      const {code} = event;
      return {...form, followedCode: code, ...(code && {text: code, lastCode: code, ruleError: getRuleError(code)})};
    }
    case 'edited': {
      const {text = form.text, isRefused} = event;
      const keepsBalance = form.keepsBalance && text === form.text && !isRefused;
      return {...form, text, ruleError: undefined, untickedCard: undefined, keepsBalance};
    }
    case 'submitted':
      return {...form, text: event.code, ruleError: getRuleError(event.code)};
    case 'emptied':
      // The field follows the cart anew, so a code that has just been scanned takes the text's place.
      return EMPTY_FORM;
    case 'unticked':
      return {...form, text: event.text, untickedCard: event.code, keepsBalance: true};
  }
};

/** What the field shows, given the cart and the message of its last refusal. */
export const getField = (
  {text, ruleError, lastCode, untickedCard, keepsBalance}: CodeForm,
  {coupon: code, prices: {appliedPromos, giftCard, pricedFor}}: Pick<RootState['cart'], 'coupon' | 'prices'>,
  lastRefusal?: string,
) => {
  // Until the response arrives, the prices still describe the previous code.
  const isPriced = Boolean(code) && code === pricedFor?.code;
  const coupon = isPriced ? appliedPromos[0]?.appliedCoupon : undefined;
  const hasGiftCard = isPriced && Boolean(giftCard?.code);
  const appliedCode = coupon?.code ?? (hasGiftCard ? code : null);
  const value = appliedCode ?? text;

  const refusal = text === lastCode ? lastRefusal : undefined;
  const error = ruleError ?? refusal;
  const isHeld = Boolean(appliedCode ?? untickedCard);
  const isAccepted = !error && (isHeld || (isPriced && text === code));

  return {
    value,
    error,
    /** The applied coupon. A gift card is none. */
    coupon,
    isLocked: Boolean(appliedCode),
    untickedCard,
    /** A code is applied, or a gift card unticked. */
    isHeld,
    isOnCart: Boolean(code) && text === code,
    isAccepted,
    canSubmit: Boolean(value.trim()) && !isAccepted && !error,
    showsGiftCard: !refusal && (hasGiftCard || keepsBalance),
  };
};
