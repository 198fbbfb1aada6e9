// Looks for a better price in three steps, and shows the first one found.

import {camelKeys} from '@/utils/keys';

import {storeChoiceSelector} from '../delivery/selectors';
import {dialogNames, getDialog} from '../dialog/catalogue';
import type {SpecialPrice} from '../dialog/catalogue/orders';
import {dialogTypes} from '../dialog/types';
import {findEntryOfLine} from '../menu/lookups';
import {canSellAlcoholSelector} from '../menu/selectors';
import {getScreenKey, isShown} from '../nav/model';
import type {RootState, Thunk} from '../types';

import {actions} from './actionTypes';
import {getValidCode} from './code';
import {completeCombo} from './completeCombo';
import {itemsToCartItems} from './conversions';
import {dynamicPricesTypes} from './dynamicPrices';
import {findRemainingProductInOffer, getOptimizedItemsData, offersAmount} from './helpers';
import {addCartItem} from './listOperations';
import {normalizeOptimizeResponse} from './normalisers';
import {getPriceRequest} from './pricing';
import {getItems} from './selectors';
import * as cartService from './service';
import type {CartItem, CartRule, OfferCompletion} from './types';
import {updateCart, waitForEdits} from './updateCart';
import {fetching} from './values';

interface Proposal extends Omit<SpecialPrice, 'isAlcohol' | 'onAccept'> {
  /** The cart once it is accepted. */
  lines: CartItem[];
  /** The product that the cart doesn't have yet. */
  addition?: Pick<CartItem, 'menuableId' | 'menuableType'>;
}

/** Resolves to null when there is nothing to propose, and to undefined when the request fails or is dropped. */
type Step = Thunk<Promise<Proposal | null | undefined>>;

const getRequest = (state: RootState) => ({
  ...storeChoiceSelector(state),
  externalId: state.auth.currentUser?.externalId,
  items: getItems(state),
  coupon: getValidCode(state.cart.coupon),
});

const isSameCart = (one: RootState, other: RootState) =>
  JSON.stringify(getRequest(one)) === JSON.stringify(getRequest(other));

/** The customer has left the screen, is placing the order, or is reading a dialog that this one would replace. */
const isBadMoment = ({nav, cart, dialog}: RootState, atStart: RootState) =>
  !isShown(nav, getScreenKey(atStart.nav)) ||
  cart.loadingOrder ||
  dialog.dialogs.some(({dialogType}) => dialogType !== dialogTypes.DYNAMIC_PRICES);

const request = {payload: getRequest, latest: true, perCustomer: true};

/** Whether some of the products are cheaper as a combo. */
const optimizeCart = (): Step => async (dispatch, getState) => {
  const {prices} = getState().cart;
  const response = await dispatch(
    fetching({
      ...request,
      type: actions.OPTIMIZE_CART_PRICES,
      service: cartService.getCartPricesOptimization,
      successSelector: ({data}) =>
        data?.optimized_items?.length ? normalizeOptimizeResponse(data, prices.items) : null,
    }),
  );
  if (!response.ok) return undefined;

  const optimized = getState().cart.optimizedPrices;
  if (!optimized?.optimizedItems) return null;
  const found = getOptimizedItemsData(prices, optimized, optimized.optimizedItems);
  // Losing a coupon or the free delivery can cost more than the combo saves.
  if (found.savedCash <= 0) return null;
  return {
    ...found,
    type: dynamicPricesTypes.COMBO_DETECTED,
    offersAmount: offersAmount(optimized.items) - offersAmount(prices.items),
    lines: optimized.items,
  };
};

const suggestCombo = (completion: OfferCompletion, current: readonly CartItem[]): Proposal | null => {
  const lines = completeCombo(completion, current);
  if (!lines) return null;
  const addition = findRemainingProductInOffer(completion);
  const itemName = addition?.menuable.name;
  return {type: dynamicPricesTypes.OFFER_COMPLETIONS, itemName, price: completion.remainingPrice, lines, addition};
};

