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

  const ids = orders.map(({id}) => id);
  const newestId = Math.max(...ids);
  // The newest order shows, until the customer presses another one's tab. Whoever then orders again sees the new order.
  const [pressed, setPressed] = useState({id: 0, newestId: 0});
  const isPressedShown = ids.includes(pressed.id) && newestId <= pressed.newestId;

  return (
    <ActiveOrdersFrame isEmpty={orders.length === 0} load={options => dispatch(order.getActiveOrders(options))}>
      {() => (
        <ChileActiveOrdersView
          activeIndex={ids.indexOf(isPressedShown ? pressed.id : newestId)}
          orders={orders}
          onTabPress={index => setPressed({id: ids[index]!, newestId})}
        />
      )}
    </ActiveOrdersFrame>
  );
};

export default ChileActiveOrders;
