import {createSliceReducer, withRequests} from '../slice';

import {actions} from './actionTypes';
import {defaultPizzaComposition} from './constants';
import type {CartPizza, Composition, Ingredient, IngredientChange, PizzaVariants} from './types';

interface PizzaValues {
  /** Key 0 holds the pizza being built from the menu; an offer group's id holds the pizza of that step. */
  compositions: Record<number, Composition>;
  /** The back end's price of the pizza being built. */
  price: number;
  /** The catalogue of the selected store. */
  ingredients: Ingredient[];
  request: CartPizza[];
  /** An ingredient of the recipe that the store has run out of. */
  disabledIngredient: Partial<Ingredient>;
  /** The customer's replacement for it. */
  optionalIngredient: Partial<IngredientChange>;
  pizzaVariants: PizzaVariants;
}

const values: PizzaValues = {
  compositions: {},
  price: 0,
  ingredients: [],
  request: [],
  disabledIngredient: {},
  optionalIngredient: {},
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
    // Nothing of the pizza before may show for the new one.
    [actions.OPEN_PIZZA]: (_state, {payload}) => ({
      price: 0,
      priceError: null,
      optionalIngredient: payload,
    }),
    [actions.CHANGE_SIZE]: mergeComposition,
    [actions.CHANGE_CRUST]: mergeComposition,
    [actions.CHANGE_INGREDIENTS]: mergeComposition,
    [actions.RESET_VALUES]: (_state, {target}) => ({
      [target]: initialState[target as keyof PizzaValues],
      [`${target}Error`]: null,
    }),
  },
});