/** Whether one more product would complete a combo. */
const completeOffers = (): Step => async (dispatch, getState) => {
  const response = await dispatch(
    fetching({
      ...request,
      type: actions.OFFER_COMPLETIONS,
      service: cartService.offerCompletion,
      successSelector: ({data}) => (data ? (camelKeys(data) as OfferCompletion[]) : null),
    }),
  );
  if (!response.ok) return undefined;
  const completion = getState().cart.offerCompletions?.[0];
  return completion ? suggestCombo(completion, getItems(getState())) : null;
};

const addComboWithRule = (rule: CartRule, current: readonly CartItem[]): Proposal => {
  const {id, ruleableId, ruleableType, ruleable, product, price, originalPrice} = rule;
  const variantName = ruleable.dropdownText || ruleable.name;
  const item = {quantity: 1, menuableId: ruleableId, menuableType: ruleableType, ruleId: id, variantName};
  return {
    type: dynamicPricesTypes.APPLIED_PROMOS,
    itemName: product,
    price,
    savedCash: originalPrice - price,
    addition: item,
    // A pizza is described by its size and crust.
    lines: addCartItem({item: {...item, size: ruleable.size, crust: ruleable.crust}}, current),
  };
};

/** Whether the cart earns a product at a special price. */
const checkCartRules = (): Step => async (dispatch, getState) => {
  const response = await dispatch(
    fetching({
      ...request,
      type: actions.CHECK_CART_RULES,
      service: cartService.checkCartRules,
      successSelector: ({data}) => (data ? camelKeys(data) : null),
    }),
  );
  if (!response.ok) return undefined;
  const rule = getState().cart.cartRules;
  return rule?.id ? addComboWithRule(rule, getItems(getState())) : null;
};

const addsAlcohol = ({addition}: Proposal, {menu}: RootState) =>
  addition && findEntryOfLine(addition, menu.menuList)?.menuable.isAlcohol;

const canBeSold = (proposal: Proposal, state: RootState) =>
  !addsAlcohol(proposal, state) || canSellAlcoholSelector(state);

/** The back end proposes without regard to the cart's code, and may then refuse it beside the new offer. */
const keepsCode = async ({lines}: Proposal, state: RootState) =>
  !state.cart.coupon || (await cartService.getCartPrices(getPriceRequest(state, itemsToCartItems(lines, false)))).ok;

/** The lines replace only the cart that they were worked out for. For any other, the search starts over. */
const propose =
  (proposal: Proposal, asked: RootState): Thunk =>
  (dispatch, getState, {dialog}) => {
    const edit = {type: actions.REPLACE_CART_ITEMS, items: itemsToCartItems(proposal.lines, false)};
    const isAlcohol = addsAlcohol(proposal, asked);
    const onAccept = () =>
      void dispatch<Promise<unknown>>(isSameCart(getState(), asked) ? updateCart(edit) : getCartPricesOptimization());
    dispatch(dialog.showDialog(getDialog(dialogNames.DYNAMIC_PRICES)({...proposal, isAlcohol, onAccept})));
  };

/** Nothing needs to wait for this: a failure ends it silently, and so does the customer moving on. */
export const getCartPricesOptimization = (): Thunk<Promise<void>> => async (dispatch, getState) => {
  const atStart = getState();
  await dispatch(waitForEdits());
  const asked = getState();
  if (isBadMoment(asked, atStart) || !getItems(asked).length) return;

  for (const step of [optimizeCart, completeOffers, checkCartRules]) {
    const proposal = await dispatch(step());
    const canPropose = proposal && canBeSold(proposal, asked) && (await keepsCode(proposal, asked));
    await dispatch(waitForEdits());
    if (proposal === undefined || isBadMoment(getState(), atStart)) return;
    if (!isSameCart(getState(), asked)) return dispatch(getCartPricesOptimization());
    if (canPropose) return dispatch(propose(proposal, asked));
  }
};
