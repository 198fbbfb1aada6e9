import type {SnakeKeys} from '@/utils/keys';

import type {StoreChoice} from '../delivery/types';
import type {Slot} from '../delivery/windows';
import type {MenuableType, MenuItem, MenuVariant, Product} from '../menu/types';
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
  type: 'Offer' | 'Combo' | 'Rule' | 'Coupon';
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
  /** False in an undo step that leaves it as it is. */
  size?: string | false;
  crust?: string | false;
  /** In a combo: the step of the upgraded pizza, and the product that it replaces. */
  offerGroupId?: number;
  groupProduct?: {menuableId?: number; offerGroupId?: number};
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
  description?: string | null;
  withLoyalty?: boolean;
  /** What undoing an accepted upsell restores; false once it is undone. */
  upsellingVariantUndo?: {variant: UpsellingVariant; undo: UpsellingVariant} | false;
  /** Its position in the cart, on lines that are shown apart from the others. */
  cartIndex?: number;
  typeProduct?: ProductOrigin;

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
  /** The offer's price without surcharges. */
  minPrice?: number;

  ruleId?: number | null;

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

/** What a line can be made from: a menu entry, a promoted or suggested product, a built pizza or another line. */
export interface Sellable extends CartItem {
  id?: number;
  menuable?: Product;
  variants?:
    | readonly (Pick<MenuVariant, 'id' | 'name' | 'menuableId' | 'menuableType' | 'menuable'> & {price?: number})[]
    | null;
  selectedVariantId?: number;
  isPromotedProduct?: boolean;
  crossSellingItem?: RawPromotedProduct;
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
  pricedFor?: PricingTerms;
  /** The code that a change of store has taken off. It stays here until another one is applied. */
  lostCode?: string;
}

/** What prices depend on besides the lines. As long as none of it has changed, they are the right ones to show. */
export interface PricingTerms extends StoreChoice {
  /** The `externalId` of the member or guest whose cart it is. */
  customer?: string;
  /** The coupon or gift card that the request carried. */
  code?: string;
}

export type RawPrices = SnakeKeys<Omit<Prices, 'quantity' | 'typeProduct' | 'itemCategory' | 'pricedFor' | 'lostCode'>>;

/** The same products for less, when the back end found them. */
export interface OptimizedPrices extends Prices {
  optimizedItems?: {menuableId: number}[];
}

export type RawOptimizedPrices = RawPrices & SnakeKeys<Pick<OptimizedPrices, 'optimizedItems'>>;

/** A product that the cart could have at a special price. */
export interface CartRule {
  id: number;
  ruleableId: number;
  ruleableType: MenuableType;
  ruleable: {name: string; dropdownText?: string; size?: string; crust?: string};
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

/** A product that the back end suggests, before it is matched with the menu. */
export interface SuggestedProduct extends Product {
  id: number;
  menuableId: number;
  menuableType: MenuableType;
  price?: number;
  priceCurrency?: string;
  points?: number;
  productDescription?: string;
}

export interface Suggestion extends Omit<MenuItem, 'variants'> {
  /** The sauces to choose from. */
  variants: MenuItem[];
  quantity?: number;
  withLoyalty?: boolean;
  pointsSpent?: number;
  isEnabled?: boolean;
}

export interface RawPromotedProduct {
  id: number;
  product_id?: number;
  menuable_id: number;
  menuable_type: MenuableType;
  product_name?: string;
  name?: string;
  size?: string | null;
  price?: number;
  discount?: number;
}

/** A menu entry that the back end promotes beside the cart. */
export interface PromotedProduct extends MenuItem {
  crossSellingItem: RawPromotedProduct;
  discount: number;
  isPromotedProduct: true;
  isAddedPromotedProduct: boolean;
}

/** What the customer has asked for beside the food. It goes with the order. */
export type OrderWishes = Pick<
  CartValues,
  'electronicBillRequired' | 'electronicBillInput' | 'freeGarlicSauces' | 'tip' | 'tipValue'
>;

export interface CartValues {
  prices: Prices;
  /** When the order is wanted; null means as soon as possible. It may have passed: `slotSelector` tells. */
  slot: Slot | null;
  optimizedPrices: OptimizedPrices | null;
  tip: number;
  /** The chosen preset, or null for an amount that the customer typed. */
  tipValue: number | null;
  /** What the customer typed or scanned: a coupon's or a gift card's code. */
  coupon: string | null;
  hasCouponToRead: boolean;
  suggestions: Suggestion[];
  promotedProducts: PromotedProduct[];
  cartRules: CartRule | null;
  offerCompletions: OfferCompletion[] | null;
  /** An order is being prepared. */
  loadingOrder: boolean;
  optimizedCart: OptimizedPrices | null;
  suggestivePromo: SuggestedPromo[];
  /** When the cart was last changed; a string when restored from the device. */
  updatedAt: Date | string | null;
  /** When the back end last priced the cart, in milliseconds since the epoch; null when restored from the device. */
  pricedAt: number | null;
  /** The customer wants an electronic bill. The order carries their company's id or tax number, not this flag. */
  electronicBillRequired: boolean;
  /** The tax number for the invoice, in Portugal. */
  electronicBillInput: string | null;
  freeGarlicSauces: boolean;
}
