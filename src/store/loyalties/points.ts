interface Earner {
  totalPoints?: number;
}

/** What the customer can still spend, once the cart has spent its part. */
export const getUnconfirmedPoints = (user?: Earner | null, prices?: {pointsSpent?: number} | null): number =>
  Math.max(0, (user?.totalPoints ?? 0) - (prices?.pointsSpent ?? 0));
