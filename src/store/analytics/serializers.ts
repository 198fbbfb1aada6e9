import {MONEY_CODE} from '@/config/country';
import {getTotalTaxes} from '@/utils/prices';
import {isComplement, isMakeYourPizzaCategory, isOffer, isPizza, pizzaCategories} from '@/utils/products';
import {filterByProp} from '@/utils/records';

import type {CartItem, Prices, ProductOrigin} from '../cart/types';
import type {Product} from '../menu/types';
import type {Order, OrderItem} from '../order/types';

import {ANALYTICS_CURRENCY_CODE, ITEM_CATEGORY, PURCHASE, TYPE_PRODUCT} from './constants';

/** The fields of a cart line, an order's line or a viewed product that e-commerce events report. */
export interface ReportedLine extends Pick<
  CartItem,
  | 'offerId'
  | 'menuableId'
  | 'name'
  | 'variantName'
  | 'halves'
  | 'crust'
  | 'size'
  | 'category'
  | 'price'
  | 'total'
  | 'quantity'
  | 'isGiftCard'
  | 'giftCardId'
  | 'amount'
> {
  offerType?: string;
  menuableType?: string;
  typeProduct?: ProductOrigin;
}

const ORDER_FIELDS = ['id', 'totalPrice', 'items', 'coupon', 'paymentMethod', 'delivery', 'taxes'] as const;

/** What purchases report of an order: nothing about who ordered it. */
export type ReportedOrder = Pick<Order, (typeof ORDER_FIELDS)[number]>;

export interface AnalyticsItem {
  item_id: string;
  item_name?: string;
  item_brand: string;
  item_category?: string;
  item_category2?: ProductOrigin;
  item_variant?: string;
  price?: number;
  quantity?: number;
}

/** Whether one unit or the whole line was removed. */
export type RemovalMode = 'removeCartItem' | 'removeAllCartItem';

const BRAND = 'QZ';
const currency = ANALYTICS_CURRENCY_CODE ?? MONEY_CODE;

const getItemCategory = ({halves, category}: ReportedLine, type?: string) => {
  if (isOffer(type)) return ITEM_CATEGORY.OFFER;
  if (halves) return ITEM_CATEGORY.PIZZA_BY_HALVES;
  if (isMakeYourPizzaCategory(category)) return ITEM_CATEGORY.BYOP;
  return isPizza(type) ? ITEM_CATEGORY.PIZZA : category;
};

const getItemVariant = ({name, variantName, size, crust}: ReportedLine, type?: string) => {
  if (isOffer(type)) return name;
  return isPizza(type) ? [size, crust].filter(Boolean).join('-') : variantName;
};

export const getItem = (line: ReportedLine, mode?: RemovalMode): AnalyticsItem => {
  const type = line.offerType ?? line.menuableType;
  const isOneUnit = mode === 'removeCartItem';
  return {
    item_id: String(line.offerId ?? line.menuableId ?? ''),
    item_name: line.name,
    item_brand: BRAND,
    item_category: getItemCategory(line, type),
    item_category2: line.typeProduct ?? TYPE_PRODUCT.CART,
    item_variant: getItemVariant(line, type),
    price: isOneUnit ? line.price : line.total,
    quantity: isOneUnit ? 1 : line.quantity,
  };
};

const getGiftCardItem = ({giftCardId, name, typeProduct, amount}: ReportedLine): AnalyticsItem => ({
  item_id: String(giftCardId ?? ''),
  item_name: name,
  item_brand: BRAND,
  item_category: 'giftcard',
  item_category2: typeProduct,
  item_variant: `gift-${amount}`,
  price: amount,
  quantity: 1,
});

const toItem = (line: ReportedLine, mode?: RemovalMode) =>
  line.isGiftCard ? getGiftCardItem(line) : getItem(line, mode);

export const addCartSerializer = (line: ReportedLine) => ({currency, value: line.total, items: [toItem(line)]});

export const viewItemSerializer = addCartSerializer;

export const removeCartSerializer = (line: ReportedLine, mode: RemovalMode) => ({
  currency,
  value: mode === 'removeCartItem' ? line.price : line.total,
  items: [toItem(line, mode)],
});

export const viewCartSerializer = ({total, items}: Pick<Prices, 'total' | 'items'>) => ({
  currency,
  value: total,
  items: items.map(line => toItem(line)),
});

