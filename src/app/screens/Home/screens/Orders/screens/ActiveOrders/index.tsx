import {shallowEqual} from 'react-redux';

import {LoadingWrapper} from '@/app/components/LoadingWrapper';
import {useDispatch} from '@/app/useDispatch';
import {useSelector} from '@/app/useSelector';
import order from '@/store/order/actions';

import {OrdersEmptyState} from '../../components/OrdersEmptyState';
import {hasFailedSelector, isBusySelector, shownOrdersSelector} from '../../selectors';
import {strings} from '../../texts';
import {usePolling} from '../../usePolling';
import {usePullToRefresh} from '../../usePullToRefresh';

import {ActiveOrdersView} from './ActiveOrdersView';
import {useCanceledOrder} from './useCanceledOrder';

/** Follows the orders in progress. It opens on the list that the menu, the checkout or a notification has loaded. */
const ActiveOrders = () => {
  const dispatch = useDispatch();
  const orders = useSelector(shownOrdersSelector, shallowEqual);
  const canceledOrder = useCanceledOrder();
  const isBusy = useSelector(isBusySelector);
  const isEmpty = orders.length === 0 && !canceledOrder;
  const isError = useSelector(state => isEmpty && hasFailedSelector(state));

  // The last order comes second, because it tells why an order has left the list.
  const load = async (options?: {silent: boolean}) => {
    await dispatch(order.getActiveOrders(options));
    await dispatch(order.getLastOrder());
  };
  usePolling(() => load({silent: true}));
  const {refreshed, onRefresh} = usePullToRefresh(load);

  return (
    <LoadingWrapper loading={isBusy} refreshed={refreshed}>
      {isEmpty ? (
        <OrdersEmptyState
          isError={isError}
          message={strings.NO_CURRENT_ORDER()}
          refreshing={isBusy}
          secondMessage={strings.NO_CURRENT_ORDER_DESCRIPTION()}
          onErrorAction={() => dispatch(order.getActiveOrders())}
          onRefresh={onRefresh}
        />
      ) : (
        <ActiveOrdersView canceledOrder={canceledOrder} orders={orders} refreshing={isBusy} onRefresh={onRefresh} />
      )}
    </LoadingWrapper>
  );
};

export default ActiveOrders;
