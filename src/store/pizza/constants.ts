import type {Composition} from './types';

/** The key in `compositions` of the pizza being built outside an offer. */
export const COMPOSITION_ID = 0;

export const defaultValues = {COMPOSITION_ID, MIN_INGREDIENTS: 1, MAX_INGREDIENTS: 10} as const;

/** The initial state of a pizza being built. */
export const defaultPizzaComposition: Composition = {
  id: null,
  leftHalfId: null,
  rightHalfId: null,
  crust: null,
  size: null,
  enabledVariants: {},
  ingredients: {},
  defaultIngredients: {},
  minIngredients: defaultValues.MIN_INGREDIENTS,
  maxIngredients: defaultValues.MAX_INGREDIENTS,
};

export const ingredientCategories = {
  MEAT: 'meat',
  VEGETABLE: 'vegetable',
  EXTRA_CHEESE: 'extra_cheese',
  EXTRA_SAUCE: 'extra_sauce',
  BASE_SAUCE: 'base_sauce',
  BASE_CHEESE: 'base_cheese',
  PREMIUM: 'premium',
  SHOT: 'shots',
  NOT_INGREDIENT: 'not_ingredient',
} as const;

const {MEAT, VEGETABLE, EXTRA_CHEESE, EXTRA_SAUCE, BASE_SAUCE, BASE_CHEESE, PREMIUM, SHOT, NOT_INGREDIENT} =
  ingredientCategories;

const lookup = (...categories: string[]): Readonly<Partial<Record<string, true>>> =>
  Object.fromEntries(categories.map(category => [category, true]));

/** The single-choice categories, in display order. */
export const pizzaOptionsOrder = [BASE_SAUCE, EXTRA_SAUCE, BASE_CHEESE] as const;
export const PIZZA_OPTIONS = lookup(...pizzaOptionsOrder);

/** The multiple-choice categories. */
export const INGREDIENTS = lookup(MEAT, VEGETABLE, SHOT, EXTRA_CHEESE, PREMIUM, NOT_INGREDIENT);

/** The categories whose items show a price. */
export const CATEGORIES_WITH_DELTA = lookup(...pizzaOptionsOrder, MEAT, VEGETABLE, SHOT, EXTRA_CHEESE, PREMIUM);

export const REQUIRED = 'required';
export const OPTIONAL = 'optional';

export const INGREDIENT_ACTIONS = {ADD: 'add', REMOVE: 'remove'} as const;

/** The field that identifies a size or a crust. */
export const OPTION_KEY = 'option';
