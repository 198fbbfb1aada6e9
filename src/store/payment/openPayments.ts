import {storage} from '@/platform/storage';
import {isRecord} from '@/utils/records';

import {isOtherMember} from '../auth/selectors';
import {isSameCartItem} from '../cart/identity';
import type {CartItem} from '../cart/types';

import type {PaymentAttempt, StoredPayment} from './types';

const KEY = '@Payment:open';

/** The payments whose outcome isn't known yet, the latest last. The device keeps this customer's for the next start. */
let attempts: PaymentAttempt[] = [];

const keep = (next: PaymentAttempt[]) => {
  attempts = next;
  void storage.set(
    KEY,
    next.filter(({hasSessionChanged}) => !hasSessionChanged()),
  );
};

const without = (attempt: PaymentAttempt) => attempts.filter(other => other !== attempt);

export const findPayment = (orderId: number): PaymentAttempt | undefined =>
  attempts.find(attempt => attempt.orderId === orderId);

/** Also saves what has changed about it. */
export const keepPayment = (attempt: PaymentAttempt, changes: Partial<StoredPayment> = {}): void =>
  keep([...without(attempt), Object.assign(attempt, changes)]);

/** Whether the money for the cart may be taken at any time, so that it mustn't be ordered again. */
export const isCartBeingPaid = (): boolean => attempts.some(({isCharging, isReleased}) => isCharging && !isReleased);

/** The payments whose pages this customer has left, with their lines still in the cart. */
export const getAbandonedPayments = (): PaymentAttempt[] =>
  attempts.filter(
    ({awaitsPage, isCharging, isReleased, hasSessionChanged}) =>
      !awaitsPage && !isCharging && !isReleased && !hasSessionChanged(),
  );

/**
 * Whether an order of these lines may be charged beside an earlier one, also if the customer has put them in the cart anew
 * or somebody has signed in or out since.
 */
export const mayBePaidAlready = (lines: readonly CartItem[], user?: string): boolean =>
  getAbandonedPayments().length > 0 ||
  attempts.some(
    ({awaitsPage, customer, prices}) =>
      !awaitsPage &&
      !isOtherMember(customer, user) &&
      prices.items.some(paid => lines.some(line => isSameCartItem(line, paid))),
  );

export const dropPayment = (attempt: PaymentAttempt): void => keep(without(attempt));

const isStoredPayment = (entry: unknown): entry is StoredPayment =>
  isRecord(entry) && Number.isInteger(entry.orderId) && isRecord(entry.prices) && Array.isArray(entry.prices.items);

export const getStoredPayments = async (): Promise<StoredPayment[]> => {
  const stored = await storage.get<unknown>(KEY);
  return Array.isArray(stored) ? stored.filter(isStoredPayment) : [];
};

export const removeStoredPayments = () => storage.remove(KEY);
