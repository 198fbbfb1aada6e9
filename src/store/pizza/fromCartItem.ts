import {isMakeYourPizzaCategory, productTypes} from '@/utils/products';

import type {MenuItem} from '../menu/types';

import {findById, getIngredientsByCategory, isPizzaOption, isRemoval} from './ingredients';
import type {CartPizza, Ingredient, IngredientChange, IngredientsByCategory, PizzaHalf} from './types';

type Item = Partial<Pick<CartPizza, 'ingredients' | 'halves' | 'category'>>;

interface PizzaRecipe {
  category?: string;
  ingredients?: readonly Ingredient[] | null;
}

/** An item's halves, each with the id of its pizza; a pizza that is no longer on the menu has none. */
export const getPizzaHalvesIds = ({halves}: Required<Pick<CartPizza, 'halves'>>, menuList: readonly MenuItem[]) => {
  const variants = menuList.flatMap(item => (item.menuableType === productTypes.PIZZA ? (item.variants ?? []) : []));
  const withId = (half: PizzaHalf) => ({
    ...half,
    id: variants.find(({menuableId}) => menuableId === half.menuableId)?.menuable?.productId,
  });
  return {left: withId(halves.left), right: withId(halves.right)};
};

const applyChanges = (
  changes: readonly IngredientChange[],
  {ingredients, category}: PizzaRecipe,
  catalogue: readonly Ingredient[],
): Ingredient[] => {
  const recipe = (ingredients ?? []).map(entry => ({
    ...(findById(catalogue, entry.id) ?? entry),
    quantity: entry.quantity ?? 1,
  }));
  const removals = changes.filter(isRemoval);
  const kept = recipe.filter(({id}) => !findById(removals, id));

  const added = changes.flatMap(change => {
    const ingredient = findById(catalogue, change.id) ?? findById(recipe, change.id);
    if (!ingredient || isRemoval(change)) return [];
    const isDoubled = findById(kept, change.id) && !isMakeYourPizzaCategory(category);
    return {...ingredient, quantity: isDoubled ? 2 : (change.quantity ?? 1)};
  });

  // The base is never among the changes: adding an option implies giving up the base one, and removing one, choosing it.
  const isDisplaced = (entry: Ingredient) =>
    entry.base && isPizzaOption(entry.category) && added.some(option => option.category === entry.category);
  const selected = [...added, ...kept.filter(entry => !findById(added, entry.id) && !isDisplaced(entry))];
  const baseOptions = recipe
    .filter(entry => isPizzaOption(entry.category) && !selected.some(option => option.category === entry.category))
    .flatMap(removed => catalogue.find(option => option.base && option.category === removed.category) ?? []);
  return [...selected, ...baseOptions];
};

/** The selection that a cart item stands for: its recipe, or those of its halves, with its changes applied. */
export const getItemIngredients = (
  {ingredients, halves, category}: Item,
  recipe: PizzaRecipe & {left?: PizzaRecipe; right?: PizzaRecipe},
  catalogue: readonly Ingredient[],
): IngredientsByCategory => {
  const changes = ingredients ?? [];
  if (!halves) {
    const whole = {ingredients: recipe.ingredients, category: recipe.category ?? category};
    return getIngredientsByCategory(applyChanges(changes, whole, catalogue));
  }

  const getHalf = (side: 'left' | 'right') => {
    const own = [...(halves[side].ingredients ?? []), ...changes.filter(isRemoval)];
    return {ingredients: applyChanges(own, recipe[side] ?? {}, catalogue)};
  };
  return getIngredientsByCategory(applyChanges(changes, {}, catalogue), {
    halves: {left: getHalf('left'), right: getHalf('right')},
  });
};
