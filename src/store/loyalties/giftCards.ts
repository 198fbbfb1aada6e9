import {strings} from '@/config/texts/home';
import {formatMoneyNoSpace} from '@/utils/format';
import {getTotalTaxes} from '@/utils/prices';

import type {CartItem, Prices} from '../cart/types';

export const GIFT_CARD_CODE_PREFIX = 'GF';

/** Gift cards and coupons are typed into the same field; only the prefix tells them apart. */
export const codeIsGiftcard = (code?: string | null): boolean => Boolean(code?.startsWith(GIFT_CARD_CODE_PREFIX));

/** The first free `giftCardId`. The cart merges cards that share one. */
export const getFreeGiftCardId = (lines: readonly CartItem[]): number =>
  Math.max(-1, ...lines.filter(line => line.isGiftCard).map(line => line.giftCardId ?? -1)) + 1;

/** The cart's gift cards as an order sends them. */
export const mapGifcardItems = (lines: readonly CartItem[], buyerEmail?: string) =>
  lines.map(({amount, price, buyer, receiver, message}) => ({
    name: strings.GIFT_CARD_ITEM_TITLE(formatMoneyNoSpace(amount)),
    price,
    amount,
    buyer_email: buyerEmail,
    buyer_name: buyer?.name,
    receiver_name: receiver?.name,
    receiver_email: receiver?.email,
    message,
  }));

/** Whoever knows a card's code can spend its balance, so analytics gets only its end. */
const maskCode = (code: string) => `${GIFT_CARD_CODE_PREFIX}*${code.slice(-4)}`;

type Paid = Pick<Prices, 'subtotal' | 'discount' | 'delivery' | 'appliedTaxes' | 'total' | 'giftCard'>;

export const getGTMUseGiftCardEventData = ({
  subtotal,
  discount,
  delivery = 0,
  appliedTaxes,
  total,
  giftCard,
}: Paid) => ({
  // What it paid beyond the products went to the taxes.
  amountGiftCard: Math.min(subtotal, subtotal - discount + getTotalTaxes(appliedTaxes) + delivery - total),
  paymentGiftCard: total === 0,
  idGiftCard: giftCard ? maskCode(giftCard.code) : undefined,
});
