import {findRouteByName, getCurrentRouteName, type NavigatorState} from '../nav/model';

import {CHECKOUT} from './constants';

export const screenViewSerializer = (nav: NavigatorState) => {
  const name = getCurrentRouteName(nav);
  return {screen_class: name, screen_name: name};
};

/** Whether the checkout, whose route is `Cart`, is open. */
export const isModalLocationCheckout = (nav: NavigatorState): boolean => Boolean(findRouteByName(nav, 'Cart'));

/** Whether the cart review is open. Only the root stack counts: the cart's tab has the same name. */
export const isModalLocationCheckOrder = (nav: NavigatorState): boolean =>
  nav.routes.some(({name}) => name === 'CheckOrder');

export const getPromoSellingLocation = (nav: NavigatorState) => (isModalLocationCheckout(nav) ? CHECKOUT : 'Cart');
