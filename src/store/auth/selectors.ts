import {createSelector} from 'reselect';

import {hasValidAddress} from '@/utils/addresses';

import {findRouteByName} from '../nav/model';
import {orderStatus} from '../order/status';
import type {RootState} from '../types';

const currentUserSelector = ({auth}: RootState) => auth.currentUser;

export const hasCurrentUserSelector = (state: RootState): boolean => Boolean(currentUserSelector(state));

export const isGuest = (externalId?: string): boolean => Boolean(externalId?.includes('guest'));

/** Whether a member is signed in; a guest isn't one. */
export const isLoggedUserSelector = (state: RootState): boolean => {
  const user = currentUserSelector(state);
  return Boolean(user && !isGuest(user.externalId));
};

/** Whether a guest has an order on its way. It can be followed only in the session that it was made in. */
export const hasGuestOrderSelector = (state: RootState): boolean =>
  hasCurrentUserSelector(state) &&
  !isLoggedUserSelector(state) &&
  state.order.activeOrders.some(({status}) => status !== orderStatus.PAYMENT_FAILED);

/** Whether two `externalId`s are those of different members. A guest may have become a member, or have been one. */
export const isOtherMember = (former = '', customer = ''): boolean =>
  former !== customer && ![former, customer].some(id => !id || isGuest(id));

const SIGN_IN_ROUTES = ['Login', 'PasswordlessLogin', 'SignUp', 'CodeVerification'] as const;

/** Whether a sign-in screen is open, possibly underneath another screen. */
export const isSignInOpenSelector = ({nav}: RootState): boolean =>
  SIGN_IN_ROUTES.some(name => findRouteByName(nav, name));

/** Members who signed up with us accepted the policies then; those of a provider have to be asked. */
export const hasAcceptPrivacyPoliciesSelector = (state: RootState): boolean => {
  const user = currentUserSelector(state);
  return user?.socialLogin ? user.acceptPrivacyPolicies === true : isLoggedUserSelector(state);
};

/** The saved addresses are listed by themselves. */
export const recentAddressesSelector = createSelector(
  [({auth}: RootState) => auth.recentAddresses, ({auth}: RootState) => auth.addresses],
  (recent, saved) =>
    recent.filter(
      address => hasValidAddress(address) && saved.every(({textAddress}) => textAddress !== address.textAddress),
    ),
);

export const showTutorialSelector = createSelector(
  [({auth}: RootState) => auth.showTutorial, (state: RootState) => currentUserSelector(state)?.id],
  (showTutorial, userId) => ({showTutorial, userId}),
);
