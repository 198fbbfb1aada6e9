import {getItems} from '@/store/cart/selectors';
import type {ParamsOf} from '@/store/nav/params';
import offerActions from '@/store/offer/actions';
import {getStepProduct} from '@/store/offer/helpers';
import type {OfferGroup} from '@/store/offer/types';
import pizzaActions from '@/store/pizza/actions';
import type {ApiResponse, RootState, Thunk} from '@/store/types';
import {productTypes} from '@/utils/products';

type StepParams = ParamsOf<'MakeYourOfferStep'>;

const LOADED: ApiResponse = {ok: true, problem: null, status: 200, data: null};

const getFailure = ({offer}: RootState): ApiResponse => ({
  ok: false,
  problem: offer.currentOfferError === 'CLIENT_ERROR' ? 'CLIENT_ERROR' : 'UNKNOWN_ERROR',
});

export const isPizzaGroup = (group?: OfferGroup) =>
  group?.productOfferGroups[0]?.menuableType === productTypes.PIZZA_VARIANT;

export const groupSelector = ({offer: {currentOffer}}: RootState, {offerId, currentStep}: StepParams) =>
  currentOffer.id === offerId ? currentOffer.groups?.[currentStep] : undefined;

/** Whether the edited line's choice has yet to be loaded. A step that the customer returns to keeps their changes. */
const lacksLineChoice = (state: RootState, params: StepParams) => {
  const {cartIndex = -1, currentStep} = params;
  if (state.offer.declinedSteps.includes(currentStep)) return false;
  const group = groupSelector(state, params);
  const hasChoice = getItems(state)[cartIndex]?.groupProducts?.some(({offerGroupId}) => offerGroupId === group?.id);
  return Boolean(hasChoice) && !getStepProduct(state.offer.selectedOfferItems, currentStep).menuableId;
};

const lacksPizza = (state: RootState, group?: OfferGroup) =>
  Boolean(group && isPizzaGroup(group) && !state.pizza.compositions[group.id]);

export const needsLoading = (state: RootState, params: StepParams) =>
  params.currentStep === 0 || lacksLineChoice(state, params) || lacksPizza(state, groupSelector(state, params));

/** Loads what a step shows: on the first one the offer, then the edited line's choice or else the cheapest pizza. */
export const loadStep =
  (params: StepParams): Thunk<Promise<ApiResponse>> =>
  async (dispatch, getState) => {
    const {offerId, currentStep, cartIndex = -1} = params;

    if (currentStep === 0) {
      await dispatch(
        cartIndex < 0 ? offerActions.getOffer(offerId, 0) : offerActions.setOfferFromCart({cartIndex, offerId}),
      );
      const {currentOffer, currentOfferError} = getState().offer;
      if (currentOfferError || currentOffer.id !== offerId) return getFailure(getState());
    } else if (lacksLineChoice(getState(), params)) {
      const filling = dispatch(offerActions.setOfferStepItem(cartIndex, currentStep));
      // Any other product is stored at once, and its step needn't wait for the price.
      if (isPizzaGroup(groupSelector(getState(), params))) await filling;
    }

    const state = getState();
    if (lacksLineChoice(state, params)) return getFailure(state);
    if (lacksPizza(state, groupSelector(state, params))) {
      return dispatch(pizzaActions.setCurrentOfferStepPizzaValues(currentStep));
    }
    return LOADED;
  };
