import {camelKeys} from '@/utils/keys';
import {productCategories, requiresSauce} from '@/utils/products';

import {findEntryOfLine} from '../menu/lookups';
import type {MenuItem} from '../menu/types';

import {countUnits} from './helpers';
import {getCartItem} from './identity';
import {addOptimizedCartItem} from './listOperations';
import {buildOfferName} from './names';
import type {
  CartItem,
  OptimizedPrices,
  Prices,
  PromotedProduct,
  RawOptimizedPrices,
  RawPrices,
  RawPromotedProduct,
  SuggestedProduct,
  Suggestion,
} from './types';

const completeLine = (priced: CartItem): CartItem => ({
  ...priced,
  productMenuableId: priced.productMenuableId ?? priced.menuableId,
  withLoyalty: (priced.pointsSpent ?? 0) > 0,
});

/** Lays each priced line over the one sent at its position. Throws when they don't pair up: the prices would be wrong. */
export const normalizeCartResponse = (data: RawPrices | null | undefined, sent: readonly CartItem[]): Prices => {
  const prices = camelKeys(data) as Omit<Prices, 'quantity'> | null;
  const priced = prices?.items ?? [];
  if (!prices || priced.length !== sent.length) throw new Error('The priced cart does not match the lines sent.');

  const items = priced.map((line, index) => ({
    ...sent[index],
    ...completeLine(line),
    variantName: line.variantName || sent[index]?.variantName,
  }));
  return {...prices, appliedPromos: prices.appliedPromos ?? [], items, quantity: countUnits(items)};
};

/** The optimizer regroups the lines, so they are matched with the current ones by what they sell. */
export const normalizeOptimizeResponse = (data: RawOptimizedPrices, current: readonly CartItem[]): OptimizedPrices => {
  const optimized = camelKeys(data) as Omit<OptimizedPrices, 'quantity'>;
  // Only the device knows what tells gift cards apart. Without it they would all merge into one.
  const giftCards = current.filter(line => line.isGiftCard);
  const lines = optimized.items.map(line => ({
    ...(line.receiver && giftCards.shift()),
    ...completeLine(line),
    variantName: getCartItem(line, current)?.variantName || buildOfferName(line.groupProducts),
  }));
  const items = lines.reduce<CartItem[]>((merged, line) => addOptimizedCartItem(line, merged), []);
  return {...optimized, items, quantity: countUnits(lines)};
};

export const normalizeSuggestionsResponse = (
  products: readonly SuggestedProduct[],
  menuList: readonly MenuItem[],
): Suggestion[] => {
  const sauces = menuList.filter(({menuable}) => menuable.category === productCategories.SAUCE);
  return products.map(product => {
    const {id, menuableId, menuableType, price, priceCurrency, pictures, category, sideCategory} = product;
    const entry = findEntryOfLine(product, menuList);
    const isAlcohol = entry?.menuable.isAlcohol;
    return {
      id,
      menuableId,
      menuableType,
      price,
      priceCurrency,
      pointsSpent: product.points,
      description: product.productDescription || product.description,
      menuable: {name: product.productName || product.name, pictures, category, sideCategory, isAlcohol},
      variants: requiresSauce(product) ? sauces : [],
      isEnabled: Boolean(entry),
    };
  });
};

/** The promoted products that are on the menu. */
export const normalizePromotedProductsResponse = (
  promoted: readonly RawPromotedProduct[],
  menuList: readonly MenuItem[],
): PromotedProduct[] =>
  promoted.flatMap(crossSellingItem => {
    const entry = menuList.find(({menuableId}) => menuableId === (crossSellingItem.product_id ?? crossSellingItem.id));
    if (!entry) return [];
    return {
      ...entry,
      menuable: {...entry, ...entry.menuable},
      crossSellingItem,
      discount: crossSellingItem.discount ?? 0,
      variants: entry.variants ?? [],
      isPromotedProduct: true,
      isAddedPromotedProduct: false,
    };
  });
