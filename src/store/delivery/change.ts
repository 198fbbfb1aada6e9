import {strings as home} from '@/config/texts/home';
import {bugsnagClient} from '@/platform/monitoring';
import type {Address} from '@/utils/addresses';
import {camelKeys} from '@/utils/keys';

import {getItems} from '../cart/selectors';
import type {CartItem} from '../cart/types';
import {dialogNames, getDialog} from '../dialog/catalogue';
import {showFailureMessage} from '../failure';
import {normalizeMenuList} from '../menu/normalisers';
import {hasMenuErrorSelector, isMenuLoadingSelector} from '../menu/selectors';
import * as menuService from '../menu/service';
import {getScreenKey, isShown} from '../nav/model';
import {normalizePromotions} from '../offer/normalisers';
import * as offersService from '../offer/service';
import {validateCartItems} from '../order/items';
import {choosePaymentMethod} from '../payment/methods';
import * as pizzaService from '../pizza/service';
import type {ApiResponse, PlainAction, RootState, Thunk} from '../types';

import {actions, selectDeliveryType, selectStore, set, setFormerChoice} from './actionTypes';
import choiceActions from './choice';
import {isDelivery, isPointDeliveryType} from './methods';
import type {DeliveryChange, DispatchChoice, StoreCatalogue, StoreChoice} from './types';

const toggleChangeStoreLoading = (isLoading: boolean): PlainAction => set(actions.TOGGLE_CHANGE_STORE, isLoading);

/** An unconfirmed search may already have selected the new store, so it is compared with the store of the menu. */
const changesStore = ({menu}: RootState, {store}: DispatchChoice) => store.id !== menu.menuChoice?.storeId;
const changesMethod = ({delivery}: RootState, {type}: DispatchChoice) => type !== delivery.deliveryType;

/** A menu that is still loading may be another store's, and one that has failed can't be shown. */
const needsCatalogue = (state: RootState, choice: DispatchChoice) =>
  changesStore(state, choice) ||
  changesMethod(state, choice) ||
  isMenuLoadingSelector(state) ||
  hasMenuErrorSelector(state);

const bodyOf = <Data>(response?: ApiResponse<Data>) => (response?.ok ? response.data : null);

/** Loads everything that a choice sells without showing any of it. Resolves to null unless all of it has arrived. */
const loadCatalogue = async (query: Required<StoreChoice>): Promise<StoreCatalogue | null> => {
  const [menu, ingredients, promotions] = await Promise.all([
    menuService.getMenu(query).then(bodyOf),
    pizzaService.getIngredients(query.storeId).then(bodyOf),
    offersService.getPromotions(query).then(bodyOf),
  ]);
  if (!menu || !ingredients || !promotions) return null;
  try {
    return {
      menuList: normalizeMenuList(menu),
      ingredients: camelKeys(ingredients),
      promotions: normalizePromotions(promotions),
    };
  } catch (error) {
    bugsnagClient.notify(error);
    return null;
  }
};

const replaceCatalogue =
  ({menuList, ingredients, promotions}: StoreCatalogue, {store, type}: DispatchChoice): Thunk =>
  (dispatch, _getState, {menu, offer, pizza}) => {
    dispatch(menu.replaceMenu(menuList, {storeId: store.id, dispatchMethod: type}));
    dispatch(pizza.replaceIngredients(ingredients));
    dispatch(offer.replacePromotions(promotions));
  };

/** Switches menu, store, method and address in one go, and moves on. */
const confirmChange =
  ({choice, address, slot, catalogue, route, onApplied}: DeliveryChange): Thunk =>
  (dispatch, getState, {auth, cart, nav, payment}) => {
    const before = getState();
    const {store, type} = choice;
    dispatch(setFormerChoice(null));
    if (catalogue) dispatch(replaceCatalogue(catalogue, choice));

    dispatch(selectStore(store));
    dispatch(selectDeliveryType(type));
    if (isPointDeliveryType(type)) dispatch(choiceActions.setSelectedPointDelivery(choice));
    if (changesStore(before, choice)) {
      const method = choosePaymentMethod(before.auth.cards, store.paymentMethods, before.payment.paymentMethod);
      dispatch(payment.updatePaymentMethod(method));
      dispatch(cart.clearRedeemCoupon());
    }
    const linkedStoreId = store.id === before.auth.activeAddress.linkedStoreId ? store.id : undefined;
    const servedBy = isDelivery(type) ? store.id : undefined;
    // They may have kept the street that somebody else has left behind.
    const owner = {memberId: undefined, guestEmail: undefined};
    void dispatch(auth.setActiveAddress({...address, ...owner, linkedStoreId, servedBy}));
    dispatch(cart.schedule(slot));
    onApplied?.();

    if (route) dispatch(nav.popToTop());
    dispatch(route ? nav.navigate(route) : nav.back());
  };

/** Applies the change if the new menu has everything that is in the cart; otherwise asks first. */
const validateChangeDelivery =
  (change: DeliveryChange, {menuList, ingredients, promotions}: StoreCatalogue): Thunk =>
  (dispatch, getState, {cart, dialog}) => {
    const items = getItems(getState());
    const {cartItems, missingItems} = validateCartItems(items, {menuItems: menuList, ingredients, promotions});
    if (missingItems.length > 0) {
      dispatch(
        dialog.showDialog(
          getDialog(dialogNames.MISSING_ITEMS)({type: 'changeDelivery', missingItems, cartItems, change}),
        ),
      );
      return;
    }
    dispatch(confirmChange(change));
    if (items.length > 0) void dispatch(cart.replaceCartItems(items));
  };

type ChangeArgs = [
  choice: DispatchChoice,
  address: Address,
  next?: Pick<DeliveryChange, 'slot' | 'route' | 'onApplied'>,
];

/**
 * Makes a store, a method and an address the ones to order with, all together or not at all. Nothing changes if a
 * request fails, or if the customer has left the screen by the time the responses arrive.
 */
const changeDelivery =
  (...[choice, address, next]: ChangeArgs): Thunk<Promise<void>> =>
  async (dispatch, getState, {cart, menu}) => {
    const state = getState();
    if (state.delivery.changeStoreLoading) return;
    const change = {...next, choice, address};
    if (!needsCatalogue(state, choice)) return dispatch(confirmChange(change));

    dispatch(toggleChangeStoreLoading(true));
    const query = {storeId: choice.store.id, dispatchMethod: choice.type};
    // The change doesn't wait for them, nor does the menu.
    void dispatch(menu.getBanners(query));
    const catalogue = await loadCatalogue(query);
    if (catalogue) await dispatch(cart.waitForEdits());
    // An address screen has opened or closed meanwhile, or another change has been applied.
    const {formerChoice, changeStoreLoading} = getState().delivery;
    if (formerChoice !== state.delivery.formerChoice || !changeStoreLoading) return;
    dispatch(toggleChangeStoreLoading(false));

    if (!isShown(getState().nav, getScreenKey(state.nav))) return;
    dispatch(catalogue ? validateChangeDelivery({...change, catalogue}, catalogue) : showFailureMessage(home.E9999()));
  };

/** The customer accepts losing the items that the new menu lacks. */
const confirmChangeDelivery =
  (keptItems: CartItem[], change: DeliveryChange): Thunk =>
  (dispatch, _getState, {cart}) => {
    dispatch(confirmChange(change));
    void dispatch(cart.replaceCartItems(keptItems));
  };

const cancelChangeDelivery =
  (): Thunk =>
  (dispatch, _getState, {dialog}) =>
    dispatch(dialog.closeDialog());

export default {changeDelivery, confirmChangeDelivery, cancelChangeDelivery};
