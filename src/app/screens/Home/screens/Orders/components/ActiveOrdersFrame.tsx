import type {ReactNode} from 'react';

import {LoadingWrapper} from '@/app/components/LoadingWrapper';
import {useDispatch} from '@/app/useDispatch';
import {usePullToRefresh} from '@/app/usePullToRefresh';
import {useSelector} from '@/app/useSelector';
import order from '@/store/order/actions';

import {isBusySelector, problemSelector} from '../selectors';
import {strings} from '../texts';
import {usePolling} from '../usePolling';

import {OrdersEmptyState} from './OrdersEmptyState';

interface Props {
  isEmpty: boolean;
  /** Called for every poll, silently, and for every pull. */
  load: (options?: {silent: boolean}) => unknown;
  children: (refresh: {refreshing: boolean; onRefresh: () => void}) => ReactNode;
}

/** Keeps the active orders fresh, and shows the loader or the empty state in their place. */
export const ActiveOrdersFrame = ({isEmpty, load, children}: Props) => {
  const dispatch = useDispatch();
  const isBusy = useSelector(isBusySelector);
  const error = useSelector(state => isEmpty && problemSelector(state));
  const {refreshed, onRefresh} = usePullToRefresh(load);
  usePolling(() => load({silent: true}));

  return (
    <LoadingWrapper loading={isBusy} refreshed={refreshed}>
      {isEmpty ? (
        <OrdersEmptyState
          error={error}
          message={strings.NO_CURRENT_ORDER()}
          refreshing={isBusy}
          secondMessage={strings.NO_CURRENT_ORDER_DESCRIPTION()}
          onErrorAction={() => dispatch(order.getActiveOrders())}
          onRefresh={onRefresh}
        />
      ) : (
        children({refreshing: isBusy, onRefresh})
      )}
    </LoadingWrapper>
  );
};
