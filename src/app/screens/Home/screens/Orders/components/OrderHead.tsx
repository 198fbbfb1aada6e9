import {isChile} from '@/config/country';
import type {Store} from '@/store/delivery/types';
import {hasOnlyGiftCards} from '@/store/order/progress';
import type {Order} from '@/store/order/types';

import {GiftCardSentNotice} from './GiftCardSentNotice';
import {OrderScene} from './OrderScene';
import {OrderStatusProgress} from './OrderStatusProgress';
import {OrderTime} from './OrderTime';

interface Props {
  order: Order;
  store?: Store;
  /** The courier's map follows, and needs the room that the illustration would take. */
  hasMap: boolean;
}

/** Outside Chile, a tip counts as one of the order's lines. */
const isSentByEmail = (order: Order) => hasOnlyGiftCards(order) && (isChile || !order.tip);

/** The top of an active order's card: how far the order has come, and when to expect it. */
export const OrderHead = ({order, store, hasMap}: Props) =>
  isSentByEmail(order) ? (
    <GiftCardSentNotice />
  ) : (
    <>
      {!hasMap && <OrderScene order={order} />}
      <OrderStatusProgress order={order} />
      <OrderTime order={order} store={store} />
    </>
  );
