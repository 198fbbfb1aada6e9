import type {Country} from '../country';
import {ApiError} from '../errors';
import {readRecord, toRecord, type Loose} from '../input';
import {Menu} from '../menu/Menu';
import {round, sum} from '../money';
import {isGiftCard, readCart, type Cart} from '../pricing/cart';
import {priceCart} from '../pricing/priceCart';
import type {Order, Store} from '../records';
import {nextId, type Account} from '../state';

import {changeOrder} from './lifecycle';
import {paidWith, priceOrder} from './records';
import {confirmedStatus} from './status';

type Prices = ReturnType<typeof priceCart>;

const HOUR_MS = 3_600_000;
const PAYMENT_METHODS = ['cash', 'card', 'online'];
const DISPATCH_METHODS = ['qz_delivery', 'in_store'];

const toList = (value: unknown) => (Array.isArray(value) ? value.map(toRecord) : []);

const toGiftCardItem = (line: Loose) => ({
  name: line.name,
  amount: line.amount ?? 0,
  receiver: {name: line.receiver_name, email: line.receiver_email},
});

const readOrderedCart = (country: Country, account: Account, sent: Loose): Cart => {
  const cart = readCart({
    dispatch_method: sent.dispatch_method,
    coupon: toRecord(sent.coupon).code,
    gift_card: sent.gift_card_code,
    items: [
      ...toList(sent.items_attributes),
      ...toList(sent.offer_items_attributes),
      ...toList(sent.gift_card_items_attributes).map(toGiftCardItem),
    ],
  });
  if (!cart.items.length) throw new ApiError(1003, {metadata: {value: 'items_attributes'}});
  return {...cart, account, menu: new Menu(country, sent)};
};

const checkTime = ({state}: Country, store: Store, requestedTime: string | null) => {
  if (!requestedTime) {
    if (!store.open) throw new ApiError(1024);
    return;
  }
  if (!store.future_orders_enabled) throw new ApiError(1074);
  const hoursAhead = (Date.parse(requestedTime) - Date.now()) / HOUR_MS;
  if (Number.isNaN(hoursAhead)) throw new ApiError(1007);
  // The app offers every slot of the day that the limit falls on.
  if (hoursAhead > Number(state.settings.orders.max_hours_order_delay) + 24) throw new ApiError(1061);
};

const checkMinimum = ({state, values}: Country, prices: Prices, isHomeDelivery: boolean) => {
  if (prices.applied_promos[0]?.applied_coupon.override_minimum_price) return;
  const settings = state.settings.orders;
  const amount = round(values, prices.subtotal - prices.discount);
  const forDelivery = prices.minimum_price_for_delivery || Number(settings.min_price_for_delivery);
  const forPoints = Number(settings.min_price_with_points);
  if (isHomeDelivery && amount < forDelivery) throw new ApiError(1026, {metadata: {value: forDelivery}});
  if (prices.points_spent && amount < forPoints) throw new ApiError(1045, {metadata: {value: forPoints}});
};

/** What a gift card pays of the order; a priced cart names its whole balance. */
const usedGiftCard = ({values}: Country, prices: Prices) => {
  const due = prices.subtotal - prices.discount + sum(prices.applied_taxes.map(({charge}) => charge));
  return prices.gift_card && {...prices.gift_card, amount: Math.min(prices.gift_card.amount, round(values, due))};
};

const earnedPoints = ({state}: Country, {items, total}: Prices) => {
  const bonus = sum(items.map(line => line.total * Math.max(0, line.loyalty_multiplier - 1)));
  return Math.floor((total + bonus) * Number(state.settings.orders.points_convert_factor));
};

const findDestination = ({state}: Country, sent: Loose) => {
  const point = state.points[String(sent.hotspot_id)];
  const latitude = point?.latitude ?? sent.delivery_latitude;
  const longitude = point?.longitude ?? sent.delivery_longitude;
  return latitude && longitude ? {latitude: Number(latitude), longitude: Number(longitude)} : undefined;
};

/** Checks and prices the body of an order request, and stores the order. */
export const placeOrder = (country: Country, account: Account, body: unknown): Order => {
  const {code, state} = country;
  const sent = readRecord(body, 'order');
  const method = String(sent.payment_method);
  const requestedTime = String(toRecord(body).requested_time ?? '') || null;
  const cart = readOrderedCart(country, account, sent);
  const store = state.stores[String(sent.store_id)];
  const isFood = !cart.items.every(isGiftCard);

  if (!PAYMENT_METHODS.includes(method)) throw new ApiError(1007);
  if (isFood) {
    if (!store || !DISPATCH_METHODS.includes(cart.dispatch_method)) throw new ApiError(1007);
    checkTime(country, store, requestedTime);
  }
  const prices = priceCart(cart);
  const isDelivered = isFood && cart.dispatch_method === 'qz_delivery';
  checkMinimum(country, prices, isDelivered && !sent.hotspot_id);
  if (prices.points_spent > account.user.total_points) throw new ApiError(1007);

  const order: Order = {
    ...priceOrder(nextId(state), cart),
    ...paidWith(code, method),
    user_id: account.user.id,
    status: 'pending_online_payment',
    requested_time: requestedTime,
    for_later: !!requestedTime,
    tip: Number(sent.tip) || 0,
    hotspot_id: Number(sent.hotspot_id) || null,
    user_address: String(sent.user_address ?? ''),
    apartment_details: String(sent.apartment_details ?? ''),
    gift_card: usedGiftCard(country, prices),
    external_delivery_order:
      isDelivered && store?.external_delivery_company === 'dispatch_track' ? {type: 'DispatchTrack'} : null,
  };
  state.orders[order.id] = order;
  state.progress.set(order.id, {
    movedAt: Date.now(),
    points: isFood ? earnedPoints(country, prices) : 0,
    destination: findDestination(country, sent),
  });
  if (method !== 'online') changeOrder(country, order, {status: confirmedStatus(order)});
  return order;
};
