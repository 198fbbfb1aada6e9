import {useEffect, useState} from 'react';
import {shallowEqual} from 'react-redux';

import {LoadingWrapper} from '@/app/components/LoadingWrapper';
import {useScreenNavigation} from '@/app/navigation/screenNavigation';
import {handleRepeatOrder} from '@/app/screens/Home/screens/Menu/repeatOrder';
import {useBeforePaintEffect} from '@/app/useBeforePaintEffect';
import {useDispatch} from '@/app/useDispatch';
import {usePullToRefresh} from '@/app/usePullToRefresh';
import {useSelector} from '@/app/useSelector';
import {useStableCallback} from '@/app/useStableCallback';
import order from '@/store/order/actions';
import type {OrderItem} from '@/store/order/types';

import {OrdersEmptyState} from '../../components/OrdersEmptyState';
import {historySelector} from '../../selectors';
import {strings} from '../../texts';

import {PastOrdersView} from './PastOrdersView';

/** The order history, loaded page by page. */
const PastOrders = () => {
  const dispatch = useDispatch();
  const navigation = useScreenNavigation();
  const orders = useSelector(historySelector, shallowEqual);
  const isLoading = useSelector(state => state.order.pastOrdersLoading);
  const error = useSelector(state => state.order.pastOrdersError);
  const [isPaging, setPaging] = useState(false);
  const {refreshed, onRefresh} = usePullToRefresh(() => dispatch(order.getPastOrders()));
  const onRepeatOrder = useStableCallback((lines: OrderItem[]) => dispatch(handleRepeatOrder(lines, false)));

  useBeforePaintEffect(() => {
    void dispatch(order.getPastOrders());
  }, [dispatch]);

  // The screen stays mounted behind the other tabs, where an order may have been delivered meanwhile.
  useEffect(() => navigation.addListener('focus', () => dispatch(order.updatePastOrders())), [navigation, dispatch]);

  const loadNextPage = async () => {
    if (isLoading) return;
    setPaging(true);
    await dispatch(order.getPastOrders(false));
    setPaging(false);
  };

  // The loader would unmount the list, and the customer would lose their place with every further page.
  const isReloading = isLoading && !isPaging;
  const refreshing = isReloading && !error;

  return (
    <LoadingWrapper loading={isReloading} refreshed={refreshed}>
      {orders.length === 0 ? (
        <OrdersEmptyState
          error={error}
          message={strings.NO_PAST_ORDERS()}
          refreshing={refreshing}
          onErrorAction={onRefresh}
          onRefresh={onRefresh}
        />
      ) : (
        <PastOrdersView
          isPaging={isLoading && isPaging}
          orders={orders}
          refreshing={refreshing}
          onEndReached={loadNextPage}
          onRefresh={onRefresh}
          onRepeatOrder={onRepeatOrder}
        />
      )}
    </LoadingWrapper>
  );
};

export default PastOrders;