export const beginCheckoutSerializer = (prices: Pick<Prices, 'total' | 'items' | 'appliedPromos'>) => ({
  ...viewCartSerializer(prices),
  coupon: prices.appliedPromos[0]?.appliedCoupon?.code ?? '',
});

const findCartLine = (lines: readonly CartItem[], {offerId, menuableId, amount}: OrderItem) => {
  if (offerId) return lines.find(line => line.offerId === offerId);
  if (menuableId) return lines.find(line => line.menuableId === menuableId);
  // An order's gift card has neither id.
  const giftCards = lines.filter(line => line.isGiftCard);
  return giftCards.find(line => line.amount === amount) ?? giftCards[0];
};

export const getReportedOrder = (order: Order | null) => filterByProp(order, ORDER_FIELDS);

/** The order's lines, completed with what only the cart knows of them. */
const getOrderItems = (lines: readonly CartItem[], {items}: ReportedOrder) =>
  items.map(item => toItem({...findCartLine(lines, item), ...item}));

const getCouponCode = ({coupon}: ReportedOrder) => coupon?.code ?? '';

export const addPaymentInfoSerializer = (lines: readonly CartItem[], order: ReportedOrder) => ({
  currency,
  value: order.totalPrice,
  coupon: getCouponCode(order),
  payment_type: order.paymentMethod,
  items: getOrderItems(lines, order),
});

export const purchaseSerializer = (lines: readonly CartItem[], order: ReportedOrder) => ({
  currency,
  transaction_id: String(order.id),
  value: order.totalPrice,
  affiliation: BRAND,
  coupon: getCouponCode(order),
  shipping: order.delivery,
  tax: getTotalTaxes(order.taxes),
  items: getOrderItems(lines, order),
});

export const fbPurchaseSerializer = (order: ReportedOrder) => ({
  event: PURCHASE,
  id: BRAND,
  affiliation: BRAND,
  coupon: getCouponCode(order),
  tax: 0,
  shipping: 0,
  transactionId: order.id,
  revenue: order.totalPrice,
  currency: MONEY_CODE,
});

/** A menu entry or one of its variants. */
interface ViewedProduct {
  id?: number;
  menuableId?: number;
  menuableType?: string;
  price?: number;
  category?: string;
  menuable?: Product;
  selectedVariantId?: number;
}

/** An offer as the back end sends it. */
interface ViewedOffer {
  id: number;
  offer_type: string;
  name: string;
  price?: number;
}

interface ViewedItem {
  item: ViewedProduct | ViewedOffer;
  /** Where the item's `selectedVariantId` is looked up. */
  variants?: readonly ViewedProduct[] | null;
  /** Only counts for a half-and-half pizza. */
  price?: number;
  isMakeYourPizza?: boolean;
  isCustomPizza?: boolean;
  isPizzaByHalves?: boolean;
  /** The product offers no choice of variant. */
  nonConfigurableItem?: boolean;
}

const withSelectedVariant = (item: ViewedProduct, variants: ViewedItem['variants']): ViewedProduct => {
  const {selectedVariantId, menuableId, menuableType, menuable} = item;
  if (!selectedVariantId) return item;
  const variant = variants?.find(({id}) => id === selectedVariantId);
  return {...variant, menuableId, menuableType, category: menuable?.category};
};

/** Describes what the customer opened, for `EVENTS.VIEW_ITEM`. */
export const serializeItemForViewItem = ({item, variants, ...view}: ViewedItem): ReportedLine => {
  const viewed = {quantity: 1, typeProduct: TYPE_PRODUCT.MENU};
  if ('offer_type' in item) {
    const {id, offer_type: offerType, name, price} = item;
    return {...viewed, offerId: id, offerType, name, variantName: name, total: price};
  }

  const {menuableId, menuableType, price, category, menuable = {}} = withSelectedVariant(item, variants);
  const {isCustomPizza, isMakeYourPizza, isPizzaByHalves, nonConfigurableItem} = view;
  const customCategory = isMakeYourPizza ? pizzaCategories.MAKE_YOUR_PIZZA : pizzaCategories.BY_HALVES;
  const ownCategory = nonConfigurableItem ? menuable.category : category;
  return {
    ...viewed,
    menuableId,
    menuableType,
    name: nonConfigurableItem ? menuable.name : menuable.productName,
    variantName: nonConfigurableItem && !isComplement(menuableType) ? menuable.productName : menuable.name,
    total: isPizzaByHalves ? view.price : price,
    category: isCustomPizza ? customCategory : ownCategory,
    crust: menuable.crust,
    size: menuable.size,
  };
};
