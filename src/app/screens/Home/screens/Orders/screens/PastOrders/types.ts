import type {Order, OrderItem} from '@/store/order/types';

export interface PastOrderCardProps {
  order: Order;
  /** Gets the lines as the card shows them. */
  onRepeatOrder: (lines: OrderItem[]) => void;
}
