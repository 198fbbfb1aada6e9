import type {SnakeKeys} from '@/utils/keys';

import type {Promotion} from '../offer/types';

export interface Picture {
  id: number;
  url: string;
  key: string;
  /** What the image is for: "icon", "photo", "photo_app" ... */
  category: string;
  /** URLs of scaled copies. */
  thumbnails: {small: string; medium: string; large: string; extraLarge?: string};
}

export interface NutritionalInfo {
  id?: number;
  calories?: number;
  grams?: number;
  portions?: number | string;
}

/** What a menu entry, a variant or a step of an offer sells. */
export interface Product {
  id?: number;
  name?: string;
  description?: string;
  fullDescription?: string;
  category?: string;
  size?: string;
  crust?: string;
  /** On a variant: the product it is a variant of. */
  productId?: number;
  productName?: string;
  variantName?: string;
  externalId?: number;
  dropdownText?: string | null;
  /** On a side: the category whose products are offered with it. */
  sideCategory?: string | null;
  isAlcohol?: boolean;
  foodType?: string[];
  pictures?: Picture[];
  nutritionalInfo?: NutritionalInfo | null;
  productHide?: boolean;
  hidden?: boolean;
  loyaltyMultiplier?: number;
  unavailableForHalves?: boolean;
  garlicSauce?: boolean;
  freeExtras?: number;
}

export type MenuableType = 'Pizza' | 'PizzaVariant' | 'Complement' | 'ComplementVariant' | 'Offer';

/** One of the choices of a menu entry. */
export interface MenuVariant {
  id: number;
  name?: string;
  menuableId: number;
  menuableType: MenuableType;
  price: number;
  priceCurrency: string;
  menuable?: Product;
}

/** One entry of the menu of a store and dispatch method. */
export interface MenuItem {
  id: number;
  menuableId: number;
  menuableType: MenuableType;
  price?: number;
  initialPrice?: number;
  menuDiscount?: number;
  priceCurrency?: string;
  description?: string;
  hidden?: boolean;
  menuable: Product;
  variants?: MenuVariant[] | null;
  selectedVariantId?: number;
  /** A pizza's variants as they arrived, including those that had no name yet. */
  sentVariants?: MenuVariant[];
  /** The pizza is sold even when the store has run out of an added ingredient. */
  ingredientsDisabled?: boolean;
}

/** What the customer chose before an address was set: a menu entry, a promotion, or only the builder to open. */
export type SelectedMenuItem = MenuItem | Promotion | {menuable: {category: 'byop' | 'by_halves'}};

/** One section of the Menu tab. */
export interface MenuSection {
  title: string;
  /** "home", "promotions" or a product category. Another store's menu may lack the section. */
  identifier: string;
  /** Holds one element, the list of the section's items; the home section's is empty. */
  data: (MenuItem | Promotion)[][];
}

export interface Banner {
  id: number;
  active: boolean;
  pictures: Picture[];
  videos?: {url: string}[];
  /** Seconds before the next banner is shown. */
  duration?: number;
  bannerableType?: string;
  bannerable?: {id: number; productId?: number | null} | null;
  /** What pressing it opens; without it the banner can't be pressed. */
  bannerableId?: number;
}

export type RawMenuItem = SnakeKeys<Omit<MenuItem, 'sentVariants'>>;
export type RawBanner = SnakeKeys<Banner>;
