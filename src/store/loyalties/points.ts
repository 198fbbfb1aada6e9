interface PointsHolder {
  totalPoints?: number;
}

/** The points left to spend, after those used in the cart. */
export const getUnconfirmedPoints = (user?: PointsHolder | null, prices?: {pointsSpent?: number} | null): number =>
  Math.max(0, (user?.totalPoints ?? 0) - (prices?.pointsSpent ?? 0));
