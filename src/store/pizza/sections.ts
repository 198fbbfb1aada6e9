import {groupBySortedCategories, parseArrayToObject} from '@/utils/lists';
import {isMakeYourPizzaCategory, preSelectedSauce} from '@/utils/products';

import type {Offer} from '../offer/types';

import {categoryTag, getCategoryTitle} from './categories';
import {CATEGORIES_WITH_DELTA, ingredientCategories, INGREDIENTS, pizzaOptionsOrder} from './constants';
import {calculatedDefaultIngredientDelta, calculateDelta} from './deltas';
import {findById, getTotalQuantityByCategory, isHalfPizza} from './ingredients';
import type {CountedComposition, Ingredient, IngredientsByCategory, PizzaSection, SectionItem} from './types';

const {BASE_SAUCE, MEAT, PREMIUM} = ingredientCategories;

interface Source {
  catalogue: readonly Ingredient[];
  composition: CountedComposition;
  /** The offer being filled; it has no id when there is none. */
  offer?: Partial<Offer> | null;
  disablePaidItems?: boolean;
}

interface Layout {
  groups: IngredientsByCategory;
  multiOption: boolean;
  /** The chosen extras that cost nothing. */
  freeExtras: readonly Ingredient[];
  areFreeExtrasUsedUp: boolean;
}

const addToCategory = (groups: IngredientsByCategory, ingredient: Ingredient): IngredientsByCategory => {
  (groups[ingredient.category ?? ''] ??= []).push(ingredient);
  return groups;
};

/** An offer sets the free extras only of a pizza that the customer composes. */
const followsOffer = ({composition, offer}: Source) =>
  Boolean(offer?.id) && isMakeYourPizzaCategory(composition.category);

const limitMeats = (free: readonly Ingredient[], limit: number): Ingredient[] => {
  const kept: Ingredient[] = [];
  for (const entry of free) {
    if (!limit || entry.category !== MEAT || getTotalQuantityByCategory(kept, MEAT) < limit) kept.push(entry);
  }
  return kept;
};

const buildSections = (source: Source, {groups, multiOption, freeExtras, areFreeExtrasUsedUp}: Layout) => {
  const {composition, offer, disablePaidItems = false} = source;
  const {delta: prices, side = 'all'} = composition;
  const recipe = composition.defaultIngredients?.[side] ?? [];
  const limits = isMakeYourPizzaCategory(composition.category) ? offer?.limitFreeExtrasByCategory : undefined;

  return Object.entries(groups).map(([category, ingredients], id): PizzaSection => {
    const limit = limits?.[category] ?? 0;
    const chosen = getTotalQuantityByCategory(composition.ingredients?.[category], category);
    const isUsedUp = areFreeExtrasUsedUp || (limit > 0 && chosen >= limit);
    const free = limitMeats([...freeExtras, ...recipe], limit);

    const items = ingredients.map((ingredient): SectionItem => {
      const isFree = Boolean(findById(free, ingredient.id));
      const isPremium = category === PREMIUM && !isFree;
      const isPreselected = category === BASE_SAUCE && ingredient.name === preSelectedSauce;
      return {
        ...ingredient,
        disabled: disablePaidItems && (multiOption || Boolean(ingredient.priceModifier)),
        ...(prices &&
          CATEGORIES_WITH_DELTA[category] && {
            delta: calculateDelta(prices, {isPremium, isFree, areFreeExtrasUsedUp: isUsedUp}),
          }),
        defaultIngredientDelta: calculatedDefaultIngredientDelta(prices, isPremium),
        isDefaultIngredient: isPreselected || Boolean(findById(recipe, ingredient.id)),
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
      limitFreeExtras: limit,
    };
  });
};

/** The single-choice sections: the sauce, its amount and the cheese. */
export const buildPizzaOptionsObject = (source: Source): PizzaSection[] => {
  const {catalogue, composition, offer} = source;
  const allowance = (followsOffer(source) ? offer?.freeExtras : composition.freeExtras) ?? Infinity;
  const areFreeExtrasUsedUp = composition.ingredientsWithoutDefault >= allowance;
  // Second portions and premium ingredients take their share of the allowance first.
  const taken = Math.abs(composition.totalSelectedIngredients - composition.countSelectedIngredients);
  const freeCount = areFreeExtrasUsedUp ? Math.max(allowance - taken, 0) : 0;
  return buildSections(source, {
    groups: groupBySortedCategories(catalogue, addToCategory, pizzaOptionsOrder),
    multiOption: false,
    freeExtras: (composition.selectedIngredients ?? []).slice(0, freeCount),
    areFreeExtrasUsedUp,
  });
};

/** The multiple-choice sections, in the catalogue's order. */
export const buildIngredientsObject = (source: Source): PizzaSection[] => {
  const {catalogue, composition, offer} = source;
  const {side = 'all', selectedIngredients = [], ingredientsWithoutDefault} = composition;
  const allowance = followsOffer(source) ? (offer?.freeExtras ?? Infinity) : (composition.freeExtras ?? 0);
  const toppings = catalogue.filter(({category = ''}) => INGREDIENTS[category]);
  return buildSections(source, {
    groups: parseArrayToObject(toppings, addToCategory),
    multiOption: true,
    freeExtras: selectedIngredients.filter(extra => extra.side === side).slice(0, allowance),
    // Each half has the full allowance, while its ingredients count 0.5.
    areFreeExtrasUsedUp: ingredientsWithoutDefault * (isHalfPizza(side) ? 2 : 1) >= allowance,
  });
};
