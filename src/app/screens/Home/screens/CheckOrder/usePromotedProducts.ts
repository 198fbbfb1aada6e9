import {useEffect} from 'react';
import {shallowEqual} from 'react-redux';

import {useDispatch} from '@/app/useDispatch';
import {useSelector} from '@/app/useSelector';
import cart from '@/store/cart/actions';
import {getItems} from '@/store/cart/selectors';
import type {PromotedProduct} from '@/store/cart/types';
import settings from '@/store/settings/actions';

import {filteredPromotedProducts, hasLimitAverageTicket, hasMaxPromotedProductsInCart} from './promotedProducts';

/** Fetches the promoted products once and returns those still to offer. A big enough cart turns cross-selling off. */
export const usePromotedProducts = (): PromotedProduct[] => {
  const dispatch = useDispatch();
  const isBigEnough = useSelector(
    state => hasMaxPromotedProductsInCart(getItems(state)) || hasLimitAverageTicket(state.cart.prices.subtotal),
  );

  useEffect(() => {
    void dispatch(cart.getPromotedProducts());
  }, [dispatch]);

  useEffect(() => {
    dispatch(isBigEnough ? settings.hideCrossSelling() : settings.showCrossSelling());
  }, [dispatch, isBigEnough]);

  return useSelector(state => filteredPromotedProducts(getItems(state), state.cart.promotedProducts), shallowEqual);
};
