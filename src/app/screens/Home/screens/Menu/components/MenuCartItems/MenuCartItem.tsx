import type {RowContentProps} from '@/app/components/SwipeToDeleteList';
import {INITIAL_STEP} from '@/app/screens/Home/screens/Menu/openers';
import {useDispatch} from '@/app/useDispatch';
import {useSelector} from '@/app/useSelector';
import cartActions from '@/store/cart/actions';
import type {IndexedCartItem} from '@/store/cart/helpers';
import {navigateToRoute} from '@/store/nav/helpers';

import {MenuCartItemView} from './MenuCartItemView';

interface Props extends RowContentProps<IndexedCartItem> {
  canModify: boolean;
}

export const MenuCartItem = ({item, canModify, disabled, showDeleteButton, hideDeleteButton}: Props) => {
  const dispatch = useDispatch();
  const isLoading = useSelector(({cart}) => cart.pricesLoading);
  const {cartIndex, offerId, name = '', groupProducts, quantity = 0} = item;

  const add = () => {
    dispatch(cartActions.addCartItem(item));
    hideDeleteButton();
  };

  const remove = () => {
    if (quantity <= 1) {
      showDeleteButton();
      return;
    }
    dispatch(cartActions.removeCartItem(item));
    hideDeleteButton();
  };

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
      isLoading={isLoading || disabled}
      item={item}
      modifyButtonHidden={!canModify || !groupProducts}
      onAddCartItem={add}
      onModifyCartItem={modify}
      onRemoveCartItem={remove}
    />
  );
};
