import type {CartItem} from '../cart/types';
import {onModifyArrayElement} from '../pizza/handlers';
import {createSliceReducer, withRequests, type WithRequests} from '../slice';

import {actions} from './actions';
import type {Offer, Promotion, StepSelection, SuggestedPromo} from './types';

interface OfferValues {
  /** The offer being filled. */
  currentOffer: Partial<Offer>;
  promotions: Promotion[];
  promotedPromotions: Promotion[];
  /** By "Step" and the step's number from 0, in the order in which the steps were first filled. */
  selectedOfferItems: Record<string, StepSelection>;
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
  promotedPromotions: [],
  selectedOfferItems: {},
  price: 0,
  currentProductPrice: 0,
  selectedPromo: [],
  promosToRender: [],
};

/** Also holds the cart lines that the last suggested promotion removed, if any. */
const initialState: WithRequests<OfferValues> & {replacedItems?: CartItem[]} = withRequests(values);

type State = typeof initialState;

const setStep = ({selectedOfferItems}: State, action: object): Partial<State> => {
  const {currentStep, payload} = action as {currentStep: number; payload: StepSelection};
  return {selectedOfferItems: {...selectedOfferItems, [`Step${currentStep}`]: payload}};
};

export default createSliceReducer(initialState, actions, {
  handlers: {
    // The offer counts as loading until its steps have loaded too, which OFFER_LOADED signals.
    [actions.GET_OFFER_BY_ID_SUCCESS]: (_state, {payload}) => ({currentOffer: payload}),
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
  },
});
