import {isMakeYourPizzaCategory, pizzaCategories, productTypes, requiresSauce} from '@/utils/products';

import type {MenuItem} from '../menu/types';
import type {OfferProduct, Side, StepSelection} from '../offer/types';

import {INGREDIENT_ACTIONS} from './constants';
import {addSideToIngredients, findById, getIngredientsWithoutCategory, isHalfPizza, isRemoval} from './ingredients';
import {getBasePizzaByCategory, getBasePizzaById, getSelectedVariantId} from './lookups';
import type {CartPizza, Composition, Ingredient, IngredientChange, PizzaHalf, PizzaSide, Recipe} from './types';
import {getCrustFromComposition, getSizeFromComposition} from './variants';

type ChangedIngredient = Ingredient & Partial<Pick<IngredientChange, 'action'>>;
type Changes = Pick<CartPizza, 'ingredients' | 'halves'>;

const withChanges = (ingredients: IngredientChange[]) => (ingredients.length ? {ingredients} : {});

/** How the selection differs from the recipe: its additions in their order, then the removals. */
export const processDefaultIngredients = (
  recipe: Recipe | undefined,
  selection: readonly Ingredient[],
  category?: string,
): ChangedIngredient[] => {
  const additions = [...selection];
  const removals: ChangedIngredient[] = [];
  const recipeEntries = Object.entries(recipe ?? {})
    .flatMap(([side, entries]) => addSideToIngredients(entries, side as PizzaSide))
    .filter(({base}) => !base);

  for (const entry of recipeEntries) {
    const index = additions.findIndex(({id, side = 'all'}) => id === entry.id && side === entry.side);
    const selected = additions[index];
    // All of a composed pizza is ordered as additions. A half-and-half has that category too, but its halves don't.
    const isAddition = isMakeYourPizzaCategory(category) && !isHalfPizza(entry.side);
    if (!selected) removals.push({...entry, action: INGREDIENT_ACTIONS.REMOVE});
    else if (selected.quantity === 2) additions[index] = {...selected, quantity: 1};
    else if (!isAddition) additions.splice(index, 1);
  }
  return [...additions, ...removals];
};

const toChange = ({id, name, action = INGREDIENT_ACTIONS.ADD, quantity}: ChangedIngredient): IngredientChange => ({
  id,
  name,
  action,
  ...(quantity ? {quantity} : {}),
});

/** Sorts the changes by side. A change on one half makes any pizza a half-and-half. */
export const getPizzaCompositionForCart = (
  changes: readonly ChangedIngredient[],
  halves: {left: PizzaHalf; right: PizzaHalf},
  {leftHalfId, rightHalfId}: Pick<Composition, 'leftHalfId' | 'rightHalfId'>,
): Changes => {
  const on = (wanted: PizzaSide) => withChanges(changes.filter(({side = 'all'}) => side === wanted).map(toChange));
  if (!leftHalfId && !rightHalfId && !changes.some(({side}) => isHalfPizza(side))) return on('all');
  return {...on('all'), halves: {left: {...halves.left, ...on('left')}, right: {...halves.right, ...on('right')}}};
};

/** Moves the whole pizza's removals into its halves. A half that adds the ingredient back keeps the recipe's portion. */
export const verifyRemoveIngredient = (changes: Changes): Changes => {
  const {ingredients = [], halves} = changes;
  const removals = ingredients.filter(isRemoval);
  if (!halves || !removals.length) return changes;

  const withRemovals = ({ingredients: own = [], ...half}: PizzaHalf): PizzaHalf => {
    const kept = own.flatMap(change => {
      if (!findById(removals, change.id)) return change;
      return change.quantity === 2 ? {...change, quantity: 1} : [];
    });
    return {...half, ...withChanges([...kept, ...removals.filter(({id}) => !findById(own, id))])};
  };
  return {
    ...withChanges(ingredients.filter(change => !isRemoval(change))),
    halves: {left: withRemovals(halves.left), right: withRemovals(halves.right)},
  };
};

/**
 * A composition as the back end takes it: a variant, and the changes to its recipe. A size or crust that hasn't been
 * chosen yet is that of the first variant.
 */
export const buildPizzaForCart = (menuList: readonly MenuItem[], composition: Composition): CartPizza => {
  const {id, category, leftHalfId, rightHalfId, ingredients, defaultIngredients} = composition;
  const size = getSizeFromComposition(composition);
  const crust = getCrustFromComposition(size, composition);
  const getVariantId = (pizza?: MenuItem) => getSelectedVariantId(pizza, size[0].option, crust[0].option);
  const getHalf = (halfId?: number | null): PizzaHalf => {
    const pizza = getBasePizzaById(menuList, halfId ?? id);
    return {name: pizza?.menuable.name, menuableId: getVariantId(pizza), menuableType: productTypes.PIZZA_VARIANT};
  };

  const changed = processDefaultIngredients(defaultIngredients, getIngredientsWithoutCategory(ingredients), category);
  const halves = {left: getHalf(leftHalfId), right: getHalf(rightHalfId)};
  const changes = verifyRemoveIngredient(getPizzaCompositionForCart(changed, halves, composition));
  const sold = changes.halves
    ? getBasePizzaByCategory(menuList, pizzaCategories.BY_HALVES)
    : getBasePizzaById(menuList, id);
  return {
    menuableType: productTypes.PIZZA_VARIANT,
    menuableId: getVariantId(sold),
    quantity: 1,
    ...changes,
    category,
  };
};

/** A product other than a pizza as the choice of an offer's step. */
export const buildItemForCart = (
  {menuable, offerGroupId, menuableType, menuableId}: Omit<OfferProduct, 'id'>,
  side?: Side | null,
  sauce?: Side | null,
): StepSelection => {
  const chosenSauce =
    sauce && requiresSauce(menuable)
      ? {menuableId: sauce.menuableId, name: sauce.name, menuableType: sauce.menuableType}
      : undefined;
  return {...menuable, offerGroupId, menuableType, menuableId, quantity: 1, side: side ?? chosenSauce};
};
