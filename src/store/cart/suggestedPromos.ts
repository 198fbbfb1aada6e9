import {COUPON_ERRORS, getResponseError} from '@/utils/errors';
import {camelKeys} from '@/utils/keys';

import {shouldUsePinnedDeliverySelector} from '../checkout/selectors';
import {storeChoiceSelector} from '../delivery/selectors';
import {isForFormerMenu} from '../menu/selectors';
import {selectPromo} from '../offer/promoLines';
import type {SuggestedPromo} from '../offer/types';
import type {ApiResponse, FetchingAction, RootState} from '../types';

import {actions} from './actionTypes';
import {itemsToCartItems} from './conversions';
import {getPriceRequest} from './pricing';
import {getItems} from './selectors';
import * as cartService from './service';
import {getSuggestionRequest} from './suggestions';
import type {CartItem} from './types';
import {fetching} from './values';

/** What the customer would pay for the lines, with the cart's code unless it is refused for them. */
const getTotal = async (
  lines: readonly CartItem[],
  state: RootState,
  code = state.cart.coupon,
): Promise<number | undefined> => {
  const response = await cartService.getCartPrices(getPriceRequest(state, lines, code));
  if (response.ok) return response.data?.total;
  const isCodeRefused = code && COUPON_ERRORS.includes(getResponseError(response).description ?? '');
  return isCodeRefused ? getTotal(lines, state, null) : undefined;
};

/** A code may be refused beside a promotion or take off less, and a smaller sum may lose the free delivery. */
const canEatSaving = (state: RootState) =>
  Boolean(state.cart.coupon) || (shouldUsePinnedDeliverySelector(state) && !state.cart.prices.delivery);

/** The promotion with what it really saves, or nothing if the cart would cost no less. */
const checkSaving = async (promotion: SuggestedPromo, state: RootState): Promise<SuggestedPromo[]> => {
  const chosen = selectPromo(promotion, itemsToCartItems(getItems(state), false));
  const total = chosen && (await getTotal(chosen.lines, state));
  const saving = total === undefined ? 0 : Math.round((state.cart.prices.total - total) * 100) / 100;
  return saving > 0 ? [{...promotion, saving}] : [];
};

const findPromos = async (state: RootState): Promise<ApiResponse<SuggestedPromo[]>> => {
  const response = await cartService.getSuggestivePromo(getSuggestionRequest(state));
  if (!response.ok) return response;
  const promotions: SuggestedPromo[] = camelKeys(response.data ?? []);
  if (!canEatSaving(state)) return {...response, data: promotions};
  const checked = await Promise.all(promotions.map(promotion => checkSaving(promotion, state)));
  return {...response, data: checked.flat()};
};

export const getSuggestivePromo = (): FetchingAction<RootState, SuggestedPromo[]> =>
  fetching({
    type: actions.GET_SUGGESTIVE_PROMO,
    service: findPromos,
    payload: state => state,
    latest: true,
    isStale: (state, asked, atStart) => isForFormerMenu(state, storeChoiceSelector(asked), atStart),
    successSelector: ({data}) => data ?? [],
  });
