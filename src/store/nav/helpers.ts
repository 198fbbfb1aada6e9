import type {Dispatch} from '../types';

import nav from './actions';
import type {RouteArgs} from './params';
import type {RouteName} from './routes';

/** Leaves only the menu open. Takes a screen's `navigation`. */
export const goToHome = (navigation: {reset: (routeName: 'Home') => void}): void => navigation.reset('Home');

export const navigateToRoute = <Name extends RouteName>(dispatch: Dispatch, name: Name, ...[params]: RouteArgs<Name>) =>
  dispatch(nav.navigate<RouteName>(name, params ?? {}));

/** A route's key in `Routes` is also its name. */
export const navigateToScreen = navigateToRoute;

export const goBack = (dispatch: Dispatch) => dispatch(nav.back());

export const setNavigationToTop = (dispatch: Dispatch) => dispatch(nav.popToTop());

/** Asks for an address when the customer picks a product without one. */
export const redirectIfHasInvalidAddress = (dispatch: Dispatch) =>
  navigateToRoute(dispatch, 'EditAddress', {showCloseButton: true});
