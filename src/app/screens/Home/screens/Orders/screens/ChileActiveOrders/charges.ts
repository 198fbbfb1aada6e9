import {isDelivery} from '@/store/delivery/methods';
import type {Order} from '@/store/order/types';
import {formatMoney} from '@/utils/format';

import {strings} from '../../texts';

export type ChargedOrder = Pick<Order, 'dispatchMethod' | 'subtotalPrice' | 'delivery' | 'tip' | 'coupon' | 'giftCard'>;
type Charge = [caption: string, amount: string];

/** The rows between an order's lines and its total. */
export const getCharges = (order: ChargedOrder): Charge[] => {
  const {dispatchMethod, subtotalPrice, delivery, tip, coupon, giftCard} = order;
  const charges: Charge[] = [[strings.SUBTOTAL_PIN(), formatMoney(subtotalPrice)]];
  if (isDelivery(dispatchMethod)) {
    charges.push([strings.DELIVERY_PIN(), delivery ? formatMoney(delivery) : strings.FREE()]);
    if (tip) charges.push([strings.TIP_PIN(), formatMoney(tip)]);
  }
  // An order takes one code, so it never has both.
  const discount = coupon?.value || giftCard?.amount;
  if (discount) charges.push([strings.DISCOUNT_PIN(), `-${formatMoney(discount)}`]);
  return charges;
};
