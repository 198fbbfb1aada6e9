import type {SnakeKeys} from '@/utils/keys';

import type {MenuVariant, Picture} from '../menu/types';

/** A half of a pizza, or all of it. */
export type PizzaSide = 'left' | 'right' | 'all';

/** An ingredient of the store's catalogue, of a recipe or of the customer's selection. */
export interface Ingredient {
  id: number;
  name: string;
  category?: string;
  /** The ingredient costs extra. */
  priceModifier?: boolean;
  /** It is part of the base, not an extra. */
  base?: boolean;
  unavailableForHalves?: boolean;
  /** In a recipe: the store has run out of it. */
  disabled?: boolean;
  pictures?: Picture[];
  side?: PizzaSide;
  /** 2 is a double portion. */
  quantity?: number;
  /** In the builder's lists: the recipe has it, or it is the country's preselected sauce. */
  isDefaultIngredient?: boolean;
}

export type IngredientsByCategory = Record<string, Ingredient[]>;

/** What a pizza comes with: under "all", or under "left" and "right" for a half-and-half. */
export type Recipe = Partial<Record<PizzaSide, Ingredient[]>>;

/** What is selected on one side. */
export interface IngredientCounts {
  countIngredients: number;
  /** In portions: a double one counts 2, anything on a half 0.5. */
  totalSelectedIngredients: number;
  /** Without the excluded categories. */
  countSelectedIngredients: number;
  /** In portions, without the excluded categories and the whole pizza's recipe. */
  ingredientsWithoutDefault: number;
}

/** An ingredient that a line of the cart adds to the recipe or takes out. */
export interface IngredientChange {
  id: number;
  name: string;
  action: 'add' | 'remove';
  quantity?: number;
  /** It replaces one that the store has run out of. Sent unchanged. */
  free_ingredient?: boolean;
  /** The same flag on a line that has been priced. */
  freeIngredient?: boolean;
}

export interface PizzaHalf {
  /** Absent when the pizza doesn't come in the chosen size and crust. */
  menuableId?: number;
  menuableType: 'PizzaVariant';
  name?: string;
  ingredients?: IngredientChange[];
}

/** A pizza as the cart takes it. */
export interface CartPizza {
  menuableType: 'PizzaVariant';
  /** Absent when the pizza doesn't come in the chosen size and crust. */
  menuableId?: number;
  category?: string;
  quantity: number;
  ingredients?: IngredientChange[];
  halves?: {left: PizzaHalf; right: PizzaHalf};
}

/** A size or a crust that can be chosen. */
export interface PizzaOption {
  id: number;
  name: string;
  option: string;
  delta?: number;
  disabled?: boolean;
}

export interface PizzaOptionGroup {
  title: string;
  items: PizzaOption[];
}

export interface PizzaOptionGroups {
  sizes: PizzaOptionGroup;
  crusts: PizzaOptionGroup;
}

/** One size and crust of a pizza, on the menu or in an offer's step. `delta` is its price above the cheapest. */
export type PizzaVariant = Partial<MenuVariant> & {delta?: number | null};

/** The customer's answer about an ingredient that the store has run out of: its replacement, or none to go without. */
export interface MissingAnswer {
  /** Of the missing ingredient. */
  id: number;
  side: PizzaSide;
  replacement?: IngredientChange;
}

/** A pizza under construction. */
export interface Composition {
  id?: number | null;
  category?: string;
  leftHalfId?: number | null;
  rightHalfId?: number | null;
  /** At most one. */
  size?: PizzaOption[] | null;
  crust?: PizzaOption[] | null;
  /** The sizes that it comes in, each with its crusts. */
  enabledVariants: Record<string, string[]>;
  variants?: PizzaVariant[];
  /** The selection, by ingredient category. */
  ingredients: IngredientsByCategory;
  defaultIngredients: Recipe;
  /** The paid extras in the order in which they were added: the first ones may be free. */
  selectedIngredients?: Ingredient[];
  minIngredients: number;
  maxIngredients: number;
  freeExtras?: number | null;
  unpermittedModifyCheese?: boolean;
  /** The answers about missing ingredients, which stay in the selection meanwhile. */
  optionalIngredients?: MissingAnswer[];
  /** In the half-and-half builder: the base, the left half, the right half. */
  currentStep?: number;
  name?: string;
  description?: string;
  fullDescription?: string;
  pictures?: Picture[];
  foodType?: string[];
  customizable?: boolean;
}

/** What one portion of an ingredient costs; a size may have no price. */
export interface IngredientDelta {
  delta?: number;
  premiumDelta?: number;
}

/** A composition as the builder shows it for one side. */
export interface CountedComposition extends Partial<Composition>, IngredientCounts {
  side?: PizzaSide;
  /** Absent until there is a size. */
  delta?: IngredientDelta;
}

/** An ingredient as the builder offers it. */
export interface SectionItem extends Ingredient {
  disabled: boolean;
  isDefaultIngredient: boolean;
  /** The price shown beside it; absent while it is free. */
  delta?: number;
  /** The price of one more portion. */
  defaultIngredientDelta?: number;
  /** It is doubled, and the free extras cover only its first portion. */
  isSecondPortionCharged?: boolean;
}

/** The choices of one ingredient category. */
export interface PizzaSection {
  /** Its position in its list. */
  id: number;
  title: string;
  category: string;
  items: SectionItem[];
  multiOption: boolean;
  /** What a single-choice section starts with. */
  defaultValue?: SectionItem;
  /** An offer can switch a category off. */
  categoryEnabled: boolean;
  tag: 'required' | 'optional' | '';
  hasTag: boolean;
  /** How many of the offer's free extras may come from this category; 0 is no limit. */
  limitFreeExtras: number;
}

/** A pizza with its recipe, as the selected store can make it. */
export interface PizzaRecord extends Pick<
  Composition,
  'name' | 'description' | 'fullDescription' | 'pictures' | 'foodType' | 'customizable' | 'unpermittedModifyCheese'
> {
  ingredients: Ingredient[];
}

export type RawPizzaRecord = SnakeKeys<Partial<PizzaRecord>>;

/** Sizes and crusts with their names, and what one extra ingredient costs by size. */
export interface PizzaVariants {
  translations: {sizes: Record<string, string>; crusts: Record<string, string>};
  ingredientPrices: {normal: Record<string, number>; premium: Record<string, number>};
  /** As the back end names and orders them. */
  sizesKeys: string[];
  crustsKeys: string[];
}

/** Sizes and crusts are the keys here, in the order in which they are shown. */
export interface RawPizzaVariants {
  translations?: {sizes?: Record<string, string>; crusts?: Record<string, string>};
  ingredient_prices?: {normal?: Record<string, number>; premium?: Record<string, number>};
}

export type RawIngredient = SnakeKeys<Ingredient>;
