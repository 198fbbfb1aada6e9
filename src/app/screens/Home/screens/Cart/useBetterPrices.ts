import {useEffect} from 'react';

import {useIsFocused} from '@/app/navigation/screenNavigation';
import {useDispatch} from '@/app/useDispatch';
import cart from '@/store/cart/actions';
import {shouldShowDynamicPrices} from '@/store/settings/flags';

/** Looks for a better price each time the screen gains focus. A flag that arrives later doesn't interrupt the customer. */
export const useBetterPrices = () => {
  const dispatch = useDispatch();
  const isFocused = useIsFocused();

  useEffect(() => {
    if (isFocused && shouldShowDynamicPrices()) void dispatch(cart.getCartPricesOptimization());
  }, [dispatch, isFocused]);
};
