import {COUPON_LENGTH} from '@/utils/validation/limits';
import {couponRegex} from '@/utils/validation/patterns';

import {codeIsGiftcard} from '../loyalties/giftCards';

import type {ShoppingCart} from './request';
import type {CartItem} from './types';

/**
 * How the cart's code goes into a request. None goes with the purchase of a gift card, nor does a scanned string that
 * the coupon field would refuse.
 */
export const getCodeToSend = (
  code: string | null,
  lines: readonly CartItem[],
): Pick<ShoppingCart, 'coupon' | 'giftCard'> => {
  if (!code || code.length > COUPON_LENGTH || !couponRegex.test(code)) return {};
  if (lines.some(line => line.receiver)) return {};
  return codeIsGiftcard(code) ? {giftCard: code} : {coupon: code};
};
