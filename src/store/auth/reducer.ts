import {createSliceReducer, withRequests} from '../slice';

import {actions} from './actionTypes';
import type {AuthState, AuthValues, SilentKey} from './types';

const values: AuthValues = {
  currentUser: null,
  registeredUser: null,
  verification: null,
  resendEmail: null,
  recoverPassword: null,
  addresses: [],
  enabledAddressKinds: [],
  activeAddress: {},
  temporaryAddress: null,
  initialLoading: true,
  showTutorial: false,
  coupons: null,
  cards: [],
  cardInscription: null,
  onboardingUser: null,
  recentAddresses: [],
  loginAddress: null,
  deepLinkUrl: null,
  deepLinkParams: null,
  newsletterSubscription: null,
  companies: [],
  redirectGuestUser: null,
  legalAge: false,
  passwordlessLoginError: null,
  passwordlessLoginLoading: false,
};

const silent: SilentKey[] = ['initialLoading', 'loginAddress', 'deepLinkUrl', 'deepLinkParams'];

export const initialState = withRequests(values, silent) as AuthState;

const clear = (target: string): Partial<AuthState> => ({
  [target]: initialState[target as keyof AuthState],
  [`${target}Loading`]: false,
  [`${target}Error`]: null,
});

export default createSliceReducer<AuthState>(initialState, actions, {
  handlers: {
    [actions.FINISH_INITIAL_LOADING]: () => ({initialLoading: false}),
    [actions.CLEAR_TARGET_VALUES]: (_state, {target}) => clear(target),
    [actions.LOGOUT]: () => clear('currentUser'),
    [actions.UPDATE_CONFIRMED_POINTS]: ({currentUser}, {payload}) => ({
      currentUser: currentUser && {...currentUser, totalPoints: payload},
    }),
  },
  ignored: [
    actions.PASSWORDLESS_LOGIN_INITIATE,
    actions.PASSWORDLESS_LOGIN_INITIATE_SUCCESS,
    actions.PASSWORDLESS_LOGIN_INITIATE_FAILURE,
    actions.PASSWORDLESS_LOGIN_COMPLETE,
    actions.PASSWORDLESS_LOGIN_COMPLETE_SUCCESS,
    actions.PASSWORDLESS_LOGIN_COMPLETE_FAILURE,
    // Plain sets, though they are listed among the requests: without completions they store their payload at once.
    actions.UPDATE_ADDRESSES_SUCCESS,
    actions.SET_ACTIVE_ADDRESS_SUCCESS,
    actions.SET_TEMPORARY_ADDRESS_SUCCESS,
  ],
});
