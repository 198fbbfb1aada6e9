import type {TipPreset} from '@/config/country';

import type {MenuableType, MenuItem} from '../menu/types';
import type {Offer, Side, StepSelection, SuggestedPromo} from '../offer/types';
import type {CartPizza} from '../pizza/types';

/** Where the customer added a product. */
export type ProductOrigin = 'menu' | 'cart' | 'crossSelling' | 'upselling' | 'fornopuntos';

export interface Person {
  name: string;
  email: string;
}

export interface AppliedPromo {
  id: number;
  type: 'Offer' | 'Combo' | 'Rule';
  appliedCoupon?: {
    id: number;
    code: string;
    value?: number;
    campaign?: boolean;
    /** The payment method that the coupon requires. */
    paymentMethod?: string | null;
    overrideMinimumPrice?: boolean;
  };
}

/** A bigger size or another crust that the back end proposes for a line. */
export interface UpsellingVariant {
  deltaPrice?: number;
  menuableId?: number;
  size?: string;
  crust?: string | boolean;
}

/**
 * One line of the cart: a product, a pizza, an offer, a product at a rule's price, or a gift card. Each fills its own
 * fields; the back end adds those of the price.
 */
export interface CartItem extends Partial<Pick<CartPizza, 'ingredients' | 'halves'>> {
  /** Absent on a gift card. */
  quantity?: number;
  name?: string;
  /** Shown under the name: the variant, the ingredients or the products of an offer. */
  variantName?: string;
  withLoyalty?: boolean;
  upsellingVariantUndo?: {variant: UpsellingVariant; undo: UpsellingVariant};

  menuableId?: number;
  menuableType?: MenuableType;
  price?: number;
  side?: Side;
  category?: string;
  size?: string;
  crust?: string;
  promoted?: boolean;
  /** The menu product that the line came from. */
  productMenuableId?: number;

  offerId?: number;
  offerType?: 'Offer' | 'Combo';
  groupProducts?: StepSelection[];

  ruleId?: number;

  isGiftCard?: boolean;
  /** Tells the gift cards of one cart apart. */
  giftCardId?: number;
  amount?: number;
  buyer?: Person;
  receiver?: Person;
  message?: string;

  total?: number;
  subtotal?: number;
  discount?: number;
  /** For the whole line. */
  pointsSpent?: number;
  loyaltyMultiplier?: number;
  priceSaved?: number;
  appliedPromos?: AppliedPromo[];
  upsellingVariant?: UpsellingVariant | null;
}

/** The cart as the back end priced it: the only list of its lines. */
export interface Prices {
  items: CartItem[];
  appliedPromos: AppliedPromo[];
  currency: string | null;
  quantity: number;
  pointsSpent: number;
  subtotal: number;
  discount: number;
  total: number;
  delivery?: number;
  giftCard?: {code: string; amount: number} | null;
  appliedTaxes?: {description: string; value: number; charge: number}[];
  minimumValueForFreeDelivery?: number;
  minimumPriceForDelivery?: number;
  maxQuantityFreeSauces?: number;
  /** Where the customer made the edit that triggered the pricing. */
  typeProduct?: ProductOrigin;
  itemCategory?: string;
}

/** The same products for less, when the back end found them. */
export interface OptimizedPrices extends Prices {
  optimizedItems?: {menuableId: number}[];
}

/** A product that the cart could have at a special price. */
export interface CartRule {
  id: number;
  ruleableId: number;
  ruleableType: MenuableType;
  ruleable: {name: string; dropdownText?: string};
  product: string;
  price: number;
  originalPrice: number;
}

interface MatchingItem {
  menuableId: number;
  menuableType: MenuableType;
}

/** An offer that lacks one product. */
export interface OfferCompletion {
  offer: Offer;
  usedGroups: {offerGroup: {id: number}; matchingItems: CartItem[]}[];
  remainingGroup: {group: {id: number}; matchingItems: MatchingItem[]};
  remainingPrice: number;
}

export interface Suggestion extends Partial<MenuItem> {
  id: number;
  pointsSpent?: number;
  isEnabled?: boolean;
}

/** A menu entry that the back end promotes beside the cart. */
export interface PromotedProduct extends MenuItem {
  /** The raw back-end entry. */
  crossSellingItem: {
    id: number;
    product_id: number;
    menuable_id: number;
    menuable_type: MenuableType;
    discount?: number;
  };
  discount: number;
  isPromotedProduct: true;
  isAddedPromotedProduct: boolean;
}

export interface CartValues {
  prices: Prices;
  optimizedPrices: OptimizedPrices | null;
  tip: number | TipPreset;
  tipValue: number;
  /** What the customer typed or scanned: a coupon's or a gift card's code. */
  coupon: string | null;
  hasCouponToRead: boolean;
  suggestions: Suggestion[];
  promotedProducts: PromotedProduct[];
  cartRules: CartRule | null;
  offerCompletions: OfferCompletion | null;
  /** An order is being prepared. */
  loadingOrder: boolean;
  optimizedCart: OptimizedPrices | null;
  suggestivePromo: SuggestedPromo[];
  /** When the cart was last changed; a string when restored from the device. */
  updatedAt: Date | string | null;
  /** The tax number for the invoice, in Portugal. */
  electronicBillInput: string | null;
}
