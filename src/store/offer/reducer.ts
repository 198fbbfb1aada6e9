import {isEmptyObject} from '@/utils/records';

import {actions as cartActions} from '../cart/actionTypes';
import type {CartItem, Prices} from '../cart/types';
import {onModifyArrayElement} from '../pizza/handlers';
import {createSliceReducer, withRequests, type WithRequests} from '../slice';

import {actions} from './actionTypes';
import {STEP} from './constants';
import {isPromoFromPromoSelling} from './promoFinders';
import type {LoadedOffer, Offer, Promotion, Selections, StepSelection, SuggestedPromo} from './types';

interface OfferValues {
  /** The offer being filled. */
  currentOffer: Partial<Offer>;
  promotions: Promotion[];
  selectedOfferItems: Selections;
  /** The steps that the customer has emptied, as opposed to those not yet filled from the edited line. */
  declinedSteps: number[];
  price: number;
  /** The price with the pizza being changed in place of its step's selection. */
  currentProductPrice: number;
  /** The suggested promotion that was applied to the cart. */
  selectedPromo: SuggestedPromo | never[];
  promosToRender: SuggestedPromo[];
}

const values: OfferValues = {
  currentOffer: {},
  promotions: [],
  selectedOfferItems: {},
  declinedSteps: [],
  price: 0,
  currentProductPrice: 0,
  selectedPromo: [],
  promosToRender: [],
};

interface SilentValues {
  /** The lines that the applied promotion took units from, each with the quantity taken. */
  replacedItems?: CartItem[];
  /** Each offer's last record, by its id. It may be out of date, so nothing is chosen from it: see `knownOfferSelector`. */
  knownOffers?: Record<number, LoadedOffer>;
}

const initialState: WithRequests<OfferValues> & SilentValues = withRequests(values);

type State = typeof initialState;

const setStep = ({selectedOfferItems}: State, action: object): Partial<State> => {
  const {currentStep, payload} = action as {currentStep: number; payload: StepSelection};
  return {selectedOfferItems: {...selectedOfferItems, [STEP + currentStep]: payload}};
};

/** A suggested promotion counts as applied only while its line is in the cart. */
const keepPromoIn = (lines: readonly CartItem[], {selectedPromo}: State): Partial<State> =>
  isEmptyObject(selectedPromo) || lines.some(line => isPromoFromPromoSelling(selectedPromo, line))
    ? {}
    : {selectedPromo: {}, replacedItems: []};

export default createSliceReducer(initialState, actions, {
  handlers: {
    // The offer counts as loading until its steps have loaded too, which OFFER_LOADED signals.
    [actions.GET_OFFER_BY_ID_SUCCESS]: ({knownOffers}, {payload}: {payload: LoadedOffer}) => ({
      currentOffer: payload,
      currentOfferError: null,
      knownOffers: {...knownOffers, [payload.id]: payload},
    }),
    [actions.OFFER_LOADED]: () => ({currentOfferLoading: false}),
    // These supersede a request that has failed or is still pending.
    [actions.CONFIRM_PROMOTIONS]: (_state, {payload}) => ({
      promotions: payload,
      promotionsLoading: false,
      promotionsError: null,
    }),
    [actions.ADD_CURRENT_STEP_ITEM]: setStep,
    [actions.ADD_CURRENT_STEP_PIZZA]: setStep,
    [actions.CLEAR_TARGET]: (_state, {target}) => ({[target]: initialState[target as keyof OfferValues]}),
    [actions.CHANGE_PROMOTION_VARIANT]: onModifyArrayElement(),
    [cartActions.UPDATE_CART_PRICES_SUCCESS]: (state, {payload}) => keepPromoIn((payload as Prices).items, state),
    [cartActions.CLEAR_VALUE]: state => keepPromoIn([], state),
  },
});
