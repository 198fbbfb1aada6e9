import {useState} from 'react';
import {shallowEqual} from 'react-redux';

import {useDispatch} from '@/app/useDispatch';
import {useSelector} from '@/app/useSelector';
import order from '@/store/order/actions';

import {ActiveOrdersFrame} from '../../components/ActiveOrdersFrame';
import {shownOrdersSelector} from '../../selectors';

import {ChileActiveOrdersView} from './ChileActiveOrdersView';

/** Follows the orders in progress, one page each. */
const ChileActiveOrders = () => {
  const dispatch = useDispatch();
  const orders = useSelector(shownOrdersSelector, shallowEqual);

  const [activeIndex, setActiveIndex] = useState(0);
  const lastIndex = Math.max(orders.length - 1, 0);
  if (activeIndex > lastIndex) setActiveIndex(lastIndex);

  return (
    <ActiveOrdersFrame isEmpty={orders.length === 0} load={options => dispatch(order.getActiveOrders(options))}>
      {() => <ChileActiveOrdersView activeIndex={activeIndex} orders={orders} onTabPress={setActiveIndex} />}
    </ActiveOrdersFrame>
  );
};

export default ChileActiveOrders;
