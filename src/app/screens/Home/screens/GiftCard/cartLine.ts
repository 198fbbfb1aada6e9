import type {CartItem} from '@/store/cart/types';
import {formatMoneyNoSpace} from '@/utils/format';

import {strings} from './texts';

/** What the form holds. */
export interface GiftCardValues {
  /** What the card is worth. */
  amount?: number;
  name: string;
  email: string;
  from: string;
  message: string;
  /** Tells the gift cards of one cart apart. A new card gets it when it is added. */
  giftCardId?: number;
}

type GiftCardItem = Pick<CartItem, 'name' | 'amount' | 'buyer' | 'receiver' | 'message' | 'giftCardId' | 'isGiftCard'>;

export const mapValuesToCartItem = ({
  amount,
  name,
  email,
  from,
  message,
  giftCardId,
}: GiftCardValues): GiftCardItem => ({
  name: strings.ITEM_NAME(formatMoneyNoSpace(amount)),
  amount,
  buyer: {name: from, email},
  receiver: {name, email},
  message: message || strings.MESSAGE_PLACEHOLDER(),
  giftCardId,
  isGiftCard: true,
});

export const mapItemToForm = ({amount, buyer, receiver, message = '', giftCardId}: CartItem): GiftCardValues => ({
  amount,
  name: receiver?.name ?? '',
  email: receiver?.email ?? '',
  from: buyer?.name ?? '',
  message,
  giftCardId,
});
