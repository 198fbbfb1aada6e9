import {camelKeys} from '@/utils/keys';

import {PAYMENT_METHODS} from '../payment/methods';

import type {Order, OrderItem, RawOrder} from './types';

/** Orders name some payment methods differently from stores. */
const PAYMENT_METHODS_BACKEND: Record<string, string> = {
  ingenico_payment: PAYMENT_METHODS.INGENICO,
  webpay_payment: PAYMENT_METHODS.WEBPAY,
  sodexo_payment: PAYMENT_METHODS.SODEXO,
};

/** A product that came as just its variant's name gets that as its description. */
const describe = ({variantName, ...item}: OrderItem): OrderItem => ({description: variantName, ...item});

export const normalizeOrder = (record: RawOrder): Order => {
  const {items, offerItems, giftCardItems, ...order} = camelKeys(record);
  const {paymentMethod, totalPrice, tip} = order;
  return {
    ...order,
    paymentMethod: paymentMethod && (PAYMENT_METHODS_BACKEND[paymentMethod] ?? paymentMethod),
    items: [...(items ?? []).map(describe), ...(offerItems ?? []), ...(giftCardItems ?? [])],
    totalPrice: totalPrice + (tip ?? 0),
  };
};
