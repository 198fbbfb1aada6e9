import {memo} from 'react';

import {requireAddress} from '@/app/screens/Home/screens/Menu/openers';
import {getDefaultVariantWithPrice} from '@/app/screens/Home/screens/Menu/products';
import {useDispatch} from '@/app/useDispatch';
import {useSelector} from '@/app/useSelector';
import {useWaiting} from '@/app/useWaiting';
import {passAlcoholGate} from '@/app/v3/components/AgeValidationModal/alcoholGate';
import cartActions from '@/store/cart/actions';
import {isPricingSelector} from '@/store/cart/selectors';
import type {PromotedProduct} from '@/store/cart/types';

import {quantitySelector} from '../ProductMenuItem/selectors';

import {CrossSellingItemCard} from './CrossSellingItemCard';

/** A product that is offered beside the cart. A press adds it at once. */
export const CrossSellingProduct = memo(function CrossSellingProduct({item}: {item: PromotedProduct}) {
  const dispatch = useDispatch();
  const isSelected = useSelector(state => quantitySelector(state, item) !== 0);
  const isPricing = useWaiting(isPricingSelector);

  const add = () => {
    if (dispatch(requireAddress(item)) && dispatch(passAlcoholGate(item.menuable)))
      void dispatch(cartActions.addItemToCart(item));
  };

  return (
    <CrossSellingItemCard
      buttonText={getDefaultVariantWithPrice(item)}
      crossSellingDiscount={item.discount}
      crossSellingItemName={item.crossSellingItem.product_name || item.crossSellingItem.name}
      disabled={isPricing}
      isSelected={isSelected}
      item={item.menuable}
      onPress={add}
    />
  );
});
