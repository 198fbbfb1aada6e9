import {INGREDIENT_ACTIONS, ingredientCategories, PIZZA_OPTIONS} from './constants';
import type {Ingredient, IngredientChange, IngredientsByCategory, PizzaSide} from './types';

type Entries = readonly Ingredient[] | null;

export const isHalfPizza = (side?: string): side is 'left' | 'right' => side === 'left' || side === 'right';

/** Whether the category allows a single choice. */
export const isPizzaOption = (category = ''): boolean => Boolean(PIZZA_OPTIONS[category]);

export const isPaidExtra = (ingredient?: Partial<Ingredient>): boolean =>
  Boolean(ingredient?.priceModifier && !ingredient.base);

export const isRemoval = ({action}: {action?: string}): boolean => action === INGREDIENT_ACTIONS.REMOVE;

/** The free replacement of an ingredient that has run out. The flag is camel-cased on a line that has been priced. */
export const isReplacement = (change: Pick<IngredientChange, 'id' | 'free_ingredient' | 'freeIngredient'>): boolean =>
  Boolean(change.free_ingredient || change.freeIngredient);

export const findById = <Entry extends {id: number}>(entries: readonly Entry[] | null | undefined, id: number) =>
  entries?.find(entry => entry.id === id);

export const addSideToIngredients = <Entry extends object>(
  entries: readonly Entry[] | null | undefined,
  side: PizzaSide,
): (Entry & {side: PizzaSide})[] => (entries ?? []).map(entry => ({...entry, side}));

interface Grouping {
  halves?: Partial<Record<'left' | 'right', {ingredients?: Entries}>> | null;
  /** Supplies the category of an entry that has none. */
  catalogue?: Entries;
  /** The selection that the entries are appended to. */
  initial?: IngredientsByCategory;
}

/** Groups a pizza's ingredients and those of its halves. One without a known category can't be shown, and is dropped. */
export const getIngredientsByCategory = (
  whole?: Entries,
  {halves, catalogue, initial}: Grouping = {},
): IngredientsByCategory => {
  const on = (side: PizzaSide, entries?: Entries) =>
    (entries ?? []).map(entry => ({...entry, quantity: entry.quantity ?? 1, side: entry.side ?? side}));
  const entries = [
    ...on('all', whole),
    ...on('left', halves?.left?.ingredients),
    ...on('right', halves?.right?.ingredients),
  ];

  const groups = {...initial};
  for (const entry of entries) {
    const category = entry.category ?? findById(catalogue, entry.id)?.category;
    if (category) groups[category] = [...(groups[category] ?? []), {...entry, category}];
  }
  return groups;
};

/** The selection as one list, without what belongs to the base. */
export const getIngredientsWithoutCategory = (selection?: IngredientsByCategory | null): Ingredient[] =>
  Object.values(selection ?? {})
    .flat()
    .filter(({base}) => !base);

export const deleteIngredientsBySide = (
  selection: IngredientsByCategory | null | undefined,
  side: PizzaSide,
): IngredientsByCategory =>
  Object.fromEntries(
    Object.entries(selection ?? {}).map(([category, entries]) => [
      category,
      entries.filter(entry => entry.side !== side),
    ]),
  );

/** The paid extras with the quantities of a category's new selection. Each half may have its own quantity. */
export const updateIngredientQuantities = (extras?: Entries, selection?: Entries): Ingredient[] =>
  (extras ?? []).map(extra => {
    const sameId = (selection ?? []).filter(({id}) => id === extra.id);
    const selected = sameId.find(({side}) => side === extra.side) ?? sameId[0];
    return {...extra, quantity: selected?.quantity ?? extra.quantity ?? 1};
  });

export const getTotalQuantityByCategory = (entries: Entries | undefined, category: string): number =>
  (entries ?? []).reduce((total, entry) => total + (entry.category === category ? (entry.quantity ?? 0) : 0), 0);

type Change = IngredientChange & {side?: PizzaSide};

/**
 * The additions of a cart item that can use up a free extra, in the item's order. Each gets the category and the side
 * by which later edits find it.
 */
export const getSelectedIngredients = (
  item: {ingredients?: readonly Change[] | null} | null | undefined,
  catalogue?: Entries,
  fallback: readonly Change[] = [],
): Ingredient[] =>
  (item ? (item.ingredients ?? []) : fallback).flatMap(change => {
    const ingredient = findById(catalogue, change.id);
    const counts = isPaidExtra(ingredient) && ingredient?.category !== ingredientCategories.PREMIUM;
    if (!counts || isRemoval(change)) return [];
    return {...ingredient, ...change, side: change.side ?? 'all'};
  });
