import api from '@/platform/api';
import {storage} from '@/platform/storage';
import type {SnakeKeys} from '@/utils/keys';

import type {StoreChoice} from '../delivery/types';
import type {SuggestedPromo} from '../offer/types';
import type {RootState} from '../types';

import {buildShoppingCartObject, type ShoppingCart} from './request';
import type {
  CartItem,
  CartRule,
  OfferCompletion,
  RawOptimizedPrices,
  RawPrices,
  RawPromotedProduct,
  SuggestedProduct,
} from './types';

const KEY = '@Cart:cart';

export interface PriceRequest extends ShoppingCart {
  /** The member or guest, whose benefits and used coupons affect the price. */
  externalId?: string;
}

export interface SuggestionRequest extends StoreChoice {
  cart: readonly CartItem[];
}

const post = <Data>(path: string, {externalId, ...cart}: PriceRequest) =>
  api.post<Data>(`/shopping_carts/${path}`, buildShoppingCartObject(cart), {
    headers: {'X-USERID': externalId || null},
    isRepeatable: true,
  });

const suggest =
  <Data>(path: string) =>
  ({cart, storeId, dispatchMethod}: SuggestionRequest) =>
    post<Data>(path, {items: cart, storeId, dispatchMethod});

export const getCartPrices = (request: PriceRequest) => post<RawPrices>('prices', request);

export const getCartPricesOptimization = (request: Omit<PriceRequest, 'giftCard'>) =>
  post<RawOptimizedPrices>('cart_prices_optimizer', {...request, giftCard: null});

export const offerCompletion = (request: Omit<PriceRequest, 'giftCard'>) =>
  post<SnakeKeys<OfferCompletion>[]>('offer_completions', {...request, giftCard: null});

export const checkCartRules = (request: Omit<PriceRequest, 'coupon' | 'giftCard'>) =>
  post<SnakeKeys<CartRule>>('cart_rule', {...request, coupon: null, giftCard: null});

export const getSuggestivePromo = suggest<SnakeKeys<SuggestedPromo>[]>('suggestive_promos');
export const getSuggestions = suggest<SnakeKeys<SuggestedProduct>[]>('suggestive_sells');
export const getPromotedProducts = suggest<RawPromotedProduct[]>('promoted_products');

/** Saves the cart on the device, without the error of a rejected coupon. */
export const setCart = ({couponError: _couponError, ...cart}: RootState['cart']) => storage.set(KEY, cart);

/** Whatever is stored: another version of the app may have written it. */
export const getCart = () => storage.get<unknown>(KEY);

export const removeCart = () => storage.remove(KEY);
