import {randomUUID} from 'node:crypto';

import type {Country} from '../country';
import {addCard} from '../customers';
import {ApiError} from '../errors';
import {changeOrder} from '../orders/lifecycle';
import {paidWith} from '../orders/records';
import {confirmedStatus, isUnpaid} from '../orders/status';
import type {Order} from '../records';
import type {State} from '../state';

import {digitsOf, isDeclined, TEST_CARD} from './cards';

export interface Outcome {
  status: 'completed' | 'unauthorized' | 'failed' | 'cancelled';
  error?: string;
}

/** One attempt to pay an order. */
export interface Payment {
  token: string;
  orderId: number;
  method: string;
  status: 'created' | Outcome['status'];
  /** The last digits of the card, or of the payer's number for a transfer, if the app has named one. */
  card?: string;
  savesCard?: boolean;
  /** The links of its page, by element ID. */
  links?: Record<string, {outcome: Outcome; returnUrl: string}>;
  /** It is charged at this time or after this many polls of its order, whichever comes first. */
  due?: {at: number; polls: number};
}

export const PAID: Outcome = {status: 'completed'};
export const NO_FUNDS: Outcome = {status: 'unauthorized', error: 'insufficient_funds'};

const METHODS_IN_ORDERS: Record<string, string> = {
  webpay: 'webpay_payment',
  ingenico: 'ingenico_payment',
  sodexo: 'sodexo_payment',
};

export const paymentsOf = ({payments}: State, order: Order) => payments.filter(({orderId}) => orderId === order.id);

export const startPayment = (
  country: Country,
  order: Order,
  details: Omit<Payment, 'token' | 'orderId' | 'status'>,
) => {
  if (order.payment_status === 'completed') throw new ApiError(1030);
  if (!isUnpaid(order)) throw new ApiError(1032);

  const payment: Payment = {...details, token: randomUUID(), orderId: order.id, status: 'created'};
  country.state.payments.push(payment);
  changeOrder(country, order, {
    ...paidWith(country.code, METHODS_IN_ORDERS[payment.method] ?? payment.method),
    status: 'pending_online_payment',
    payment_status: 'created',
    external_error: null,
  });
  return payment;
};

/** When a slow bank charges, if the sandbox plays one. */
export const getSlowCharge = ({options: {charge_seconds: seconds}}: Country): Payment['due'] =>
  seconds ? {at: Date.now() + seconds * 1000, polls: Infinity} : undefined;

/**
 * A payment settles once, and a charge only when the bank has made it. Like a real gateway, this doesn't know of the
 * order's other payments: two that were started side by side can both be taken.
 */
export const settle = (country: Country, payment: Payment, wanted: Outcome) => {
  if (payment.status !== 'created') return;
  if (wanted === PAID && !payment.due) {
    payment.due = getSlowCharge(country);
    if (payment.due) return;
  }
  const {status, error = null} = wanted === PAID && isDeclined(payment.card ?? '') ? NO_FUNDS : wanted;
  payment.status = status;

  const {orders, accounts} = country.state;
  const order = orders[payment.orderId];
  if (!order || !isUnpaid(order)) return;
  const isPaid = status === 'completed';
  const account = accounts[order.user_id];
  if (isPaid && payment.savesCard && account) addCard(country, account, digitsOf(TEST_CARD));
  changeOrder(country, order, {
    status: isPaid ? confirmedStatus(order) : 'payment_failed',
    payment_status: status,
    external_error: error,
  });
};

export const settleDuePayments = (country: Country) => {
  for (const payment of country.state.payments) {
    if (payment.due && payment.due.at <= Date.now()) settle(country, payment, PAID);
  }
};

/** Lets a client whose timers run fast see a pending payment settle. */
export const countPoll = (country: Country, order: Order) => {
  for (const payment of paymentsOf(country.state, order)) {
    if (payment.due && payment.due.polls-- <= 0) settle(country, payment, PAID);
  }
};
