import {groupBySortedCategories, parseArrayToObject} from '@/utils/lists';
import {isMakeYourPizzaCategory, preSelectedSauce} from '@/utils/products';

import type {Offer} from '../offer/types';

import {categoryTag, getCategoryTitle} from './categories';
import {CATEGORIES_WITH_DELTA, ingredientCategories, INGREDIENTS, pizzaOptionsOrder} from './constants';
import {calculatedDefaultIngredientDelta, calculateDelta} from './deltas';
import {type Allowance, getAddedExtras, shareFreeExtras} from './freeExtras';
import {findById, isHalfPizza} from './ingredients';
import type {CountedComposition, Ingredient, IngredientsByCategory, PizzaSection, SectionItem} from './types';

const {BASE_SAUCE, PREMIUM} = ingredientCategories;

interface Source {
  catalogue: readonly Ingredient[];
  composition: CountedComposition;
  /** The offer being filled; it has no id when there is none. */
  offer?: Partial<Offer> | null;
  disablePaidItems?: boolean;
}

const addToCategory = (groups: IngredientsByCategory, ingredient: Ingredient): IngredientsByCategory => {
  (groups[ingredient.category ?? ''] ??= []).push(ingredient);
  return groups;
};

/** An offer sets the free extras only of a pizza that the customer composes. */
const getAllowance = ({composition, offer}: Source): Allowance =>
  offer?.id && isMakeYourPizzaCategory(composition.category)
    ? {freeExtras: offer.freeExtras ?? Infinity, limits: offer.limitFreeExtrasByCategory}
    : {freeExtras: composition.freeExtras ?? 0};

const buildSections = (source: Source, groups: IngredientsByCategory, multiOption: boolean) => {
  const {composition, offer, disablePaidItems = false} = source;
  const {delta: prices, side = 'all'} = composition;
  const recipe = composition.defaultIngredients?.[side] ?? composition.defaultIngredients?.all ?? [];
  const allowance = getAllowance(source);
  const extras = getAddedExtras(composition);
  const {given, hasFreePortion} = shareFreeExtras(extras, allowance);

  return Object.entries(groups).map(([category, ingredients], id): PizzaSection => {
    const isPremium = category === PREMIUM;

    const items = ingredients.map((ingredient): SectionItem => {
      const isListed = (entry: Ingredient) => entry.id === ingredient.id && (!isHalfPizza(side) || entry.side === side);
      const chosen = extras.find(isListed);
      const freePortions = given.filter(isListed).length;
      const isInRecipe = Boolean(findById(recipe, ingredient.id));
      const isFree = isInRecipe || freePortions > 0;
      const areFreeExtrasUsedUp = Boolean(chosen) || !hasFreePortion(category, side);
      const isPreselected = category === BASE_SAUCE && ingredient.name === preSelectedSauce;
      return {
        ...ingredient,
        disabled: disablePaidItems && (multiOption || Boolean(ingredient.priceModifier)),
        ...(prices &&
          CATEGORIES_WITH_DELTA[category] && {
            delta: calculateDelta(prices, {isPremium, isFree, areFreeExtrasUsedUp}),
          }),
        defaultIngredientDelta: calculatedDefaultIngredientDelta(prices, isPremium),
        isDefaultIngredient: isPreselected || isInRecipe,
        isSecondPortionCharged: freePortions === 1 && chosen?.quantity === 2,
      };
    });

    return {
      id,
      title: getCategoryTitle(category) ?? '',
      items,
      multiOption,
      category,
      defaultValue: multiOption
        ? undefined
        : (items.find(item => item.isDefaultIngredient) ?? items.find(item => item.base)),
      categoryEnabled: offer?.ingredientsEnabled?.[category] ?? true,
      tag: categoryTag(category) || '',
      hasTag: true,
      limitFreeExtras: allowance.limits?.[category] ?? 0,
    };
  });
};

/** The single-choice sections: the sauce, its amount and the cheese. */
export const buildPizzaOptionsObject = (source: Source): PizzaSection[] =>
  buildSections(source, groupBySortedCategories(source.catalogue, addToCategory, pizzaOptionsOrder), false);

/** The multiple-choice sections, in the catalogue's order. */
export const buildIngredientsObject = (source: Source): PizzaSection[] => {
  const toppings = source.catalogue.filter(({category = ''}) => INGREDIENTS[category]);
  return buildSections(source, parseArrayToObject(toppings, addToCategory), true);
};
