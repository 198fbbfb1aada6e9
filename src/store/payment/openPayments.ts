import {storage} from '@/platform/storage';
import {isRecord} from '@/utils/records';

import type {PaymentAttempt, StoredPayment} from './types';

const KEY = '@Payment:open';

/** The payments whose outcome isn't known yet, the latest last. The device keeps them for the next start. */
let attempts: PaymentAttempt[] = [];

const keep = (next: readonly PaymentAttempt[]) => {
  attempts = next.filter(({hasSessionChanged}) => !hasSessionChanged());
  const stored = attempts.map(
    ({orderId, method, prices, pointsLeft, isCharging, isReleased, added}): StoredPayment => ({
      orderId,
      method,
      prices,
      pointsLeft,
      isCharging,
      isReleased,
      added,
    }),
  );
  void storage.set(KEY, stored);
};

const without = (attempt: PaymentAttempt) => attempts.filter(other => other !== attempt);

export const findPayment = (orderId: number): PaymentAttempt | undefined =>
  attempts.find(attempt => attempt.orderId === orderId);

/** Also saves what has changed about it. */
export const keepPayment = (attempt: PaymentAttempt, changes: Partial<StoredPayment> = {}): void =>
  keep([...without(attempt), Object.assign(attempt, changes)]);

/** Whether the money for the cart may be taken at any time, so that it mustn't be ordered again. */
export const isCartBeingPaid = (): boolean => attempts.some(({isCharging, isReleased}) => isCharging && !isReleased);

/** The payments whose pages the customer has left, with their lines still in the cart. */
export const getAbandonedPayments = (): PaymentAttempt[] =>
  attempts.filter(({isCharging, isReleased, hasSessionChanged}) => !isCharging && !isReleased && !hasSessionChanged());

export const dropPayment = (attempt: PaymentAttempt): void => keep(without(attempt));

const isStoredPayment = (entry: unknown): entry is StoredPayment =>
  isRecord(entry) && Number.isInteger(entry.orderId) && isRecord(entry.prices) && Array.isArray(entry.prices.items);

export const getStoredPayments = async (): Promise<StoredPayment[]> => {
  const stored = await storage.get<unknown>(KEY);
  return Array.isArray(stored) ? stored.filter(isStoredPayment) : [];
};

export const removeStoredPayments = () => storage.remove(KEY);
