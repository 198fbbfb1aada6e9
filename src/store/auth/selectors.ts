import {createSelector} from 'reselect';

import {hasAuthHeader} from '@/platform/api';
import {hasValidAddress} from '@/utils/addresses';

import {findRouteByName} from '../nav/model';
import {isUnpaid} from '../order/status';
import type {RootState} from '../types';

const currentUserSelector = ({auth}: RootState) => auth.currentUser;

export const hasCurrentUserSelector = (state: RootState): boolean => Boolean(currentUserSelector(state));

export const isGuest = (externalId?: string): boolean => Boolean(externalId?.includes('guest'));

/** Whether a member is signed in; a guest isn't one. */
export const isLoggedUserSelector = (state: RootState): boolean => {
  const user = currentUserSelector(state);
  return Boolean(user && !isGuest(user.externalId));
};

/** Whether a guest has an order on its way, or may be charged for one. Only the session that it was made in can follow it. */
export const hasGuestOrderSelector = (state: RootState): boolean =>
  isGuest(currentUserSelector(state)?.externalId) &&
  state.order.activeOrders.some(({id, status}) => !isUnpaid(status) || state.payment.paymentProcessingIds.includes(id));

/** Whether somebody else uses the app now, or nobody. While a start still loads its user, they haven't left. */
export const hasLeft = (customer: string | undefined, {auth: {currentUser}}: RootState): boolean =>
  Boolean(customer) && (currentUser ? currentUser.externalId !== customer : !hasAuthHeader());

/** Whether what this customer has left behind isn't for who uses the app now. A guest who signs in goes on with theirs. */
export const isSomebodyElses = (customer: string | undefined, state: RootState): boolean =>
  hasLeft(customer, state) && !(isGuest(customer) && hasCurrentUserSelector(state));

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
