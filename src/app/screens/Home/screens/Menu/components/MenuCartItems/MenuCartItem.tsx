import type {RowContentProps} from '@/app/components/SwipeToDeleteList';
import {useLineAmount} from '@/app/screens/Home/components/CartItem/useLineAmount';
import {INITIAL_STEP} from '@/app/screens/Home/screens/Menu/openers';
import {useDispatch} from '@/app/useDispatch';
import type {IndexedCartItem} from '@/store/cart/helpers';
import {navigateToRoute} from '@/store/nav/helpers';

import {MenuCartItemView} from './MenuCartItemView';

export const MenuCartItem = ({item, disabled, ...controls}: RowContentProps<IndexedCartItem>) => {
  const dispatch = useDispatch();
  const {add, remove, isWaiting} = useLineAmount(item, controls);
  const {cartIndex, offerId, name = '', groupProducts} = item;

  const modify = () => {
    if (offerId === undefined) return;
    navigateToRoute(dispatch, 'OrderBuilder', {
      cartIndex,
      currentStep: INITIAL_STEP,
      offerId,
      title: name,
      isModify: true,
      groupProducts,
      replaceOfferFromCartCallback: () => navigateToRoute(dispatch, 'Menu'),
    });
  };

  return (
    <MenuCartItemView
      isLoading={isWaiting || disabled}
      item={item}
      modifyButtonHidden={!groupProducts}
      onAddCartItem={add}
      onModifyCartItem={modify}
      onRemoveCartItem={remove}
    />
  );
};
