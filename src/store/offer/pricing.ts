import {getLookupProblem} from '@/platform/http/problem';

import {getCartPrices, type PriceRequest} from '../cart/service';
import type {RawPrices} from '../cart/types';
import {storeChoiceSelector} from '../delivery/selectors';
import {getOrderablePizza} from '../pizza/orderable';
import type {FetchingAction, RootState, Thunk, KeyedType} from '../types';

import {actions} from './actionTypes';
import type {StepSelection} from './types';
import {fetching} from './values';

/** The pizza being built for a group, as that step's selection. None until it has loaded. */
export const getStepPizza = (state: RootState, offerGroupId: number): StepSelection | undefined => {
  const item = getOrderablePizza(state, offerGroupId);
  return item?.menuableId ? {offerGroupId, ...item, menuableId: item.menuableId} : undefined;
};

const isForFormerOffer = (state: RootState, _request: PriceRequest, atStart: RootState) =>
  state.offer.currentOffer !== atStart.offer.currentOffer;

/** Prices a cart that holds nothing but the current offer with these products. */
const requestPrice = (
  type: KeyedType<'price' | 'currentProductPrice'>,
  groupProducts: StepSelection[],
): FetchingAction<PriceRequest, RawPrices> =>
  fetching({
    type,
    service: getCartPrices,
    payload: state => {
      const {id: offerId, offerType} = state.offer.currentOffer;
      const items = [{offerId, offerType, groupProducts, quantity: 1}];
      return {...storeChoiceSelector(state), externalId: state.auth.currentUser?.externalId, items};
    },
    latest: true,
    perCustomer: true,
    isStale: isForFormerOffer,
    failureSelector: getLookupProblem,
    successSelector: ({data}) => {
      if (typeof data?.subtotal !== 'number') throw new Error('The priced offer has no subtotal.');
      return data.subtotal;
    },
  });

/** Prices the offer as it is filled now. `onPriced` runs when the request has ended, however it ended. */
export const calculateOfferPrice =
  (onPriced?: () => void): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    await dispatch(requestPrice(actions.GET_OFFER_PRICE, Object.values(getState().offer.selectedOfferItems)));
    onPriced?.();
  };

/** Prices the offer with the pizza being changed in place of its step's selection. `onPriced` runs on success only. */
const calculateCurrentProductPrice =
  (offerGroupId: number, onPriced?: () => void): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    const state = getState();
    const changed = getStepPizza(state, offerGroupId);
    if (!changed) return;

    const others = Object.values(state.offer.selectedOfferItems).filter(other => other.offerGroupId !== offerGroupId);
    const {ok} = await dispatch(requestPrice(actions.GET_CURRENT_PRODUCT_PRICE, [...others, changed]));
    if (ok) onPriced?.();
  };

export default {calculateOfferPrice, calculateCurrentProductPrice};
