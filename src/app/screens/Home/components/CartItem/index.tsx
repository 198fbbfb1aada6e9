import {memo} from 'react';
import type {DimensionValue} from 'react-native';

import type {RowContentProps} from '@/app/components/SwipeToDeleteList';
import {useDispatch} from '@/app/useDispatch';
import {useSelector} from '@/app/useSelector';
import type {CartItem as Line} from '@/store/cart/types';
import {getBasePizzaById} from '@/store/pizza/lookups';
import type {RootState} from '@/store/types';
import {productTypes} from '@/utils/products';

import {CartItemView} from './CartItemView';
import {AnimatedCartItemPrice} from './components/AnimatedCartItemPrice';
import {CartItemButtons} from './components/CartItemButtons';
import {CartItemUpselling} from './components/CartItemUpselling';
import {getUpsell} from './components/CartItemUpselling/upselling';
import {MissingNote} from './components/MissingNote';
import {ModifyLink} from './components/ModifyLink';
import {modifyCartItem} from './modify';
import type {DeleteButtonControls} from './useLineAmount';

export interface CartItemOptions {
  /** In the cart review: the line can be modified, and its price is dark. */
  isCartDetail?: boolean;
  showUpselling?: boolean;
  withoutAmountButtons?: boolean;
  width?: DimensionValue;
}

interface Props extends CartItemOptions, DeleteButtonControls {
  cartItem: Line;
  /** The line's position in the cart, unless it has a `cartIndex`. */
  index: number;
  isPromoFromPromoSelling?: boolean;
  /** The row is being deleted. */
  disabled?: boolean;
}

const isModifiable = ({menuableType, offerType, isGiftCard, productMenuableId}: Line, {menu}: RootState) =>
  menuableType === productTypes.PIZZA_VARIANT
    ? !getBasePizzaById(menu.menuList, productMenuableId)?.ingredientsDisabled
    : !!(offerType || isGiftCard);

/** One priced line of the cart. What changes while the cart is being priced is read by its small children. */
export const CartItem = memo((props: Props) => {
  const {cartItem, isCartDetail, disabled, showDeleteButton, hideDeleteButton} = props;
  const dispatch = useDispatch();
  // The builders only make lines that are paid with money.
  const canRebuild = !cartItem.withLoyalty;
  const hasUpsell = canRebuild && props.showUpselling && getUpsell(cartItem);
  const canModify = useSelector(state => canRebuild && !!isCartDetail && isModifiable(cartItem, state));
  const cartIndex = cartItem.cartIndex ?? props.index;

  return (
    <CartItemView
      amountButtons={
        !props.withoutAmountButtons && (
          <CartItemButtons
            cartItem={{...cartItem, cartIndex}}
            disabled={disabled || props.isPromoFromPromoSelling}
            hideDeleteButton={hideDeleteButton}
            showDeleteButton={showDeleteButton}
          />
        )
      }
      cartItem={cartItem}
      modifyLink={
        canModify && <ModifyLink disabled={disabled} onPress={() => dispatch(modifyCartItem(cartItem, cartIndex))} />
      }
      note={isCartDetail && <MissingNote cartItem={cartItem} />}
      price={<AnimatedCartItemPrice cartItem={cartItem} isCartDetail={isCartDetail} />}
      upselling={hasUpsell && <CartItemUpselling cartItem={cartItem} index={cartIndex} />}
      width={props.width}
    />
  );
});
CartItem.displayName = 'CartItem';

/** The `renderItem` of a `SwipeToDeleteList` of cart lines. */
export const CartItemRow = ({item, ...props}: RowContentProps<Line> & CartItemOptions) => (
  <CartItem {...props} cartItem={item} />
);
