import {useCallback, useMemo} from 'react';

import {useDispatch} from '@/app/useDispatch';
import {useSelector} from '@/app/useSelector';
import cartActions from '@/store/cart/actions';
import {getItems} from '@/store/cart/selectors';
import type {CartItem} from '@/store/cart/types';
import type {Thunk} from '@/store/types';

import {cartItemKeyExtractor} from './key';

/** Two pizzas of one size and crust would otherwise swap rows when the first is deleted. */
const getKeyWithIngredients = (line: CartItem) => {
  const changes = [line, line.halves?.left, line.halves?.right].flatMap(part => part?.ingredients ?? []);
  return [cartItemKeyExtractor(line), ...changes.map(({id}) => id)].join();
};

/** Modifying a line can make it equal to another, and rows need keys of their own. */
const getUniqueKeys = (lines: readonly CartItem[]) =>
  lines.map(getKeyWithIngredients).map((key, index, keys) => {
    const earlier = keys.slice(0, index).filter(other => other === key).length;
    return `${key}#${earlier}`;
  });

/** Another edit may have started while the row was collapsing; the cart would drop this one. */
const deleteLine =
  (line: CartItem): Thunk<Promise<boolean>> =>
  (dispatch, getState) => {
    const cartIndex = line.cartIndex ?? getItems(getState()).indexOf(line);
    return dispatch(cartActions.queueEdit(cartActions.removeAllCartItem({...line, cartIndex})));
  };

/** The props with which a `SwipeToDeleteList` shows lines of the cart. */
export const useLineList = <Line extends CartItem>(lines: readonly Line[]) => {
  const dispatch = useDispatch();
  const keys = useMemo(() => getUniqueKeys(lines), [lines]);
  return {
    data: lines,
    disabled: useSelector(({cart}) => cart.pricesLoading),
    keyExtractor: useCallback((_line: Line, index: number) => keys[index] ?? '', [keys]),
    onDeleteItem: useCallback((line: Line) => dispatch(deleteLine(line)), [dispatch]),
  };
};
