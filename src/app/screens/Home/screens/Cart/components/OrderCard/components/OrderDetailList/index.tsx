import {type ReactElement, useCallback, useMemo} from 'react';
import {StyleSheet} from 'react-native';

import {Separator} from '@/app/components/Separator';
import {SwipeToDeleteList} from '@/app/components/SwipeToDeleteList';
import {CartItemRow} from '@/app/screens/Home/components/CartItem';
import {cartItemKeyExtractor} from '@/app/screens/Home/components/CartItem/key';
import {useDispatch} from '@/app/useDispatch';
import {useSelector} from '@/app/useSelector';
import cartActions from '@/store/cart/actions';
import {getItems} from '@/store/cart/selectors';
import type {CartItem} from '@/store/cart/types';
import type {Thunk} from '@/store/types';

import {EmptyCart} from './components/EmptyCart';

interface Props {
  cart: CartItem[];
  withoutAmountButtons?: boolean;
  ListFooterComponent?: ReactElement;
}

const RowSeparator = () => <Separator style={styles.separator} />;

/** Two lines can share a key, such as a promoted product and the same one from the menu. */
const getUniqueKeys = (lines: CartItem[]) =>
  lines.map(cartItemKeyExtractor).map((key, index, keys) => {
    const earlier = keys.slice(0, index).filter(other => other === key).length;
    return `${key}#${earlier}`;
  });

/** Another edit may have started while the row was collapsing; the cart would drop this one. */
const deleteLine =
  (line: CartItem): Thunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const cartIndex = getItems(getState()).indexOf(line);
    await dispatch(cartActions.waitForEdits());
    return dispatch(cartActions.removeAllCartItem({...line, cartIndex}));
  };

export const OrderDetailList = ({cart, withoutAmountButtons, ListFooterComponent}: Props) => {
  const dispatch = useDispatch();
  const pricesLoading = useSelector(state => state.cart.pricesLoading);
  const currentSelectedPromo = useSelector(({offer}) => offer.selectedPromo);
  const keys = useMemo(() => getUniqueKeys(cart), [cart]);
  const onDeleteItem = useCallback((line: CartItem) => dispatch(deleteLine(line)), [dispatch]);

  return (
    <SwipeToDeleteList
      ItemSeparatorComponent={RowSeparator}
      ListEmptyComponent={EmptyCart}
      ListFooterComponent={ListFooterComponent}
      contentContainerStyle={styles.content}
      currentSelectedPromo={currentSelectedPromo}
      data={cart}
      disabled={pricesLoading}
      keyExtractor={(_line, index) => keys[index] ?? ''}
      isCartDetail
      showUpselling
      renderItem={CartItemRow}
      shouldAnimate={false}
      withoutAmountButtons={withoutAmountButtons}
      onDeleteItem={onDeleteItem}
    />
  );
};

const styles = StyleSheet.create({
  content: {flexGrow: 1},
  separator: {marginHorizontal: 10},
});
