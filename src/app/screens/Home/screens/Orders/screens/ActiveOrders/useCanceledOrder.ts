import {useEffect, useState} from 'react';
import {shallowEqual} from 'react-redux';

import {useSelector} from '@/app/useSelector';
import {orderStatus} from '@/store/order/status';
import type {Order} from '@/store/order/types';

const NOTICE_MS = 30_000;

export type CanceledOrder = Pick<Order, 'id' | 'createdAt'>;

/** An order that has just left the list because it was cancelled. A delivered order leaves the list too. */
export const useCanceledOrder = (): CanceledOrder | null => {
  const activeIds = useSelector(({order}) => order.activeOrders.map(({id}) => id), shallowEqual);
  const [seen, setSeen] = useState({activeIds, goneIds: [] as number[]});

  if (seen.activeIds !== activeIds) {
    const left = seen.activeIds.filter(id => !activeIds.includes(id));
    // The notice must not hide an order that the customer has placed since.
    const hasNewOrder = activeIds.some(id => !seen.activeIds.includes(id));
    setSeen({activeIds, goneIds: hasNewOrder ? left : [...seen.goneIds, ...left]});
  }

  const canceled = useSelector(
    ({order: {lastOrder}}) =>
      lastOrder?.status === orderStatus.CANCELED && seen.goneIds.includes(lastOrder.id)
        ? {id: lastOrder.id, createdAt: lastOrder.createdAt}
        : null,
    shallowEqual,
  );

  const canceledId = canceled?.id;
  useEffect(() => {
    if (canceledId === undefined) return undefined;
    const timer = setTimeout(() => setSeen(last => ({...last, goneIds: []})), NOTICE_MS);
    return () => clearTimeout(timer);
  }, [canceledId]);

  return canceled;
};
