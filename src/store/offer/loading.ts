import {getLookupProblem} from '@/platform/http/problem';
import {productTypes} from '@/utils/products';

import {EVENTS} from '../analytics/events';
import {serializeItemForViewItem} from '../analytics/serializers';
import {getItems} from '../cart/selectors';
import {storeChoiceSelector} from '../delivery/selectors';
import type {ApiResponse, PlainAction, Thunk} from '../types';

import {actions} from './actionTypes';
import {usesOrderBuilder} from './mode';
import {normalizeOffer} from './normalisers';
import {calculateOfferPrice} from './pricing';
import {getOfferById} from './service';
import {setStep} from './steps';
import type {OfferGroup, RawOffer, StepSelection} from './types';
import {clearTarget, fetching, onOfferLoaded, update} from './values';
import {beginVisit, discardOffer, watchVisit} from './visit';

export interface OfferFromCart {
  cartIndex: number;
  offerId: number;
  /** The line's choices. Without them only the first step is filled: the others are as their screens open. */
  groupProducts?: readonly StepSelection[];
  /** Runs once every step is filled and the price request has ended, even if that one failed. */
  onPriced?: () => void;
}

const requestOffer =
  (offerId: number, isOver: () => boolean): Thunk<Promise<ApiResponse<RawOffer>>> =>
  (dispatch, getState) => {
    const choice = storeChoiceSelector(getState());
    return dispatch(
      fetching({
        type: actions.GET_OFFER_BY_ID,
        service: getOfferById,
        payload: {...choice, offerId},
        isStale: isOver,
        successSelector: ({data}) => ({...normalizeOffer(data), ...choice}),
        failureSelector: getLookupProblem,
      }),
    );
  };

const failOffer = (response: ApiResponse): PlainAction =>
  update(actions.GET_OFFER_BY_ID_FAILURE, getLookupProblem(response));

/** Loads an offer to be filled. Without the order builder, a step of pizzas opens on its first one. */
const getOffer =
  (offerId: number, step = 0): Thunk<Promise<void>> =>
  async (dispatch, getState, {analytics, pizza}) => {
    const isOver = beginVisit();
    const formerId = getState().offer.currentOffer.id;
    const {ok, data} = await dispatch(requestOffer(offerId, isOver));
    if (!ok || !data) return;

    dispatch(analytics.logEvent(EVENTS.VIEW_ITEM(serializeItemForViewItem({item: data}))));
    const isOtherOffer = data.id !== formerId;
    const hasOrderBuilder = usesOrderBuilder(getState());
    if (isOtherOffer) dispatch(clearTarget('selectedOfferItems'));
    if (isOtherOffer || hasOrderBuilder) dispatch(clearTarget('price'));

    const opensOnPizza = data.groups[step]?.product_offer_groups[0]?.menuable_type === productTypes.PIZZA_VARIANT;
    if (opensOnPizza && !hasOrderBuilder) {
      const response = await dispatch(pizza.setCurrentOfferStepPizzaValues(step));
      if (isOver()) return;
      if (!response.ok) dispatch(failOffer(response));
    }
    dispatch(onOfferLoaded());
  };

/** Puts a cart line's choice into its step. Resolves to the response for its recipe, if it is a pizza. */
const fillStep =
  (step: number, selection: StepSelection): Thunk<Promise<ApiResponse | undefined>> =>
  async (dispatch, _getState, {pizza}) => {
    if (selection.menuableType === productTypes.PIZZA_VARIANT) {
      return dispatch(pizza.setCurrentOfferStepPizzaValues(step, selection.menuableId, selection));
    }
    dispatch(setStep(actions.ADD_CURRENT_STEP_ITEM, step, selection));
    return undefined;
  };

const findSelection = (chosen: readonly StepSelection[] | undefined, group: OfferGroup | undefined) =>
  chosen?.find(({offerGroupId}) => offerGroupId === group?.id);

/** Fills one step of the current offer from a cart line. An optional step that the line left out stays empty. */
const setOfferStepItem =
  (cartIndex: number, step: number): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isOver = watchVisit();
    const state = getState();
    const selection = findSelection(getItems(state)[cartIndex]?.groupProducts, state.offer.currentOffer.groups?.[step]);
    const response = selection && (await dispatch(fillStep(step, selection)));
    if (isOver()) return;
    dispatch(response && !response.ok ? failOffer(response) : onOfferLoaded());
    if (selection && !response) await dispatch(calculateOfferPrice());
  };

/** Loads the offer of a cart line with the line's choices. If one of its pizzas fails to load, so does the offer. */
const setOfferFromCart =
  ({cartIndex, offerId, groupProducts, onPriced}: OfferFromCart): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isOver = beginVisit();
    const loading = dispatch(requestOffer(offerId, isOver));
    dispatch(discardOffer());
    dispatch(clearTarget('price'));
    if (!(await loading).ok) return;
    if (!groupProducts?.length) return dispatch(setOfferStepItem(cartIndex, 0));

    const responses = await Promise.all(
      (getState().offer.currentOffer.groups ?? []).map((group, step) => {
        const selection = findSelection(groupProducts, group);
        return selection && dispatch(fillStep(step, selection));
      }),
    );
    if (isOver()) return;
    const failure = responses.find(response => response && !response.ok);
    if (failure) {
      dispatch(discardOffer());
      dispatch(failOffer(failure));
      return;
    }

    dispatch(onOfferLoaded());
    await dispatch(calculateOfferPrice());
    if (!isOver()) onPriced?.();
  };

export default {getOffer, setOfferFromCart, setOfferStepItem, onOfferLoaded};
