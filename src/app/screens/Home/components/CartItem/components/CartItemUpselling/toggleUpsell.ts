import {strings as home} from '@/config/texts/home';
import {EVENTS} from '@/store/analytics/events';
import {getItems} from '@/store/cart/selectors';
import type {CartItem, UpsellingVariant} from '@/store/cart/types';
import {showFailure, showFailureMessage} from '@/store/failure';
import {isStaleResponse} from '@/store/fetching';
import offerActions from '@/store/offer/actions';
import pizzaActions from '@/store/pizza/actions';
import {withoutUnavailableHalves} from '@/store/pizza/compositions';
import {COMPOSITION_ID} from '@/store/pizza/constants';
import type {RootState, Thunk} from '@/store/types';
import {getPizzaVariantText} from '@/utils/products';

import {findLineIndex} from '../../key';

import {getComboUpselingVariantUndo, getUpselingVariantUndo, getUpsell} from './upselling';

type Rebuild = (line: CartItem, index: number, variant: UpsellingVariant) => Thunk<Promise<void>>;

export const isBusySelector = ({cart, offer, pizza, settings}: RootState) =>
  cart.pricesLoading ||
  offer.currentOfferLoading ||
  offer.selectedOfferItemsLoading ||
  pizza.compositionsLoading ||
  !!settings.orderSettingsLoading;

// The cart review is already shown, so there is nothing to return to.
const stay = () => {};

const buildUpsellingOption = (option: string, {menuableId = 0, deltaPrice}: UpsellingVariant) => ({
  id: menuableId,
  option,
  name: getPizzaVariantText(option),
  delta: deltaPrice,
});

/** A new size alone would come with its cheapest crust, but the price shown is that of the proposed variant's. */
const applyVariant =
  (compositionId: number, variant: UpsellingVariant): Thunk =>
  (dispatch, getState) => {
    const {variants} = getState().pizza.compositions[compositionId] ?? {};
    const crust = variant.crust || variants?.find(({menuableId}) => menuableId === variant.menuableId)?.menuable?.crust;
    const options = {priceCalculationEnabled: false};
    if (variant.size)
      dispatch(pizzaActions.changeSize(options, compositionId, [buildUpsellingOption(variant.size, variant)]));
    if (crust) dispatch(pizzaActions.changeCrust(options, compositionId, [buildUpsellingOption(crust, variant)]));
  };

/** Resolves to the line's position once the cart is free; -1 if it is gone, or a builder has opened meanwhile. */
const awaitTurn =
  (line: CartItem, index: number): Thunk<Promise<number>> =>
  async (dispatch, getState, {cart}) => {
    const before = getState();
    await dispatch(cart.waitForEdits());
    const now = getState();
    const isTakenOver =
      now.pizza.compositions !== before.pizza.compositions || now.offer.currentOffer !== before.offer.currentOffer;
    return isTakenOver ? -1 : findLineIndex(getItems(now), line, index);
  };

const hasUnavailableHalf = ({menu, pizza}: RootState) => {
  const composition = pizza.compositions[COMPOSITION_ID];
  return composition && withoutUnavailableHalves(composition, menu.menuList) !== composition;
};

const rebuildPizza: Rebuild = (line, index, variant) => async (dispatch, getState) => {
  const {halves, productMenuableId: id} = line;
  const response = await dispatch(
    halves ? pizzaActions.setCartPizzaValues({...line, id}) : pizzaActions.setCurrentPizzaValues(id, {line}),
  );
  if (isStaleResponse(response)) return;
  if (!response.ok) return dispatch(showFailure(response));

  const cartIndex = await dispatch(awaitTurn(line, index));
  if (cartIndex < 0) return;
  dispatch(applyVariant(COMPOSITION_ID, variant));
  if (hasUnavailableHalf(getState())) return dispatch(showFailureMessage(home.E9999()));

  const upsellingVariantUndo = getUpselingVariantUndo(line);
  await dispatch(pizzaActions.replacePizzaFromCart(cartIndex, {upsellingVariantUndo, onReplaced: stay}));
};

const rebuildCombo: Rebuild = (line, index, variant) => async (dispatch, getState) => {
  const {offerId = 0, groupProducts} = line;
  let isLoaded = false;
  await dispatch(
    offerActions.setOfferFromCart({cartIndex: index, offerId, groupProducts, onPriced: () => (isLoaded = true)}),
  );
  const {currentOffer, currentOfferError: problem} = getState().offer;
  if (!isLoaded) return problem ? dispatch(showFailure({problem})) : undefined;

  const cartIndex = await dispatch(awaitTurn(line, index));
  const groupId = variant.groupProduct?.offerGroupId ?? 0;
  const step = currentOffer.groups?.findIndex(({id}) => id === groupId) ?? -1;
  if (cartIndex >= 0 && step < 0) {
    dispatch(showFailureMessage(home.E9999()));
  } else if (cartIndex >= 0) {
    dispatch(applyVariant(groupId, variant));
    void dispatch(offerActions.addCurrentStepPizza(step, groupId));
    const upsellingVariantUndo = getComboUpselingVariantUndo(line);
    await dispatch(offerActions.replaceOfferFromCart(cartIndex, {upsellingVariantUndo, onReplaced: stay}));
  }
  // Otherwise the same offer, opened from the menu, would start with this line's choices.
  if (getState().offer.currentOffer === currentOffer) dispatch(offerActions.clearOffers());
};

/** Takes the line's upgrade, or undoes the one taken: the line is rebuilt as its builder would, and priced again. */
export const toggleUpsell =
  (line: CartItem, index: number): Thunk<Promise<void>> =>
  async (dispatch, getState, {analytics, order}) => {
    const upsell = getUpsell(line);
    if (!upsell || isBusySelector(getState())) return;
    dispatch(analytics.logEvent(upsell.isTaken ? EVENTS.UPSELLING_REMOVED(line) : EVENTS.UPSELLING_ADDED(line)));
    // Rebuilding would silently drop an added ingredient that the store no longer has.
    if (!(await dispatch(order.verifyCartItems({withDialog: true, reload: false})))) return;
    await dispatch((line.groupProducts ? rebuildCombo : rebuildPizza)(line, index, upsell.applied));
  };
