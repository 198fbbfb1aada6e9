import {useState} from 'react';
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

import {ChileActiveOrdersView} from './ChileActiveOrdersView';

/** Follows the orders in progress, one page each. */
const ChileActiveOrders = () => {
  const dispatch = useDispatch();
  const orders = useSelector(shownOrdersSelector, shallowEqual);
  const isBusy = useSelector(isBusySelector);
  const isEmpty = orders.length === 0;
  const isError = useSelector(state => isEmpty && hasFailedSelector(state));

  const [activeIndex, setActiveIndex] = useState(0);
  const lastIndex = Math.max(orders.length - 1, 0);
  if (activeIndex > lastIndex) setActiveIndex(lastIndex);

  const load = () => dispatch(order.getActiveOrders());
  usePolling(() => dispatch(order.getActiveOrders({silent: true})));
  const {refreshed, onRefresh} = usePullToRefresh(load);

  return (
    <LoadingWrapper loading={isBusy} refreshed={refreshed}>
      {isEmpty ? (
        <OrdersEmptyState
          isError={isError}
          message={strings.NO_CURRENT_ORDER()}
          refreshing={isBusy}
          secondMessage={strings.NO_CURRENT_ORDER_DESCRIPTION()}
          onErrorAction={load}
          onRefresh={onRefresh}
        />
      ) : (
        <ChileActiveOrdersView activeIndex={activeIndex} orders={orders} onTabPress={setActiveIndex} />
      )}
    </LoadingWrapper>
  );
};

export default ChileActiveOrders;
