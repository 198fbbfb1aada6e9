// Products and offers as they are stored, and as PATCH /control/data changes them.

import type {DispatchMethod} from '../records';

export type FoodType = 'mild' | 'spicy' | 'hot' | 'vegetarian' | 'vegan';

export interface Variant {
  id: number;
  name: string;
  size: string | null;
  crust: string | null;
  /** Added to the product's price, so that changing that price moves every variant. */
  surcharge: number;
  hidden: boolean;
}

export interface Product {
  id: number;
  type: 'Pizza' | 'Complement';
  name: string;
  description: string;
  category: string;
  price: number;
  /** The former price of a reduced product. */
  initial_price: number | null;
  hidden: boolean;
  product_hide: boolean;
  dropdown_text: string;
  side_category: string | null;
  is_alcohol: boolean;
  unavailable_for_halves: boolean;
  unpermitted_modify_cheese: boolean;
  garlic_sauce: boolean;
  food_type: FoodType[];
  loyalty_multiplier: number;
  free_extras: number;
  /** Per portion. */
  calories: number;
  grams: number;
  portions: number;
  /** Ingredient ids. */
  recipe: number[];
  missing_ingredients: number[];
  not_in_stores: number[];
  variants?: Record<string, Variant>;
  drawing: string;
}

export interface OfferChoice {
  id: number;
  /** A variant, or a product that has none. */
  menuable_id: number;
  delta: number;
}

export interface OfferGroup {
  id: number;
  name: string;
  optional_step: boolean;
  choices: OfferChoice[];
}

export interface Offer {
  id: number;
  name: string;
  description: string;
  dropdown_text: string;
  offer_type: 'Offer' | 'Combo';
  /** Without one, the offer costs its choices less `discount` percent. */
  price: number | null;
  main_price: number | null;
  discount: number;
  start_datetime: string;
  end_datetime: string;
  grouper: string | null;
  promoted: boolean;
  hidden: boolean;
  customizable: boolean;
  loyalty_levels: {level: number}[];
  loyalty_multiplier: number;
  free_extras: number;
  limit_free_extras_by_category: Record<string, number>;
  ingredients_enabled: Record<string, boolean>;
  /** Null for both methods. */
  dispatch_method: DispatchMethod | null;
  not_in_stores: number[];
  groups: OfferGroup[];
  drawing: string;
}
