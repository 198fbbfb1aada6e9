import {actionsOf} from '../actionsOf';
import type {PlainAction, RootState, Thunk, KeyedType} from '../types';

import {actions} from './actionTypes';
import {COMPOSITION_ID} from './constants';
import type {Composition} from './types';

export const {fetching, set, update} = actionsOf<RootState['pizza']>();

/** Lays the changes over the composition at `index`. */
export const changeComposition = (
  type: KeyedType<'compositions'>,
  index: number,
  changes: Partial<Composition>,
): PlainAction & {index: number} => ({...update(type, changes), index});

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

const resetValues = (): PlainAction => update(actions.RESET_VALUES);

export default {
  setStepsHalves,
  resetValues,
};
