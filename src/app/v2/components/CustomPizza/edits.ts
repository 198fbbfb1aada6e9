import pizzaActions from '@/store/pizza/actions';
import {COMPOSITION_ID} from '@/store/pizza/constants';
import {findById} from '@/store/pizza/ingredients';
import type {Ingredient, Recipe} from '@/store/pizza/types';
import type {Thunk} from '@/store/types';

export const isInRecipeOfHalf = ({left, right}: Recipe = {}, id: number) =>
  Boolean(findById(left, id) ?? findById(right, id));

interface Change {
  /** Without a side, it removes a selected ingredient. */
  record: Ingredient;
  wasSelected: boolean;
  recipes?: Recipe;
}

/** A category's selection after a tile's change. */
export const changeSelection = (selection: Ingredient[], {record, wasSelected, recipes}: Change): Ingredient[] => {
  const others = selection.filter(({id}) => id !== record.id);
  if (!record.side) return others;

  // Store one entry per half. A whole-pizza entry would drop the half's own portion and charge it again as an extra.
  const isSplit = record.side === 'all' && isInRecipeOfHalf(recipes, record.id);
  const entries = isSplit ? (['left', 'right'] as const).map(side => ({...record, side})) : [record];
  // A half-and-half may have it on both halves. Replacing each entry would order it twice.
  const place = wasSelected ? selection.findIndex(({id}) => id === record.id) : 0;
  return [...others.slice(0, place), ...entries, ...others.slice(place)];
};

/** A category's selection by ingredient. What is on both halves is on the whole pizza. */
export const hashSelectedIngredients = (selection: Ingredient[] = []) => {
  const byId: Partial<Record<number, Ingredient>> = {};
  for (const entry of selection) {
    const other = byId[entry.id];
    byId[entry.id] = other && other.side !== entry.side ? {...entry, side: 'all'} : entry;
  }
  return byId;
};

export const changeTopping =
  (category: string, record: Ingredient, wasSelected: boolean): Thunk =>
  (dispatch, getState) => {
    const {ingredients, defaultIngredients: recipes} = getState().pizza.compositions[COMPOSITION_ID] ?? {};
    const selection = changeSelection(ingredients?.[category] ?? [], {record, wasSelected, recipes});
    // Only a topping reported as `touched` can take a free extra, which removes the price from its tile.
    const touched = wasSelected ? undefined : record;
    dispatch(pizzaActions.changeIngredients({}, COMPOSITION_ID, {category, selection, touched}));
  };

/** Chooses the sauce, its amount or the cheese. */
export const chooseOption = (category: string, item: Ingredient): Thunk =>
  pizzaActions.changeIngredients({}, COMPOSITION_ID, {category, selection: [{side: 'all', quantity: 1, ...item}]});
