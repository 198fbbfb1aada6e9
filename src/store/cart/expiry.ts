const HOUR_OF_EMPTYING = 3;
const PRICES_LIFETIME_MS = 15 * 60 * 1000;

/** Whether the cart has expired. Carts expire every night at three, when the menu and its prices change. */
export const hasScheduleClearCart = (updatedAt?: Date | string | null): boolean => {
  if (!updatedAt) return false;
  const deadline = new Date(updatedAt);
  deadline.setHours(HOUR_OF_EMPTYING, 0, 0, 0);
  if (deadline <= new Date(updatedAt)) deadline.setDate(deadline.getDate() + 1);
  return new Date() > deadline;
};

/** Whether prices from that time can still be shown as the amount to pay. */
export const arePricesRecent = (pricedAt: number | null): boolean =>
  pricedAt !== null && Date.now() - pricedAt < PRICES_LIFETIME_MS;
