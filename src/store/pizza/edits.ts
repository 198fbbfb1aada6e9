import {usesOrderBuilder} from '../offer/mode';
import type {Thunk} from '../types';

import {actions} from './actionTypes';
import {COMPOSITION_ID, ingredientCategories} from './constants';
import {isPaidExtra, updateIngredientQuantities} from './ingredients';
import {addAnswers, getOmissions} from './missingIngredients';
import {getPizzaPrice} from './pricing';
import type {Composition, Ingredient, MissingAnswer, PizzaOption, PizzaSide} from './types';
import {changeComposition} from './values';
import {getAvailableVariantsFromComposition, getPizzaVariantsWithDelta} from './variants';

export interface PizzaEditOptions {
  /** False stores the edit without asking for a price. */
  priceCalculationEnabled?: boolean;
  /** The composition is the pizza of the offer's step `currentStep`. */
  isOffer?: boolean;
  currentStep?: number;
  /** Makes the changed pizza the step's choice, and runs once it is. */
  offerOnPostSuccess?: () => void;
}

export interface IngredientEdit {
  side?: PizzaSide;
  category: string;
  /** The category's new selection, on all sides. */
  selection: Ingredient[];
  /** The ingredient that was pressed; none when only a quantity changed. */
  touched?: Ingredient;
}

const reprice =
  (options: PizzaEditOptions, index: number): Thunk =>
  (dispatch, getState, {offer}) => {
    const {priceCalculationEnabled = true, isOffer, currentStep = 0, offerOnPostSuccess} = options;
    if (!priceCalculationEnabled) return;
    if (!isOffer) void dispatch(getPizzaPrice(index));
    else if (!offerOnPostSuccess && usesOrderBuilder(getState()))
      void dispatch(offer.calculateCurrentProductPrice(index));
    else void dispatch(offer.addCurrentStepPizza(currentStep, index, offerOnPostSuccess));
  };

/** The new size comes with its cheapest crust. */
const changeSize =
  (options: PizzaEditOptions, index = COMPOSITION_ID, size: PizzaOption[]): Thunk =>
  (dispatch, getState) => {
    const {compositions, pizzaVariants} = getState().pizza;
    const composition = compositions[index];
    if (!composition) return;

    const {crusts} = getPizzaVariantsWithDelta({
      ...getAvailableVariantsFromComposition(composition),
      variants: composition.variants,
      selectedSizes: size,
      sizesKeys: pizzaVariants.sizesKeys,
      crustsKeys: pizzaVariants.crustsKeys,
    });
    dispatch(changeComposition(actions.CHANGE_SIZE, index, {size, crust: crusts.items.slice(0, 1)}));
    dispatch(reprice(options, index));
  };

const changeCrust =
  (options: PizzaEditOptions, index = COMPOSITION_ID, crust: PizzaOption[]): Thunk =>
  (dispatch, getState) => {
    if (!getState().pizza.compositions[index]) return;
    dispatch(changeComposition(actions.CHANGE_CRUST, index, {crust}));
    dispatch(reprice(options, index));
  };

/** The extras that can be free, in the order in which they were added. A recipe's own ingredient is none of them. */
const getPaidExtras = (composition: Composition, {side = 'all', category, selection, touched}: IngredientEdit) => {
  const isSelected = (extra: Ingredient) => selection.some(({id, side: on}) => id === extra.id && on === extra.side);
  const isTouched = ({id, side: on}: Ingredient) => id === touched?.id && on === side;
  const kept = (composition.selectedIngredients ?? []).filter(
    extra => extra.category !== category || isSelected(extra),
  );

  const isInRecipe = composition.defaultIngredients[side]?.some(isTouched);
  const isPaid = isPaidExtra(touched) && category !== ingredientCategories.PREMIUM;
  const added = isPaid && !isInRecipe && !kept.some(isTouched) && selection.find(isTouched);
  if (added) return [...kept, {...added, category}];

  // An extra that has just been doubled goes last, so that its second portion takes no other extra's free one.
  const updated = updateIngredientQuantities(kept, selection);
  const doubled = updated.filter(({quantity = 1}, index) => quantity > (kept[index]?.quantity ?? 1));
  return [...updated.filter(extra => !doubled.includes(extra)), ...doubled];
};

const changeIngredients =
  (options: PizzaEditOptions, index = COMPOSITION_ID, edit: IngredientEdit): Thunk =>
  (dispatch, getState) => {
    const composition = getState().pizza.compositions[index];
    if (!composition) return;

    const ingredients = {...composition.ingredients, [edit.category]: edit.selection};
    const selectedIngredients = getPaidExtras(composition, edit);
    dispatch(changeComposition(actions.CHANGE_INGREDIENTS, index, {ingredients, selectedIngredients}));
    dispatch(reprice({...options, offerOnPostSuccess: undefined}, index));
  };

/** Records the answers about missing ingredients. */
const setOptionalIngredients =
  (answers: MissingAnswer[], index = COMPOSITION_ID): Thunk =>
  (dispatch, getState) => {
    const optionalIngredients = addAnswers(getState().pizza.compositions[index]?.optionalIngredients, answers);
    dispatch(changeComposition(actions.CHANGE_INGREDIENTS, index, {optionalIngredients}));
  };

/** For the builders that only tell what the pizza goes without. */
const leaveOutMissing =
  (index = COMPOSITION_ID): Thunk =>
  (dispatch, getState) => {
    const omissions = getOmissions(getState().pizza.compositions[index] ?? {});
    if (omissions.length) dispatch(setOptionalIngredients(omissions, index));
  };

export default {changeSize, changeCrust, changeIngredients, setOptionalIngredients, leaveOutMissing};
