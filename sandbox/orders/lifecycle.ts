/*
 * Moves orders from status to status and settles what follows: points, coupons, gift cards,
 * payment and the courier's position. `changeOrder` is the centre, and `catchUpOrders` calls it
 * once for each step that time has made due. Orders, accounts and progress are changed in place in
 * the country's state. The effects depend on comparing the old status with the new one, so a
 * status that is assigned directly would skip them.
 */
import {randomInt} from 'node:crypto';

import type {Position} from '../countries';
import type {Country} from '../country';
import {round} from '../money';
import type {Order} from '../records';
import {seedLevels} from '../seed/loyalty';
import {nextId} from '../state';

import {isActive, isUnpaid, nextStatus} from './status';

/** The share of the remaining way that the courier covers between two requests. */
const COURIER_STEP = 0.2;

/** Only a confirmed order uses up codes and points, so a customer whose payment failed can order again with them. */
const redeem = ({state, values}: Country, order: Order) => {
  // Without an account nothing is redeemed, not even the gift card.
  const account = state.accounts[order.user_id];
  if (!account) return;
  account.user.total_points -= order.points_spent;

  const {coupon, gift_card: usedCard} = order;
  if (coupon && !account.usedCoupons.some(({code}) => code === coupon.code)) {
    account.usedCoupons.unshift({id: nextId(state), code: coupon.code});
  }
  const giftCard = usedCard && state.gift_cards[usedCard.code];
  // The card may hold less by now than when the order was priced: with 4 left and 6 to pay, the
  // balance ends at 0, not -2.
  if (giftCard) giftCard.balance = Math.max(0, round(values, giftCard.balance - usedCard.amount));
};

const sendGiftCards = (country: Country, order: Order) => {
  for (const {amount = 0, receiver} of order.gift_card_items) {
    // The upper bound is exclusive, so the number has eight digits.
    const code = `GF${randomInt(10_000_000, 100_000_000)}`;
    country.state.gift_cards[code] = {balance: Number(amount)};
    country.sendMail({to: receiver?.email ?? '', kind: 'gift_card', code});
  }
};

const addPoints = ({code, state}: Country, order: Order) => {
  const user = state.accounts[order.user_id]?.user;
  const points = state.progress.get(order.id)?.points;
  if (!user || user.guest || !points) return;
  user.total_points += points;
  user.total_exp_points += points;
  user.points.unshift({created_at: new Date().toISOString()});
  // Counts the thresholds reached: with levels at 0, 100 and 300, a total of 150 gives level 2.
  // Spending points doesn't lower `total_exp_points`, and `Math.max` below keeps a higher level
  // that the user already has.
  const reached = seedLevels(code).filter(level => level.min_points <= user.total_exp_points).length;
  user.loyalty_level = Math.max(user.loyalty_level, reached) as typeof user.loyalty_level;
};

const storePosition = ({state, values}: Country, order: Order): Position => {
  const {latitude, longitude} = state.stores[order.store_id] ?? values.centre;
  return {latitude: Number(latitude), longitude: Number(longitude)};
};

/** Changes an order and does what its new status brings with it. */
export const changeOrder = (country: Country, order: Order, changes: Partial<Order>, at = Date.now()) => {
  // Copied because the next line changes the order in place, and the old status is still needed.
  const before = {...order};
  Object.assign(order, changes);
  if (order.status === before.status) return;

  const progress = country.state.progress.get(order.id);
  if (progress) progress.movedAt = at;

  const isFulfilled = order.status === 'fulfilled';
  // An unpaid order that moves to a status neither active nor fulfilled isn't confirmed, so it
  // redeems nothing.
  const isConfirmed = isUnpaid(before) && !isUnpaid(order) && (isActive(order) || isFulfilled);
  // Cash and card orders are paid on fulfilment, other methods on confirmation. A payment status
  // given in `changes` takes precedence.
  const isPaid = isFulfilled || (isConfirmed && !['cash', 'card'].includes(order.payment_method));
  if (isPaid) order.payment_status = changes.payment_status ?? 'completed';
  if (isConfirmed) redeem(country, order);
  if (order.status === 'in_transit') order.tracking_info = {...order.tracking_info, ...storePosition(country, order)};
  if (isFulfilled) {
    sendGiftCards(country, order);
    addPoints(country, order);
  }
};

/** Takes every step that has come due. */
export const catchUpOrders = (country: Country) => {
  const stepMs = country.options.status_seconds * 1000;
  // Zero seconds switches automatic steps off; without this check every step would be due at once.
  if (!stepMs) return;
  for (const [id, progress] of country.state.progress) {
    const order = country.state.orders[id];
    // Each step is dated when it came due, not now. With 10-second steps and 25 seconds passed,
    // two steps are taken, at 10 and 20, and the third waits until 30. `changeOrder` advances
    // `movedAt`, and the loop also ends at a status that has no next one.
    while (order && !isUnpaid(order) && nextStatus(order) !== order.status && progress.movedAt + stepMs <= Date.now()) {
      changeOrder(country, order, {status: nextStatus(order)}, progress.movedAt + stepMs);
    }
  }
};

export const moveCourier = (country: Country, order: Order) => {
  const destination = country.state.progress.get(order.id)?.destination;
  if (order.status !== 'in_transit' || !destination) return;
  const start = storePosition(country, order);
  for (const axis of ['latitude', 'longitude'] as const) {
    // Without a tracked position the courier starts from the store. A distance of 1 shrinks to
    // 0.8, then to 0.64, so the courier gets closer without jumping to the destination.
    const current = order.tracking_info[axis] ?? start[axis];
    order.tracking_info[axis] = current + (destination[axis] - current) * COURIER_STEP;
  }
};
