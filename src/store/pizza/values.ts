import {actionsOf} from '../actionsOf';
import type {PlainAction, RootState, Thunk} from '../types';

import {actions} from './actionTypes';
import {COMPOSITION_ID} from './constants';
import type {Composition, Ingredient, IngredientChange} from './types';

export const {fetching, set, update} = actionsOf<RootState['pizza']>();

/** Lays the changes over the composition at `index`. */
export const changeComposition = (
  type: string,
  index: number,
  changes: Partial<Composition>,
): PlainAction & {index: number} => ({...update(type, 'compositions', changes), index});

/** Replaces the pizza being built. What is left out takes its default. */
export const setCompositionValues = (values: Partial<Composition>): PlainAction & {initial: true} => ({
  ...changeComposition(actions.SET_COMPOSITION_VALUES, COMPOSITION_ID, values),
  initial: true,
});

const setStepsHalves =
  (currentStep: number): Thunk =>
  (dispatch, getState) => {
    dispatch(setCompositionValues({...getState().pizza.compositions[COMPOSITION_ID], currentStep}));
  };

const setDisabledIngredient = (ingredient: Partial<Ingredient>): PlainAction =>
  set(actions.SET_DISABLED_INGREDIENT, 'disabledIngredient', ingredient);

/** Records the replacement for a missing ingredient, or `{}` for none. An offer's pizzas each keep their own. */
export const setOptionalIngredients = (
  optionalIngredient: Partial<IngredientChange>,
  index = COMPOSITION_ID,
): PlainAction =>
  index === COMPOSITION_ID
    ? set(actions.SET_OPTIONAL_INGREDIENT, 'optionalIngredient', optionalIngredient)
    : changeComposition(actions.CHANGE_INGREDIENTS, index, {optionalIngredient});

const resetValues = (): PlainAction => update(actions.RESET_VALUES, 'compositions');
const resetValuesDisabledIngredient = (): PlainAction => update(actions.RESET_VALUES, 'disabledIngredient');
const resetValuesOptionalIngredient = (): PlainAction => update(actions.RESET_VALUES, 'optionalIngredient');

export default {
  setStepsHalves,
  setDisabledIngredient,
  setOptionalIngredients,
  resetValues,
  resetValuesDisabledIngredient,
  resetValuesOptionalIngredient,
};
