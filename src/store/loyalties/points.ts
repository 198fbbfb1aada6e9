interface PointsHolder {
  totalPoints?: number;
}

/** The points left to spend, after those used in the cart. */
export const getUnconfirmedPoints = (user?: PointsHolder | null, prices?: {pointsSpent?: number} | null): number =>
  Math.max(0, (user?.totalPoints ?? 0) - (prices?.pointsSpent ?? 0));

/** The first reward, in the back end's order, that the customer can't afford yet; the last if they can afford all. */
export const calculateClosestToRedeem = <Reward extends {points: number}>(
  rewards: readonly Reward[],
  points?: number,
): Reward | null => (points ? (rewards.find(reward => reward.points > points) ?? rewards.at(-1)) : rewards[0]) ?? null;
