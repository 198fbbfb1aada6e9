import {handleRepeatOrder} from '@/app/screens/Home/screens/Menu/repeatOrder';
import {getItems} from '@/store/cart/selectors';
import {toScheduledDay} from '@/store/delivery/selectors';
import {formatWindow, isUpcoming, type Slot} from '@/store/delivery/windows';
import {holdsOrder} from '@/store/order/items';
import type {Order} from '@/store/order/types';
import type {Thunk} from '@/store/types';
import {getRequestedTime} from '@/utils/dates';

const toSlot = (requestedTime: string): Slot => {
  const {timeWindowStart, timeWindowEnd} = getRequestedTime(requestedTime);
  const [startTime, endTime] = [timeWindowStart, timeWindowEnd].map(time => new Date(`2000-01-01T${time}Z`)) as [
    Date,
    Date,
  ];
  const window = {startTime, endTime};
  return {
    scheduledDeliveryDay: toScheduledDay({date: new Date(requestedTime), deliveryRanges: []}),
    scheduledDeliveryTime: {...window, format: formatWindow(window), index: 0},
  };
};

/** Gives a refilled cart the order's code and time, unless the customer has chosen others since or the time has passed. */
const restoreTerms =
  ({coupon, giftCard, requestedTime}: Order): Thunk =>
  (dispatch, getState, {cart}) => {
    const present = getState().cart;
    const slot = requestedTime ? toSlot(requestedTime) : null;
    if (!present.slot && isUpcoming(slot)) dispatch(cart.schedule(slot));
    const code = giftCard?.code ?? coupon?.code;
    if (!present.coupon && code) void dispatch(cart.redeemCoupon(code));
  };

/** After a refused payment. The cart usually still holds the order, with its rewards, special prices and messages. */
export const retryOrder =
  (order: Order): Thunk =>
  (dispatch, getState, {nav}) => {
    if (holdsOrder(getItems(getState()), order.items)) dispatch(nav.navigate('Cart'));
    else dispatch(handleRepeatOrder(order.items, false, () => dispatch(restoreTerms(order))));
  };
