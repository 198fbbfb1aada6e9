import type {SnakeKeys} from '@/utils/keys';

import type {StoreChoice} from '../delivery/types';
import type {MenuableType, Picture, Product} from '../menu/types';
import type {CartPizza} from '../pizza/types';

/** A product that a step offers. */
export interface OfferProduct {
  id: number;
  offerGroupId: number;
  menuableType: MenuableType;
  menuableId: number;
  menuable: Product;
  /** What choosing it costs on top of the offer. */
  delta?: number | null;
}

/** One step of an offer: the customer chooses one of its products. */
export interface OfferGroup {
  id: number;
  name: string;
  optionalStep?: boolean;
  pictures?: Picture[];
  productOfferGroups: OfferProduct[];
}

interface OfferFields {
  id: number;
  name: string;
  description: string;
  dropdownText?: string | null;
  offerType: 'Offer' | 'Combo';
  price?: number;
  minPrice?: number;
  discount?: number;
  priceCurrency?: string;
  startDatetime?: string;
  endDatetime?: string;
  customizable?: boolean;
  pictures?: Picture[];
}

/** A bundle that the customer fills one step at a time. */
export interface Offer extends OfferFields {
  /** Shown in place of the price when it is set. */
  mainPrice?: number | null;
  freeExtras?: number;
  limitFreeExtrasByCategory?: Record<string, number>;
  /** A category that is left out is enabled. */
  ingredientsEnabled?: Record<string, boolean>;
  groups: OfferGroup[];
  offerStepsLabels: string[];
}

export type RawOffer = SnakeKeys<Omit<Offer, 'offerStepsLabels'>>;

/** An offer with the store and the method that it was loaded for. */
export type LoadedOffer = Offer & StoreChoice;

/** An entry of the list of promotions. Those of one grouper are variants of one promotion. */
export interface Promotion extends OfferFields {
  grouper?: string | number | null;
  promoted?: boolean;
  hidden?: boolean;
  loyaltyLevels?: {level: number}[];
  loyaltyMultiplier?: number;
  variants?: Promotion[];
  selectedPromotionVariantId?: number;
}

export type RawPromotion = SnakeKeys<Omit<Promotion, 'variants' | 'selectedPromotionVariantId'>>;

/** A sauce or the like that is chosen with a product. */
export interface Side {
  menuableType: MenuableType;
  menuableId: number;
  name?: string;
}

/** What is chosen in one step: a product with its own fields, or a pizza as the builder made it. */
export interface StepSelection extends Product, Partial<Pick<CartPizza, 'ingredients' | 'halves'>> {
  offerGroupId: number;
  menuableType: MenuableType;
  menuableId: number;
  menuable?: Product;
  productMenuableId?: number;
  quantity?: number;
  side?: Side;
  /** A pizza's description as it was chosen. Its composition changes with every pizza that is opened afterwards. */
  summary?: string;
  /** Once priced: what `total` exceeds `subtotal` by is charged on top of the offer. */
  total?: number;
  subtotal?: number;
}

/** By "Step" and the step's number from 0, in the order in which the steps were first filled. */
export type Selections = Record<string, StepSelection>;

/** One unit of a product in the cart, and the step of a suggested promotion that it would fill. */
export type MatchedItem = Pick<OfferProduct, 'offerGroupId' | 'menuableType' | 'menuableId' | 'delta'>;

/** A promotion that the cart could have, with what it saves. */
export interface SuggestedPromo extends Partial<Omit<OfferFields, 'price' | 'discount'>> {
  price?: {cents: number} | null;
  /** A percentage. It counts only when there is no price. */
  discount?: number | null;
  saving?: number | null;
  matchedItems?: MatchedItem[];
  /** These three are set once the customer has chosen it. */
  offerId?: number;
  groupProducts?: (MatchedItem & StepSelection)[];
  checked?: boolean;
  /** The cart's coupon or gift card, if it was refused beside the applied promotion. */
  displacedCode?: string | null;
}
