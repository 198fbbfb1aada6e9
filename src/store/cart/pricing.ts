import {hasAuthHeader} from '@/platform/api';
import {API_ERROR_CODES} from '@/utils/errors';
import {compareTwoObjects} from '@/utils/records';

import {getOrderChoice, storeChoiceSelector} from '../delivery/selectors';
import type {StoreChoice} from '../delivery/types';
import {isStaleResponse} from '../fetching';
import {isForFormerMenu} from '../menu/selectors';
import {isPayableWith} from '../payment/selection';
import {watchSession} from '../sessionChanges';
import type {ApiResponse, Injections, PlainAction, RootState, Thunk} from '../types';

import {actions} from './actionTypes';
import {getCodeToSend} from './code';
import {itemsSerializer} from './conversions';
import {normalizeCartResponse} from './normalisers';
import {getItems} from './selectors';
import {getCartPrices, type PriceRequest} from './service';
import type {CartItem, Prices, PricingTerms, ProductOrigin, RawPrices} from './types';
import {fetching, set, update} from './values';

export interface EditOptions {
  /** `withPreFetch` runs before each request, `withPostSuccess` once the priced cart is stored. */
  injections?: Pick<Injections<RawPrices>, 'withPreFetch' | 'withPostSuccess'>;
  /** Where the edit was made, for the analytics. */
  typeProduct?: ProductOrigin;
  itemCategory?: string;
  /** A failure opens no dialog, and leaves the stored cart as it is. A function is asked when it fails. */
  isQuiet?: boolean | (() => boolean);
}

/** The store and method of the price request under way. */
let running: StoreChoice | undefined;

const setPricesLoading = (isLoading: boolean): PlainAction => set(actions.SET_CART_LOADING, isLoading);

/** Unlocks the cart, unless a price request is under way: a second edit would undo the first. */
export const setPricesLoadingFalse = (): Thunk => dispatch => {
  if (!running) dispatch(setPricesLoading(false));
};

/** The cart takes one edit at a time. Only a change of store or method can't wait, and replaces the request. */
export const isCartLocked = (state: RootState): boolean => {
  const {storeId, dispatchMethod} = storeChoiceSelector(state);
  const isReplaceable = running && (running.storeId !== storeId || running.dispatchMethod !== dispatchMethod);
  return state.cart.pricesLoading && !isReplaceable;
};

/** Whether the cart was emptied or got other lines meanwhile. Every edit sets `updatedAt`, and only emptying resets it. */
const isReplaced = (state: RootState, atStart: RootState) =>
  state.cart.updatedAt === null || getItems(state) !== getItems(atStart);

const codeOf = ({cart}: RootState) => cart.coupon || null;

/** Whose cart it is. A start may not know yet who the customer is, and then it is still theirs who had it before. */
const getCustomer = ({auth, cart}: RootState) =>
  auth.currentUser?.externalId ?? (hasAuthHeader() ? cart.prices.pricedFor?.customer : undefined);

/** What the lines would be priced for now. */
export const getPricingTerms = (state: RootState, lines: readonly CartItem[]): PricingTerms => {
  const {coupon, giftCard} = getCodeToSend(codeOf(state), lines);
  return {
    ...getOrderChoice(state, lines),
    customer: getCustomer(state),
    code: coupon ?? giftCard ?? undefined,
  };
};

/** The request that prices the lines for this store and customer, with this code if it may go with them. */
export const getPriceRequest = (
  state: RootState,
  lines: readonly CartItem[],
  code = state.cart.coupon,
): PriceRequest => {
  const items = itemsSerializer(lines);
  return {...getOrderChoice(state, lines), ...getCodeToSend(code, items), externalId: getCustomer(state), items};
};

const getLostCode = ({pricedFor, lostCode}: Prices, {code, customer}: PricingTerms): string | undefined =>
  code || pricedFor?.customer !== customer ? undefined : lostCode;

/** A line that the edit hasn't changed stays the same object, so that its row doesn't re-render. */
const keepUnchanged = (lines: CartItem[], former: readonly CartItem[]) =>
  lines.map((line, index) => {
    const before = former[index];
    return before && compareTwoObjects(before, line) ? before : line;
  });

/** Refuses a coupon that requires a payment method which this order can't be paid with, as the back end refuses others. */
const checkCoupon = (response: ApiResponse<RawPrices>, state: RootState): ApiResponse<RawPrices> => {
  const coupon = response.ok ? response.data?.applied_promos?.[0]?.applied_coupon : undefined;
  if (isPayableWith(state, coupon?.payment_method)) return response;
  // The back end's own message blames the store.
  return {ok: false, problem: 'CLIENT_ERROR', data: {code: 9007, description: API_ERROR_CODES.e1150}};
};

/**
 * Has the lines priced and stores the result. If the code or the menu changes meanwhile, they are priced again. The
 * response is stale if the cart was emptied or filled anew, the customer changed or another request took over.
 */
export const priceLines =
  (lines: readonly CartItem[], options: EditOptions): Thunk<Promise<ApiResponse<RawPrices>>> =>
  async (dispatch, getState) => {
    const {injections: {withPreFetch, withPostSuccess} = {}, typeProduct = 'menu', itemCategory} = options;
    const atStart = getState();
    const hasSessionChanged = watchSession();
    const request = getPriceRequest(atStart, lines);
    const {items} = request;
    const pricedFor = getPricingTerms(atStart, items);
    const choice = storeChoiceSelector(atStart);
    const isOutdated = (state: RootState) =>
      codeOf(state) !== codeOf(atStart) || isForFormerMenu(state, choice, atStart);

    const unlock = () => {
      if (running !== choice) return;
      running = undefined;
      if (getState().cart.pricesLoading) dispatch(setPricesLoading(false));
    };

    running = choice;
    try {
      const response = await dispatch(
        fetching({
          type: actions.UPDATE_CART_PRICES,
          service: async (query: PriceRequest) => checkCoupon(await getCartPrices(query), getState()),
          payload: request,
          latest: true,
          perCustomer: true,
          isStale: state => isReplaced(state, atStart) || isOutdated(state),
          successSelector: ({data}, state) => {
            const prices = normalizeCartResponse(data, items);
            return {
              ...prices,
              items: keepUnchanged(prices.items, getItems(state)),
              typeProduct,
              itemCategory,
              pricedFor,
              lostCode: getLostCode(state.cart.prices, pricedFor),
            };
          },
          injections: {
            withPreFetch: next => {
              next(update(actions.UPDATE_CART_PRICES));
              withPreFetch?.(next);
            },
            withPostSuccess: (...response) => {
              // First, because what follows may open the cart, which is priced again unless its prices are recent.
              dispatch(set(actions.SET_PRICED_AT, Date.now()));
              withPostSuccess?.(...response);
            },
            withFailure: unlock,
          },
        }),
      );
      const isStillWanted = running === choice && !hasSessionChanged() && !isReplaced(getState(), atStart);
      return isStaleResponse(response) && isStillWanted ? await dispatch(priceLines(lines, options)) : response;
    } finally {
      unlock();
    }
  };
