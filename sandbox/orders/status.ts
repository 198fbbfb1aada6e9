import type {Order} from '../records';

const FINISHED = ['fulfilled', 'canceled', 'failed'];
const UNPAID = ['pending_online_payment', 'payment_failed'];

const NEXT_STATUS: Record<string, string> = {
  creation_scheduled: 'approved',
  for_later: 'approved',
  created: 'approved',
  approved: 'cooking',
  kitchen_delay: 'cooking',
  cooking: 'prepared',
  in_transit: 'fulfilled',
  dispatch_car: 'fulfilled',
  ready: 'fulfilled',
};

export const isActive = ({status}: Order) => !FINISHED.includes(status);

export const isUnpaid = ({status}: Order) => UNPAID.includes(status);

/** Where an order starts once no payment is awaited. */
export const confirmedStatus = (order: Order) => {
  if (order.gift_card_items.length && !order.items.length && !order.offer_items.length) return 'fulfilled';
  return order.for_later ? 'creation_scheduled' : 'created';
};

const handoverStatus = ({dispatch_method: method, hotspot_id: pointId}: Order) => {
  if (method === 'qz_delivery') return 'in_transit';
  return pointId ? 'dispatch_car' : 'ready';
};

/** A finished order keeps its status. */
export const nextStatus = (order: Order) => {
  if (isUnpaid(order)) return confirmedStatus(order);
  return order.status === 'prepared' ? handoverStatus(order) : (NEXT_STATUS[order.status] ?? order.status);
};
