import {strings as home} from '@/config/texts/home';
import {goToPlatformStore} from '@/platform/rateApp';

import {store} from '../../access';
import {redirectToEspecificTab} from '../../auth/userFlowHelpers';
import {simple} from '../simple';
import {type DialogDescriptor, dialogTypes} from '../types';

export const loading = (): DialogDescriptor => ({dialogType: dialogTypes.LOADING});

export const loadingOrderCreated = (): DialogDescriptor => ({
  dialogType: dialogTypes.LOADING,
  dialogContent: {pizzaSpinner: true},
});

export const onFailure =
  () =>
  (message?: string | null, onCloseDialog?: () => void, title = home.ERROR_TITLE()) =>
    simple({title, message, acceptText: home.ERROR_ACCEPT()}, onCloseDialog);

export const sessionEnded = () => () =>
  simple({
    title: home.SORRY(),
    message: home.E1021(),
    acceptText: home.LOG_IN(),
    onAcceptDialog: () => store.dispatch((dispatch, _getState, {auth}) => dispatch(auth.signInAgain())),
    denyText: home.ERROR_ACCEPT(),
    secondAction: true,
  });

export const deleteItemWithRules = () => (message?: string | null, onCloseDialog?: () => void) =>
  simple(
    {title: home.DELETE_ITEM_WITH_RULES(), message, acceptText: home.ERROR_ACCEPT(), image: 'warning'},
    onCloseDialog,
  );

/** For a failure in an order flow: the customer logs in, or goes back to the orders. */
export const simpleDialog = () => (message?: string | null, onCloseDialog?: () => void) =>
  simple(
    {
      title: home.SORRY(),
      message,
      acceptText: home.LOG_IN(),
      onAcceptDialog: () => store.dispatch((dispatch, _getState, {nav}) => dispatch(nav.reset('Login'))),
      denyText: home.GO_TO_ORDER(),
      onRejectDialog: () => redirectToEspecificTab(store.dispatch, 'ActiveOrders'),
      image: 'warning',
      secondAction: true,
    },
    onCloseDialog,
  );

export const couponSteps = () =>
  simple({
    title: home.FREE_PIZZA_TITLE(),
    message: home.FREE_PIZZA_STEPS(),
    acceptText: home.ACCEPT(),
    center: false,
  });

export const updateApp = () => (isForced?: boolean) =>
  simple({
    title: home.UPDATE_TITLE(),
    message: isForced ? home.FORCE_UPDATE_MESSAGE() : home.UPDATE_MESSAGE(),
    acceptText: home.UPDATE_ACCEPT(),
    onAcceptDialog: () => goToPlatformStore(),
    denyText: home.UPDATE_DENY(),
    secondAction: !isForced,
    shouldForceUpdate: isForced,
  });

export const topOrderItemsAdded = () => simple({message: home.MY_TOP_ORDER_ADDED_ITEMS(), acceptText: home.ACCEPT()});

export const obRemoveItem = () => (onAcceptDialog: () => unknown, item: {name?: string; isOptional?: boolean}) =>
  simple({
    title: home.OB_REMOVE_ITEM(item.name ?? ''),
    message: item.isOptional ? undefined : home.OB_REMOVE_ITEM_DESC(),
    acceptText: home.OB_CONFIRM(),
    onAcceptDialog,
    denyText: home.OB_NOT_NOW(),
    iconName: 'alert-circle-outline',
    iconSize: 48,
    iconColor: 'basil500',
    showCloseIcon: true,
    secondAction: true,
  });

/** The message is shown once the customer has copied the invitation code. */
export const shareWithFriends = (): DialogDescriptor => ({
  dialogType: dialogTypes.SHARE_WITH_FRIENDS,
  dialogContent: {message: home.CLIPBOARD_TOAST()},
});

export const loyaltyOldUsers = (): DialogDescriptor => ({dialogType: dialogTypes.LOYALTY_OLD_USERS});
export const upsellingModal = (): DialogDescriptor => ({dialogType: dialogTypes.UPSELLING_MODAL});

export const modifyPizzaV2 =
  () =>
  (pizzaItem: object): DialogDescriptor => ({dialogType: dialogTypes.MODIFY_PIZZA_V2, dialogContent: {pizzaItem}});
