import {strings as home} from '@/config/texts/home';

import {store} from '../../access';
import {hasCurrentUserSelector} from '../../auth/selectors';
import type {Redirect} from '../../auth/types';
import {redirectToFornoPoints, redirectToProfile} from '../../auth/userFlowHelpers';
import type {RouteName} from '../../nav/routes';
import {shouldShowPasswordless} from '../../settings/flags';
import {simple} from '../simple';
import {type DialogDescriptor, dialogTypes} from '../types';

export const logGuestUser = () => (routeName: RouteName, userData?: object) => {
  const toSignUp = routeName === 'SignUp';
  return simple({
    title: toSignUp ? home.LOG_GUEST_TITLE_SIGN_UP() : home.LOG_GUEST_TITLE_LOG_IN(),
    message: home.LOG_GUEST_MSG(),
    acceptText: home.LOG_GUEST_ACCEPT(),
    onAcceptDialog: () =>
      store.dispatch(async (dispatch, _getState, {auth}) => {
        if (shouldShowPasswordless()) dispatch(auth.signInHere(redirectToProfile));
        else if (await dispatch(auth.confirmLosingOrder({isAsked: true}))) {
          await dispatch(auth.logout({toSignUp, userData}));
        }
      }),
    denyText: home.LOG_GUEST_DENY(),
    secondAction: true,
  });
};

export const logGuestUserWithCart =
  () =>
  ({redirect}: {redirect: Redirect}) =>
    simple({
      title: home.LOG_GUEST_USER_TITLE_PAYMENT(),
      message: home.LOG_GUEST_USER_MSG_PAYMENT(),
      acceptText: home.LOG_GUEST_USER_ACCEPT(),
      onAcceptDialog: () => store.dispatch((dispatch, _getState, {auth}) => dispatch(auth.logout({redirect}))),
      denyText: home.LOG_GUEST_USER_DENY(),
      secondAction: true,
    });

export const guestLoginDialog = () => (redirect: Redirect) =>
  simple({
    title: home.LOG_GUEST_USER_TITLE(),
    message: home.LOG_GUEST_USER_MSG(),
    acceptText: home.LOG_GUEST_USER_ACCEPT(),
    onAcceptDialog: () => store.dispatch((dispatch, _getState, {auth}) => dispatch(auth.loginFromGuest(redirect))),
    denyText: home.LOG_GUEST_USER_DENY(),
    image: 'warning',
    secondAction: true,
  });

export const loseGuestOrder =
  () =>
  (onAnswer: (goesOn: boolean) => void): DialogDescriptor => ({
    ...simple({
      title: home.ACTIVE_ORDER(),
      message: home.LOSE_GUEST_ORDER(),
      acceptText: home.LOG_GUEST_ACCEPT(),
      onAcceptDialog: () => onAnswer(true),
      denyText: home.LOG_GUEST_DENY(),
      image: 'warning',
      secondAction: true,
    }),
    // An accepted dialog is removed before its button acts.
    onRemoved: () => void Promise.resolve().then(() => onAnswer(false)),
  });

export type FornoPointsGuestContent = Record<'onLogIn' | 'onSignIn' | 'goToMenu', () => void>;

export const fornoPointGuest = (): DialogDescriptor<FornoPointsGuestContent> => ({
  dialogType: dialogTypes.FORNO_POINTS_GUEST,
  dialogContent: {
    onLogIn: () => store.dispatch((dispatch, _getState, {auth}) => dispatch(auth.signInHere(redirectToFornoPoints))),
    // The sign-in underneath is the way back for a guest, who remains one until it has succeeded.
    onSignIn: () =>
      store.dispatch((dispatch, getState, {auth, nav}) => {
        dispatch(auth.signInHere(redirectToFornoPoints));
        dispatch(nav.navigate('SignUp', {isGuestUser: hasCurrentUserSelector(getState())}));
      }),
    goToMenu: () => store.dispatch((dispatch, _getState, {nav}) => dispatch(nav.navigate('Menu'))),
  },
});

/** The first button cancels; the second one deletes. */
export const deleteAccount = () => (onConfirm?: () => void) =>
  simple({
    title: home.DELETE_ACCOUNT(),
    message: home.DELETE_ACCOUNT_MESSAGE(),
    acceptText: home.GO_BACK(),
    denyText: home.CONFIRM(),
    onRejectDialog: onConfirm,
    secondAction: true,
  });

/** The buttons act on the store's hours as they were when the dialog opened. */
export const exitWithoutEnteringAddress = () => (onLeave?: () => void) => {
  const {futureOrderNotSetted, selectedStore} = store.getState().delivery;
  return simple({
    title: home.EXIT_WITHOUT_ENTERING_ADDRESS_TITLE(),
    message: home.EXIT_WITHOUT_ENTERING_ADDRESS_MESSAGE(),
    acceptText: home.EXIT_WITHOUT_ENTERING_ADDRESS_ACCEPT(),
    onAcceptDialog: () =>
      store.dispatch((dispatch, _getState, {cart, menu, nav}) => {
        onLeave?.();
        if (!futureOrderNotSetted || selectedStore?.open) dispatch(cart.clearCart());
        dispatch(menu.cleanSelectedMenuItem());
        dispatch(nav.reset('Home'));
      }),
    denyText: home.EXIT_WITHOUT_ENTERING_ADDRESS_CANCEL(),
    secondAction: true,
  });
};
