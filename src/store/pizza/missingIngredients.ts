import {isRemoval, isReplacement} from './ingredients';
import type {CartPizza, Ingredient, IngredientChange, Recipe} from './types';

type Changed = Pick<CartPizza, 'ingredients' | 'halves'>;
type Replacement = Partial<IngredientChange>;

export const findMissing = (recipe: readonly Ingredient[] = []) => recipe.filter(({disabled}) => disabled === true);

/** What has run out of any of the pizza's recipes. */
export const findAllMissing = (recipes: Recipe = {}) => findMissing(Object.values(recipes).flat());

const concerns = (ingredients: readonly Ingredient[], change: IngredientChange) =>
  ingredients.some(({id}) => id === change.id);

/** A pizza's changes plus the removal of each recipe ingredient that has run out, and the customer's free replacement. */
const withMissingIngredients = (
  changes: IngredientChange[],
  recipe?: readonly Ingredient[],
  replacement: Replacement = {},
): IngredientChange[] => {
  const missing = findMissing(recipe);
  if (!missing.length) return changes;

  const {id, name = ''} = replacement;
  const added: IngredientChange[] = id === undefined ? [] : [{...replacement, id, name, action: 'add'}];
  const isSuperseded = (change: IngredientChange) =>
    concerns(missing, change) || (added.length > 0 && isReplacement(change));
  return [
    ...changes.filter(change => !isSuperseded(change)),
    ...missing.map((ingredient): IngredientChange => ({id: ingredient.id, name: ingredient.name, action: 'remove'})),
    ...added,
  ];
};

/** Rewrites the changes to each of the pizza's recipes. On a pizza with halves, those of the whole count for both. */
const mapChanges = <Pizza extends Changed>(
  pizza: Pizza,
  recipes: Recipe,
  rewrite: (changes: IngredientChange[], recipe?: readonly Ingredient[]) => IngredientChange[],
): Pizza => {
  const {ingredients: shared = [], halves, ...rest} = pizza;
  if (!halves) return {...pizza, ingredients: rewrite(shared, recipes.all)};

  const rewriteHalf = (side: 'left' | 'right') => {
    const {ingredients: own = [], ...half} = halves[side];
    const ingredients = rewrite([...own, ...shared], recipes[side] ?? recipes.all);
    return ingredients.length ? {...half, ingredients} : half;
  };
  return {...rest, halves: {left: rewriteHalf('left'), right: rewriteHalf('right')}} as Pizza;
};

/** The pizza as the store can make it: the replacement goes wherever an ingredient is missing. */
export const toOrderablePizza = <Pizza extends Changed>(
  pizza: Pizza,
  recipes: Recipe = {},
  replacement?: Replacement,
): Pizza => {
  const missing = findAllMissing(recipes);
  if (!missing.length) return pizza;

  // An extra on one half may be what the recipe of the other half turns out to lack.
  const isPossible = (change: IngredientChange) => isRemoval(change) || !concerns(missing, change);
  return mapChanges(pizza, recipes, (changes, recipe) =>
    withMissingIngredients(changes.filter(isPossible), recipe, replacement),
  );
};

/**
 * Undoes `toOrderablePizza`, so that the builder shows the customer's own changes. Once nothing is missing any more,
 * a former replacement is an ordinary extra.
 */
export const fromOrderablePizza = <Pizza extends Changed>(pizza: Pizza, recipes: Recipe) => {
  let replacement: Replacement = {};
  const keepOwn = (changes: IngredientChange[], recipe?: readonly Ingredient[]) => {
    const missing = findMissing(recipe);
    if (!missing.length) return changes.map(({free_ingredient: _free, freeIngredient: _priced, ...change}) => change);

    const free = changes.find(isReplacement);
    if (free && !concerns(missing, free)) {
      replacement = {id: free.id, name: free.name, quantity: free.quantity, action: 'add', free_ingredient: true};
    }
    return changes.filter(change => !isReplacement(change) && !concerns(missing, change));
  };
  const own = mapChanges(pizza, recipes, keepOwn);
  return {own, replacement};
};
