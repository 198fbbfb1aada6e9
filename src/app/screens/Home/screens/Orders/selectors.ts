import type {Store} from '@/store/delivery/types';
import {shouldShowItemAsActive} from '@/store/order/progress';
import {isKnownStatus} from '@/store/order/status';
import type {Order} from '@/store/order/types';
import type {RootState} from '@/store/types';

/** Recent gift cards, then the active orders. It depends on the clock and can't be memoised: use `shallowEqual`. */
export const shownOrdersSelector = ({order: {activeOrders, pastOrders}}: RootState): Order[] => {
  const giftCardOrders = pastOrders.orders.filter(
    order => shouldShowItemAsActive(order) && !activeOrders.some(({id}) => id === order.id),
  );
  const hasAnyToShow = giftCardOrders.length > 0 || activeOrders.some(({status}) => isKnownStatus(status));
  return hasAnyToShow ? [...giftCardOrders, ...activeOrders] : [];
};

/** Loading is only shown while the list is about to tell how an online payment ended. */
export const isBusySelector = ({order, payment}: RootState): boolean =>
  (order.activeOrdersLoading || order.storeLoading) && payment.paymentProcessingIds.length > 0;

/** A store's error goes with its order: once no order is left, no retry would request the store and clear it. */
export const problemSelector = ({order}: RootState): unknown =>
  order.activeOrdersError || (order.activeOrders.length > 0 && order.storeError);

/** Until the order's store has loaded, it is usually the selected one. */
export const getOrderStore = (
  {order, delivery: {selectedStore}}: RootState,
  {id, storeId}: Pick<Order, 'id' | 'storeId'>,
): Store | undefined =>
  order.stores[id] ??
  (selectedStore?.id === storeId && !selectedStore?.hotspotId ? (selectedStore ?? undefined) : undefined);

/** The history without the recent gift cards. It depends on the clock too: use `shallowEqual`. */
export const historySelector = ({order}: RootState): Order[] =>
  order.pastOrders.orders.filter(past => !shouldShowItemAsActive(past));
