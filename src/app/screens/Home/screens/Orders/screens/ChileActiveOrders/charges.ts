import {isDelivery} from '@/store/delivery/methods';
import type {Order} from '@/store/order/types';
import {formatMoney} from '@/utils/format';

import {strings} from '../../texts';

export type ChargedOrder = Pick<Order, 'dispatchMethod' | 'subtotalPrice' | 'delivery' | 'tip' | 'coupon'>;
type Charge = [caption: string, amount: string];

/** The rows between an order's lines and its total. */
export const getCharges = ({dispatchMethod, subtotalPrice, delivery, tip, coupon}: ChargedOrder): Charge[] => {
  const charges: Charge[] = [[strings.SUBTOTAL_PIN(), formatMoney(subtotalPrice)]];
  if (isDelivery(dispatchMethod)) {
    charges.push([strings.DELIVERY_PIN(), delivery ? formatMoney(delivery) : strings.FREE()]);
    if (tip) charges.push([strings.TIP_PIN(), formatMoney(tip)]);
  }
  if (coupon?.value) charges.push([strings.DISCOUNT_PIN(), `-${formatMoney(coupon.value)}`]);
  return charges;
};
