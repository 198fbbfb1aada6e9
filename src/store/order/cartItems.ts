import {bugsnagClient} from '@/platform/monitoring';
import {camelKeys} from '@/utils/keys';
import {descriptionAsVariantName} from '@/utils/prices';
import {compareTwoObjects} from '@/utils/records';

import {itemsToCartItems} from '../cart/conversions';
import {getCartItem} from '../cart/identity';
import {addOptimizedCartItem} from '../cart/listOperations';
import {getItems} from '../cart/selectors';
import type {CartItem} from '../cart/types';
import {storeChoiceSelector} from '../delivery/selectors';
import {dialogNames, getDialog} from '../dialog/catalogue';
import {getFreeGiftCardId} from '../loyalties/giftCards';
import {normalizeMenuList} from '../menu/normalisers';
import * as menuService from '../menu/service';
import {isOnNewScreen} from '../nav/model';
import {normalizePromotions} from '../offer/normalisers';
import * as offersService from '../offer/service';
import * as pizzaService from '../pizza/service';
import {watchSession} from '../sessionChanges';
import type {ApiResponse, Thunk} from '../types';

import {type RepeatedItem, type Split, validateCartItems} from './items';
import {assortmentSelector} from './selectors';

/** Resolves to undefined if the request failed or its response can't be read. */
const read = async <Data, Value>(request: Promise<ApiResponse<Data>>, normalize: (data: Data) => Value) => {
  try {
    const response = await request;
    return response.ok && response.data ? normalize(response.data) : undefined;
  } catch (error) {
    bugsnagClient.notify(error);
    return undefined;
  }
};

/** The stored value if a response equals it: the menu stays mounted beneath the checkout, and needn't re-render then. */
const keepEqual = <Value>(stored: Value, loaded: Value): Value => (compareTwoObjects(stored, loaded) ? stored : loaded);

/** Reloads what the store sells without setting a loading flag. What fails to load keeps its current value. */
const refreshAssortment =
  (): Thunk<Promise<void>> =>
  async (dispatch, getState, {menu, offer, pizza}) => {
    const choice = storeChoiceSelector(getState());
    const [menuList, ingredients, promotions] = await Promise.all([
      read(menuService.getMenu(choice), normalizeMenuList),
      read(pizzaService.getIngredients(choice.storeId), camelKeys),
      read(offersService.getPromotions(choice), normalizePromotions),
    ]);
    // A store or method chosen meanwhile has brought its own menu.
    const stored = getState();
    if (!compareTwoObjects(choice, storeChoiceSelector(stored))) return;

    // An empty menu is the back end's failure, and would empty the cart.
    if (menuList?.length) dispatch(menu.replaceMenu(keepEqual(stored.menu.menuList, menuList)));
    if (ingredients) dispatch(pizza.replaceIngredients(keepEqual(stored.pizza.ingredients, ingredients)));
    if (promotions) dispatch(offer.replacePromotions(keepEqual(stored.offer.promotions, promotions)));
  };

/** Checks the cart as it is after the reload, so that an edit made meanwhile isn't undone. */
const reloadMenuAndValidateCart =
  (reload = true): Thunk<Promise<Split<CartItem>>> =>
  async (dispatch, getState, {cart}) => {
    if (reload) await dispatch(refreshAssortment());
    await dispatch(cart.waitForEdits());
    return validateCartItems(getState().cart.prices.items, assortmentSelector(getState()));
  };

interface VerifyOptions {
  /** Ask before removing the missing lines. */
  withDialog?: boolean;
  reload?: boolean;
}

/** Resolves to whether the store still sells everything in the cart. */
const verifyCartItems =
  ({withDialog = false, reload = true}: VerifyOptions = {}): Thunk<Promise<boolean>> =>
  async (dispatch, _getState, {cart, dialog}) => {
    const hasSessionChanged = watchSession();
    const checked = await dispatch(reloadMenuAndValidateCart(reload));
    // Logging out empties the menu, so every line would seem to be missing.
    if (hasSessionChanged()) return false;
    if (checked.missingItems.length === 0) return true;

    if (withDialog) dispatch(dialog.showDialog(getDialog(dialogNames.BLOCKED_ITEMS)(checked)));
    else void dispatch(cart.replaceCartItems(checked.cartItems));
    return false;
  };

/** Gift cards are told apart by their number within the cart. */
const renumberGiftCards = (items: readonly CartItem[], present: readonly CartItem[]) => {
  const free = getFreeGiftCardId(present);
  return items.map((item, index) => (item.isGiftCard ? {...item, giftCardId: free + index} : item));
};

/** Whether the cart would hold less of it if these lines took its place. */
const isLost = (line: CartItem, lines: readonly CartItem[]) =>
  (getCartItem(line, lines)?.quantity ?? 0) < (line.quantity ?? 1);

export interface RepeatOptions {
  addToCart?: boolean;
  /** The customer knows what they lose. */
  isAgreed?: boolean;
  /** Runs once the lines are in the cart. */
  onDone?: () => void;
}

/**
 * Replaces the cart with an earlier order's lines and opens the checkout, once the customer has agreed to lose what else is
 * in the cart. With `addToCart`, adds them to the cart and opens the menu.
 */
const repeatOrder =
  (items: readonly RepeatedItem[], options: RepeatOptions = {}): Thunk<Promise<void>> =>
  async (dispatch, getState, {cart, dialog, nav, order}) => {
    const {addToCart = false, isAgreed = false, onDone} = options;
    const navAtPress = getState().nav;
    const loading = getDialog(dialogNames.LOADING);
    const showLoading = () => dispatch(dialog.showDialog(loading));
    const closeLoading = () => dispatch(dialog.closeDialog(0, loading));

    const moveOn = () => {
      closeLoading();
      if (isOnNewScreen(navAtPress, getState().nav)) return;
      dispatch(nav.navigate(addToCart ? 'Menu' : 'Cart'));
      if (addToCart) dispatch(dialog.showDialog(getDialog(dialogNames.TOP_ORDER_ITEMS_ADDED)));
    };

    if (getState().cart.pricesLoading) {
      showLoading();
      await dispatch(cart.waitForEdits());
    }
    const present = getItems(getState());
    const ordered = renumberGiftCards(itemsToCartItems(items.map(descriptionAsVariantName)), present);
    if (!addToCart && !isAgreed && present.some(line => isLost(line, ordered))) {
      const replace = () => void dispatch(order.repeatOrder(items, {...options, isAgreed: true}));
      dispatch(dialog.showDialog(getDialog(dialogNames.REPLACE_CART)(replace)));
      return;
    }

    const lines = addToCart ? ordered.reduce((all, line) => addOptimizedCartItem(line, all), present) : ordered;
    const injections = {withPreFetch: showLoading, withPostSuccess: moveOn};
    const isDone = await dispatch(cart.replaceCartItems(lines, {injections}));
    // A dropped response opens no dialog that would replace the spinner.
    closeLoading();
    if (isDone) onDone?.();
  };

export default {reloadMenuAndValidateCart, verifyCartItems, repeatOrder};
