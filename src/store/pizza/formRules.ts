import {isChile} from '@/config/country';
import {isMakeYourPizzaCategory, isRealPizza} from '@/utils/products';

import {ingredientCategories} from './constants';
import {findById, isPizzaOption} from './ingredients';
import type {Composition, Ingredient, IngredientsByCategory, PizzaSection} from './types';

const {BASE_CHEESE, BASE_SAUCE, NOT_INGREDIENT, SHOT} = ingredientCategories;

type Entries<Entry = Partial<Ingredient>> = readonly Entry[] | null | undefined;

/** The entries that may be offered. A list of available ingredients restricts only the toppings. */
export const filterAvailableItems = <Entry extends Ingredient>(
  entries: Entries<Entry>,
  isHalfAndHalf?: boolean,
  available?: Entries<{id: number}>,
): Entry[] =>
  (entries ?? []).filter(({id, category, unavailableForHalves}) => {
    if (isHalfAndHalf && unavailableForHalves) return false;
    return !available?.length || category === NOT_INGREDIENT || isPizzaOption(category) || findById(available, id);
  });

/** Whether this is the base sauce, and none is chosen or preselected. */
export const isInvalidCategory = (
  category: string | undefined,
  selection?: IngredientsByCategory | null,
  defaultValue?: unknown,
): boolean => category === BASE_SAUCE && !selection?.[BASE_SAUCE]?.length && !defaultValue;

/** A pizza with a recipe keeps its sauce, on a half too. */
export const isBaseSauceDisabled = (category?: string, pizzaCategory?: string, specialtyCategory?: string): boolean =>
  category === BASE_SAUCE && (isRealPizza(pizzaCategory) || isRealPizza(specialtyCategory));

export const isBaseCheeseDisabled = (category?: string, unpermittedModifyCheese?: boolean): boolean =>
  category === BASE_CHEESE && Boolean(unpermittedModifyCheese);

interface SectionContext {
  composition: Partial<Composition>;
  /** Of the pizza chosen for this half. */
  specialtyCategory?: string;
  isOffer: boolean;
}

/** Whether the offer or the pizza forbids changes to a category. */
export const isSectionDisabled = (
  {category, categoryEnabled}: PizzaSection,
  {composition, specialtyCategory, isOffer}: SectionContext,
): boolean =>
  (isOffer && !categoryEnabled) ||
  isBaseSauceDisabled(category, composition.category, specialtyCategory) ||
  isBaseCheeseDisabled(category, composition.unpermittedModifyCheese);

/** An order can't double the recipe of a half, or of a pizza that the customer composes. */
export const hasSingleDefaults = (pizzaCategory?: string, isHalf = false): boolean =>
  isHalf || isMakeYourPizzaCategory(pizzaCategory);

export const hasDefaultIngredient = (entries: Entries): boolean =>
  (entries ?? []).some(({isDefaultIngredient}) => isDefaultIngredient);

/** In Chile, shots can't go on a half. */
export const shouldDisableShotCategory = isChile;

export const shouldDisableShotIngredients = (entry: {category?: string} | undefined, isHalf?: boolean): boolean =>
  shouldDisableShotCategory && Boolean(isHalf) && entry?.category === SHOT;

/** Whether nothing of a category can go on the half. */
export const shouldDisableIngredients = (entries: Entries, isHalf?: boolean): boolean =>
  Boolean(isHalf) && (entries ?? []).every(({unavailableForHalves}) => unavailableForHalves);

export const getDefaultSauce = <Entry extends Ingredient>(category: string | undefined, entries: Entries<Entry>) =>
  category === BASE_SAUCE ? entries?.find(({isDefaultIngredient}) => isDefaultIngredient) : undefined;
