import {createSliceReducer, withRequests} from '../slice';

import {actions} from './actionTypes';
import {defaultPizzaComposition} from './constants';
import type {CartPizza, Composition, Ingredient, PizzaVariants} from './types';

interface PizzaValues {
  /** Key 0 holds the pizza being built from the menu; an offer group's id holds the pizza of that step. */
  compositions: Record<number, Composition>;
  /** The back end's price of the pizza being built. */
  price: number;
  /** The catalogue of the selected store. */
  ingredients: Ingredient[];
  request: CartPizza[];
  pizzaVariants: PizzaVariants;
}

const values: PizzaValues = {
  compositions: {},
  price: 0,
  ingredients: [],
  request: [],
  pizzaVariants: {
    translations: {sizes: {}, crusts: {}},
    ingredientPrices: {normal: {}, premium: {}},
    sizesKeys: [],
    crustsKeys: [],
  },
};

const initialState = withRequests(values);

interface CompositionAction {
  payload: Partial<Composition>;
  index?: number;
  initial?: boolean;
}

type State = typeof initialState;

const mergeComposition = ({compositions}: State, action: object): Partial<State> => {
  const {payload, index = 0, initial = false} = action as CompositionAction;
  // A size or an ingredient can be changed before the pizza has loaded: the entry then holds only the change.
  const start = initial ? defaultPizzaComposition : (compositions[index] as Composition);
  return {compositions: {...compositions, [index]: {...start, ...payload}}};
};

export default createSliceReducer(initialState, actions, {
  handlers: {
    [actions.SET_COMPOSITION_VALUES]: mergeComposition,
    // The price of the pizza before may not show for the new one.
    [actions.OPEN_PIZZA]: () => ({price: 0, priceError: null}),
    [actions.CHANGE_SIZE]: mergeComposition,
    [actions.CHANGE_CRUST]: mergeComposition,
    [actions.CHANGE_INGREDIENTS]: mergeComposition,
    [actions.RESET_VALUES]: (_state, {target}) => ({
      [target]: initialState[target as keyof PizzaValues],
      [`${target}Error`]: null,
    }),
  },
});
