import {ADDRESS_TYPES, type AddressKind} from '@/utils/addresses';

import type {Params} from '../nav/model';
import type {RouteArgs} from '../nav/params';
import type {RouteName} from '../nav/routes';
import type {Dispatch} from '../types';

import {denormalizeCompleteUser, denormalizeUpdateUser} from './normalisers';
import type {DeepLinkParams, ProfileValues, Redirect, User} from './types';

const resetTo = (dispatch: Dispatch, routeName: RouteName, tab?: RouteName) =>
  dispatch((send, _getState, {nav}) => {
    send(nav.reset(routeName, undefined, tab && {routeName: tab}));
  });

const open = <Name extends RouteName>(dispatch: Dispatch, routeName: Name, ...params: RouteArgs<Name>) =>
  dispatch((send, _getState, {nav}) => {
    send(nav.navigate(routeName, ...params));
  });

// Places that a customer comes back to after signing in or up.

export const redirectToCart = (dispatch: Dispatch): void => {
  resetTo(dispatch, 'Home');
  open(dispatch, 'Cart');
};

export const redirectToCheckOrder = (dispatch: Dispatch): void => {
  resetTo(dispatch, 'Home');
  open(dispatch, 'CheckOrder');
};

export const redirectToPaymentMethods = (dispatch: Dispatch): void => {
  redirectToCart(dispatch);
  open(dispatch, 'ModalPaymentMethods');
};

/** Whether the customer comes back to the order that they have begun. */
export const leadsToOrder = (redirect: Redirect | null): boolean =>
  [redirectToCart, redirectToCheckOrder, redirectToPaymentMethods].some(known => known === redirect);

export const redirectToFornoPoints = (dispatch: Dispatch): void => resetTo(dispatch, 'Home', 'Points');
export const redirectToProfile = (dispatch: Dispatch): void => resetTo(dispatch, 'Home', 'Profile');
export const resetToUserNotFound = (dispatch: Dispatch): void => resetTo(dispatch, 'UserNotFound');

/** Opens the form in which a customer completes the profile, when that is needed. */
export const handleCompleteUserInfo = (user: User, isNeeded: boolean, dispatch: Dispatch): void => {
  if (isNeeded) open(dispatch, 'GuestInformation', {userData: {...user}, isCompleteUserInfo: true});
};

/** Whether the profile lacks what an order needs. */
export const shouldCompleteUserInfo = (user?: Partial<User> | null): boolean => {
  const {name, email, phone, acceptPrivacyPolicies} = user ?? {};
  return !name || !email || !phone || acceptPrivacyPolicies !== true;
};

/** The kinds that none of the addresses has. */
export const enabledKinds = (addresses: readonly {kind?: AddressKind}[]): AddressKind[] =>
  Object.values(ADDRESS_TYPES).filter(kind => addresses.every(address => address.kind !== kind));

export const hasDeepLinkValues = ({storeId, promoId}: Pick<DeepLinkParams, 'storeId' | 'promoId'>): boolean =>
  Boolean(Number(storeId) || Number(promoId));

/** What is sent of a profile form, and the form itself, which may hold the password that confirms the change. */
export const getDenormalizedValues = (form: ProfileValues) => ({
  values: form.isCompleteUserInfo ? denormalizeCompleteUser(form) : denormalizeUpdateUser(form),
  complementaryValues: form,
});

/** Leaves nothing open but this tab of the home screen; both get the parameters. */
export const redirectToEspecificTab = (dispatch: Dispatch, routeName: RouteName, params?: Params): void => {
  dispatch((send, _getState, {nav}) => {
    send(nav.reset('Home', params, {routeName, params}));
  });
};
