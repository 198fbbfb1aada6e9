import {COUPON_LENGTH} from '@/utils/validation/limits';
import {couponRegex} from '@/utils/validation/patterns';

import {codeIsGiftcard} from '../loyalties/giftCards';

import type {ShoppingCart} from './request';
import type {CartItem} from './types';

/** The scanner stores whatever it reads. A string that the coupon field would refuse goes into no request. */
export const getValidCode = (code: string | null): string | null =>
  code && code.length <= COUPON_LENGTH && couponRegex.test(code) ? code : null;

/** How the cart's code goes into a request. None goes with the purchase of a gift card. */
export const getCodeToSend = (
  cartCode: string | null,
  lines: readonly CartItem[],
): Pick<ShoppingCart, 'coupon' | 'giftCard'> => {
  const code = getValidCode(cartCode);
  if (!code || lines.some(line => line.receiver)) return {};
  return codeIsGiftcard(code) ? {giftCard: code} : {coupon: code};
};
