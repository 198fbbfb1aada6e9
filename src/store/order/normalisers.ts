import {camelKeys, snakeKeys} from '@/utils/keys';

import {PAYMENT_METHODS} from '../payment/methods';

import type {Order, OrderItem, PastOrders, RawOrder, RawOrdersPage} from './types';

/** Orders name some payment methods differently from stores. */
const PAYMENT_METHODS_BACKEND: Record<string, string> = {
  ingenico_payment: PAYMENT_METHODS.INGENICO,
  webpay_payment: PAYMENT_METHODS.WEBPAY,
  sodexo_payment: PAYMENT_METHODS.SODEXO,
};

/** A product that came as just its variant's name gets that as its description. */
const describe = ({variantName, ...item}: OrderItem): OrderItem => ({description: variantName, ...item});

/** A gift card as the cart has it, but for its buyer, and for the message, which isn't kept with the order. */
const toGiftCard = (line: OrderItem, index: number): OrderItem => ({...line, isGiftCard: true, giftCardId: index});

const toOrder = (record: RawOrder): Order => {
  const {items, offerItems, giftCardItems, ...order} = camelKeys(record);
  const {paymentMethod, totalPrice, tip} = order;
  return {
    ...order,
    paymentMethod: paymentMethod && (PAYMENT_METHODS_BACKEND[paymentMethod] ?? paymentMethod),
    items: [
      ...(items ?? []).map(describe),
      ...(offerItems ?? []),
      ...(giftCardItems ?? []).map((line, index) => toGiftCard(line, index)),
    ],
    totalPrice: totalPrice + (tip ?? 0),
  };
};

export const normalizeOrder = (record?: RawOrder | null): Order | null => (record ? toOrder(record) : null);

export const normalizeActiveOrders = (records?: readonly RawOrder[] | null): Order[] => (records ?? []).map(toOrder);

/** One page of the history, without the orders that were never placed. */
export const normalizePastOrders = (
  record: RawOrdersPage | null | undefined,
  page: number,
): PastOrders & {isFirstPage: boolean} => ({
  orders: (record?.page ?? []).filter(({status}) => status !== 'failed').map(toOrder),
  nextPage: record?.next_page ?? null,
  isFirstPage: page === 1,
});

/** The request that creates an order, in the back end's spelling. */
export const denormalizeOrder = snakeKeys;
