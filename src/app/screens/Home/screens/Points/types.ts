import type {Loyalty} from '@/store/loyalties/types';

export interface PointsViewProps {
  /** What the customer can still spend. */
  userPoints: number;
  loyalties: readonly Loyalty[];
  closestToRedeem: Loyalty | null;
  loading: boolean;
  /** The cart is being priced, and takes no other edit. */
  cartLoading: boolean;
  handleRefresh: () => void;
  onRedeemProduct: (product: Loyalty) => void;
}
