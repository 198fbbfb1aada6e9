import {describePizza} from '../pizza/orderable';
import {buildItemForCart} from '../pizza/toCartItem';
import type {PlainAction, Thunk, KeyedType} from '../types';

import {actions} from './actionTypes';
import {STEP} from './constants';
import {getSauces} from './helpers';
import {calculateOfferPrice, getStepPizza} from './pricing';
import type {Side, StepSelection} from './types';
import {set, update} from './values';

export interface ChosenProduct {
  /** The id of the step's entry. */
  id?: number;
  menuableId: number;
  side?: Side;
}

export const setStep = (
  type: KeyedType<'selectedOfferItems'>,
  currentStep: number,
  selection: StepSelection,
): PlainAction => {
  const step = {currentStep};
  return {...update(type, selection), ...step};
};

/** Chooses one of the step's products. One that comes with a sauce gets the menu's only sauce, if none is given. */
export const addCurrentStepItem =
  (step: number, {id, menuableId, side}: ChosenProduct, sauce?: Side): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    const {menu, offer} = getState();
    const products = offer.currentOffer.groups?.[step]?.productOfferGroups ?? [];
    const candidates = products.filter(product => product.menuableId === menuableId);
    const product = candidates.find(candidate => candidate.id === id) ?? candidates[0];
    if (!product) return;

    const sauces = getSauces(menu.menuList);
    const selection = buildItemForCart(product, side, sauce ?? (sauces.length === 1 ? sauces[0] : undefined));
    dispatch(setStep(actions.ADD_CURRENT_STEP_ITEM, step, selection));
    await dispatch(calculateOfferPrice());
  };

/** Chooses the pizza that has been built for the group. `onDone` runs at once, without waiting for the price. */
const addCurrentStepPizza =
  (step: number, offerGroupId: number, onDone?: () => void): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    const state = getState();
    const selection = getStepPizza(state, offerGroupId);
    // The offer may have been closed while its pizza was loading.
    if (!selection || state.offer.currentOffer.groups?.[step]?.id !== offerGroupId) return;

    const composition = state.pizza.compositions[offerGroupId];
    const summary = [composition?.name, describePizza(composition)].filter(Boolean).join(' ');
    dispatch(setStep(actions.ADD_CURRENT_STEP_PIZZA, step, {...selection, summary}));
    const pricing = dispatch(calculateOfferPrice());
    onDone?.();
    await pricing;
  };

const cleanCurrentStep =
  ({index}: {index: number}): Thunk<Promise<void>> =>
  (dispatch, getState) => {
    const {selectedOfferItems, declinedSteps} = getState().offer;
    const {[STEP + index]: _removed, ...kept} = selectedOfferItems;
    dispatch(set(actions.SET_DECLINED_STEPS, [...declinedSteps, index]));
    dispatch(set(actions.CLEAN_CURRENT_STEP, kept));
    return dispatch(calculateOfferPrice());
  };

export default {addCurrentStepItem, addCurrentStepPizza, cleanCurrentStep};
