import type {CartItem} from '../cart/types';
import type {RootState, Thunk} from '../types';

import {COMPOSITION_ID} from './constants';
import {describePizza, getOrderablePizza} from './orderable';

/** Resolves to whether the pizza was priced and is now in the cart. */
type HandOver = Thunk<Promise<boolean>>;

interface ReplaceOptions {
  /** What undoes the upsell that replaces the line. */
  upsellingVariantUndo?: CartItem['upsellingVariantUndo'];
  /** Runs in place of the return to the cart. */
  onReplaced?: () => void;
  /** By default the line keeps its own. */
  quantity?: number;
}

/** The pizza as it was priced, with its description. */
const getBuiltPizza = (state: RootState): CartItem | undefined => {
  const item = getOrderablePizza(state, COMPOSITION_ID);
  return item && {...item, variantName: describePizza(state.pizza.compositions[COMPOSITION_ID])};
};

const addPizzaToCart =
  (): HandOver =>
  async (dispatch, getState, {cart}) => {
    const state = getState();
    const pizza = getBuiltPizza(state);
    if (!pizza) return false;
    return dispatch(cart.addCartItem(pizza, {injections: {withPostSuccess: () => dispatch(cart.leaveProduct(state))}}));
  };

const addPizzaToCartWithQuantity =
  (quantity?: number): HandOver =>
  async (dispatch, getState, {cart}) => {
    const pizza = getBuiltPizza(getState());
    if (!pizza) return false;
    return dispatch(cart.addItemToCart({...pizza, quantity: quantity || 1}));
  };

/** Puts the pizza being built in place of the cart's line at `cartIndex`. */
const replacePizzaFromCart =
  (cartIndex: number, {upsellingVariantUndo, onReplaced, quantity}: ReplaceOptions = {}): HandOver =>
  async (dispatch, getState, {cart}) => {
    const state = getState();
    const pizza = getBuiltPizza(state);
    if (!pizza) return false;

    const withPostSuccess = () => dispatch(cart.returnToCart(state, {onReplaced}));
    return dispatch(
      cart.replaceCartItem(
        {...pizza, quantity: quantity || undefined, upsellingVariantUndo},
        {injections: {withPostSuccess}, typeProduct: upsellingVariantUndo ? 'upselling' : undefined},
        cartIndex,
      ),
    );
  };

export default {addPizzaToCart, addPizzaToCartWithQuantity, replacePizzaFromCart};
