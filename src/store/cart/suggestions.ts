import {camelKeys, type SnakeKeys} from '@/utils/keys';

import {storeChoiceSelector} from '../delivery/selectors';
import {isForFormerMenu} from '../menu/selectors';
import type {FetchingAction, PlainAction, RootState, Thunk, KeyedType} from '../types';

import {actions} from './actionTypes';
import {itemsToCartItems, menuItemToCartItem} from './conversions';
import {normalizePromotedProductsResponse, normalizeSuggestionsResponse} from './normalisers';
import {getItems} from './selectors';
import * as cartService from './service';
import type {PromotedProduct, RawPromotedProduct, SuggestedProduct, Suggestion} from './types';
import {type CartUpdate, updateCart} from './updateCart';
import {fetching, update} from './values';

export const getSuggestionRequest = (state: RootState): cartService.SuggestionRequest => ({
  ...storeChoiceSelector(state),
  cart: itemsToCartItems(getItems(state), false),
});

const getPromotedProducts = (): FetchingAction<cartService.SuggestionRequest, RawPromotedProduct[]> =>
  fetching({
    type: actions.GET_PROMOTED_PRODUCTS,
    service: cartService.getPromotedProducts,
    payload: getSuggestionRequest,
    latest: true,
    isStale: isForFormerMenu,
    successSelector: ({data}, {menu}) => normalizePromotedProductsResponse(data ?? [], menu.menuList),
  });

const getSuggestions = (): FetchingAction<cartService.SuggestionRequest, SnakeKeys<SuggestedProduct>[]> =>
  fetching({
    type: actions.GET_SUGGESTIONS,
    service: cartService.getSuggestions,
    payload: getSuggestionRequest,
    latest: true,
    isStale: isForFormerMenu,
    successSelector: ({data}, {menu}) => normalizeSuggestionsResponse(camelKeys(data ?? []), menu.menuList),
  });

const changePromotedProduct = (
  type: KeyedType<'promotedProducts'>,
  id: number | undefined,
  field: keyof PromotedProduct,
) => {
  const element = {keyTarget: 'id', key: id, arrayTarget: field};
  return (value: unknown): PlainAction => ({...update(type, value), ...element});
};

/** Marks a promoted product as added. */
export const addPromotedProduct = (id?: number): PlainAction =>
  changePromotedProduct(actions.ADD_PROMOTED_PRODUCT, id, 'isAddedPromotedProduct')(true);

const changePromotedProductVariant = (id: number, variantId: number): PlainAction =>
  changePromotedProduct(actions.CHANGE_PROMOTED_PRODUCT_VARIANT, id, 'selectedVariantId')(variantId);

const addPromotedProductToCart = (product: PromotedProduct): CartUpdate =>
  updateCart(
    {type: actions.ADD_CART_ITEM, item: menuItemToCartItem(product)},
    {typeProduct: 'crossSelling', injections: {withPostSuccess: dispatch => dispatch(addPromotedProduct(product.id))}},
  );

const addSuggestedItemToCart =
  (product: Suggestion): Thunk<Promise<unknown>> =>
  (dispatch, _getState, {loyalties}) => {
    const item = menuItemToCartItem(product);
    const typeProduct = 'upselling';
    if (product.withLoyalty)
      return dispatch(loyalties.redeemLoyalty({...item, typeProduct, pointsSpent: product.pointsSpent}));
    return dispatch(updateCart({type: actions.ADD_CART_ITEM, item}, {typeProduct}));
  };

export default {
  getPromotedProducts,
  getSuggestions,
  changePromotedProductVariant,
  addPromotedProductToCart,
  addSuggestedItemToCart,
};
