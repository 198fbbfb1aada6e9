import {COMPOSITION_ID} from '@/store/pizza/constants';
import type {Ingredient} from '@/store/pizza/types';
import type {Thunk} from '@/store/types';

/** A category's selection after a tile's change. A selected ingredient is removed by a record without a side. */
export const changeSelection = (selection: Ingredient[], record: Ingredient, wasSelected: boolean): Ingredient[] => {
  const others = selection.filter(({id}) => id !== record.id);
  if (!wasSelected) return [record, ...others];
  if (!record.side) return others;
  // A half-and-half may have it on both halves. Replacing each entry would order it twice.
  const place = selection.findIndex(({id}) => id === record.id);
  return [...others.slice(0, place), record, ...others.slice(place)];
};

export const changeTopping =
  (category: string, record: Ingredient, wasSelected: boolean): Thunk =>
  (dispatch, getState, {pizza}) => {
    const current = getState().pizza.compositions[COMPOSITION_ID]?.ingredients[category] ?? [];
    const selection = changeSelection(current, record, wasSelected);
    // Named, an added topping can take a free extra, and its tile then shows no price.
    const touched = wasSelected ? undefined : record;
    dispatch(pizza.changeIngredients({}, COMPOSITION_ID, {category, selection, touched}));
  };

/** Chooses the sauce, its amount or the cheese. */
export const chooseOption =
  (category: string, item: Ingredient): Thunk =>
  (dispatch, _getState, {pizza}) =>
    dispatch(pizza.changeIngredients({}, COMPOSITION_ID, {category, selection: [{side: 'all', quantity: 1, ...item}]}));
