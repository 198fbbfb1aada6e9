import {storage} from '@/platform/storage';
import {isRecord} from '@/utils/records';

import {isSomebodyElses} from '../auth/selectors';
import {hasScheduleClearCart} from '../cart/expiry';
import {isSamePurchase} from '../cart/identity';
import {getItems} from '../cart/selectors';
import type {CartItem} from '../cart/types';
import type {RootState} from '../types';

import {getEffectiveMethod, PAYMENT_METHODS} from './methods';
import type {PaymentAttempt, StoredPayment} from './types';

const KEY = '@Payment:open';

/** Stands for the id of an order to pay at the door until the back end has responded. */
export const NEW_ORDER = 0;

/**
 * Stands for the id of an order that there isn't yet, while the customer sends the money for it with SINPE Móvil. It is kept
 * until an order of theirs is paid, so that they aren't asked for the money again.
 */
export const TRANSFER = -1;

/** The payments whose outcome isn't known yet, the latest last. The device keeps them as long as a cart. */
let attempts: PaymentAttempt[] = [];

const keep = (next: PaymentAttempt[]) => {
  attempts = next;
  void storage.set(KEY, next);
};

export const findPayment = (orderId: number): PaymentAttempt | undefined =>
  attempts.find(attempt => attempt.orderId === orderId);

/** Also saves what has changed about it. It takes the place of another one with its id. */
export const keepPayment = (attempt: PaymentAttempt, changes: Partial<PaymentAttempt> = {}): void =>
  keep([...attempts.filter(({orderId}) => orderId !== attempt.orderId), Object.assign(attempt, changes)]);

const locksCheckout = ({isCharging, isReleased}: PaymentAttempt) => isCharging && !isReleased;

/** Whether the money for the cart may be taken at any time, so that it mustn't be ordered again. */
export const isCartBeingPaid = (): boolean => attempts.some(locksCheckout);

const holds = (lines: readonly CartItem[], item: CartItem) => lines.some(line => isSamePurchase(line, item));

/** Whether an edit makes something else of a line that is being paid, which would then be ordered once more. */
export const changesPaidLine = (before: readonly CartItem[], after: readonly CartItem[]): boolean => {
  const isGone = (paid: CartItem) => holds(before, paid) && !holds(after, paid);
  const hasNew = after.some(line => !holds(before, line));
  return hasNew && attempts.filter(locksCheckout).some(({prices}) => prices.items.some(isGone));
};

const isRecent = ({startedAt}: StoredPayment) => !hasScheduleClearCart(startedAt);

/** What may have been paid for the food in the cart, also if the customer has filled it anew or signed in or out since. */
export const getPaymentsOfSameFood = (state: RootState) =>
  attempts.filter(
    attempt =>
      isRecent(attempt) &&
      !isSomebodyElses(attempt.customer, state) &&
      attempt.prices.items.some(paid => holds(getItems(state), paid)),
  );

/** The payments whose pages this customer has left, with their lines still in the cart. */
export const getAbandonedPayments = (state: RootState): PaymentAttempt[] =>
  getPaymentsOfSameFood(state).filter(
    ({awaitsPage, isCharging, isReleased, hasSessionChanged, orderId}) =>
      !awaitsPage && !isCharging && !isReleased && !hasSessionChanged() && orderId !== TRANSFER,
  );

const paysBySinpe = ({cart, payment}: RootState) =>
  getEffectiveMethod(cart, payment.paymentMethod) === PAYMENT_METHODS.SINPE_MOVIL;

/**
 * Whether the money for the order under way has been sent: the question for the payer's number asks for it. The list above
 * doesn't tell, because it ends at night, perhaps in the middle of the order.
 */
const hasTransferred = ({order: {attempt}}: RootState) =>
  attempt?.terms.paymentMethod === PAYMENT_METHODS.SINPE_MOVIL && !['checking', 'asking'].includes(attempt.phase);

/** Whether the customer may already have sent the money that they are about to be asked for. */
export const mayBeTransferred = (state: RootState): boolean =>
  hasTransferred(state) ||
  (paysBySinpe(state) && getPaymentsOfSameFood(state).some(({orderId}) => orderId === TRANSFER));

/**
 * Whether an order of the cart may be charged beside an earlier one. Whoever may have transferred the money reads so where
 * they are asked for it.
 */
export const mayBePaidAlready = (state: RootState): boolean =>
  getPaymentsOfSameFood(state).some(
    ({awaitsPage, isAccepted, orderId}) => !awaitsPage && !isAccepted && !(orderId === TRANSFER && paysBySinpe(state)),
  );

export const dropPayment = (attempt?: PaymentAttempt): void => keep(attempts.filter(other => other !== attempt));

const isStoredPayment = (entry: unknown): entry is StoredPayment =>
  isRecord(entry) &&
  Number.isInteger(entry.orderId) &&
  typeof entry.startedAt === 'string' &&
  isRecord(entry.prices) &&
  Array.isArray(entry.prices.items);

/** Takes the payments of the last run off the device. Those that have ended may hold a tax number; the others are kept anew. */
export const takeStoredPayments = async (): Promise<StoredPayment[]> => {
  const stored = await storage.get<unknown>(KEY);
  void storage.remove(KEY);
  return Array.isArray(stored) ? stored.filter(isStoredPayment).filter(isRecent) : [];
};
