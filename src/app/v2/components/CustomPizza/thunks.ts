import {isCartIndex} from '@/store/cart/helpers';
import type {PizzaItem} from '@/store/nav/params';
import pizzaActions from '@/store/pizza/actions';
import type {ApiResponse, Thunk} from '@/store/types';

type Load = Thunk<Promise<ApiResponse>>;

/** A cart line's own id isn't its pizza's. */
export const getPizzaId = ({menuable}: PizzaItem = {}) => menuable?.productMenuableId ?? menuable?.id;

const isChangedLine = ({menuable, cartIndex}: PizzaItem) =>
  isCartIndex(cartIndex) && Boolean(menuable?.ingredients ?? menuable?.halves);

/** Starts on the cart's line if that has changes. Otherwise a whole pizza starts on its recipe, the rest on nothing. */
export const loadPizza =
  (pizzaItem: PizzaItem = {}, {isHalfAndHalf = false} = {}): Load =>
  dispatch => {
    const edited = {...pizzaItem.menuable, id: getPizzaId(pizzaItem)};
    if (isChangedLine(pizzaItem)) return dispatch(pizzaActions.setCartPizzaValues(edited));
    if (pizzaItem.menuable && !isHalfAndHalf) return dispatch(pizzaActions.setDefaultEditPizzaValues(edited));
    return dispatch(pizzaActions.setDefaultCustomPizzaValues(isHalfAndHalf));
  };

export const submitPizza =
  (cartIndex?: number): Thunk =>
  dispatch => {
    dispatch(pizzaActions.leaveOutMissing());
    void dispatch(
      isCartIndex(cartIndex) ? pizzaActions.replacePizzaFromCart(cartIndex) : pizzaActions.addPizzaToCart(),
    );
  };
