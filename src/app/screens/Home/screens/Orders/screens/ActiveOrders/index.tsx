import {shallowEqual} from 'react-redux';

import {useDispatch} from '@/app/useDispatch';
import {useSelector} from '@/app/useSelector';
import order from '@/store/order/actions';

import {ActiveOrdersFrame} from '../../components/ActiveOrdersFrame';
import {shownOrdersSelector} from '../../selectors';

import {ActiveOrdersView} from './ActiveOrdersView';
import {useCanceledOrder} from './useCanceledOrder';

/** Follows the orders in progress. It opens on the list that the menu, the checkout or a notification has loaded. */
const ActiveOrders = () => {
  const dispatch = useDispatch();
  const orders = useSelector(shownOrdersSelector, shallowEqual);
  const canceledOrder = useCanceledOrder();

  // The last order comes second, because it tells why an order has left the list.
  const load = async (options?: {silent: boolean}) => {
    await dispatch(order.getActiveOrders(options));
    await dispatch(order.getLastOrder());
  };

  return (
    <ActiveOrdersFrame isEmpty={orders.length === 0 && !canceledOrder} load={load}>
      {refresh => <ActiveOrdersView canceledOrder={canceledOrder} orders={orders} {...refresh} />}
    </ActiveOrdersFrame>
  );
};

export default ActiveOrders;
