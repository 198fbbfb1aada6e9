import '@/config/i18n';

import type {RootState, PlainAction} from '../types';

import {actions, targets} from './actions';
import {getPasswordlessLoginErrorMessages, registerErrorMessage} from './errorTexts';
import {
  denormalizeAddress,
  denormalizeCreateUser,
  denormalizeGuestUser,
  denormalizeLogin,
  normalizeUserAddress,
} from './normalisers';
import reducer, {initialState} from './reducer';
import {hasAcceptPrivacyPoliciesSelector, isLoggedUserSelector} from './selectors';
import type {AuthState, RawAddress, User} from './types';
import {enabledKinds, getDenormalizedValues, hasDeepLinkValues, shouldCompleteUserInfo} from './userFlowHelpers';

const user: User = {id: 1, name: 'Ana', email: 'Ana@x.cl', phone: '+569', acceptPrivacyPolicies: true, totalPoints: 80};

describe('the slice', () => {
  const {user: target, activeAddress, sendCode, initial} = targets;

  it.each<[string, Partial<AuthState>, {type: string; target?: string; payload?: unknown}, Partial<AuthState>]>([
    ['the end of the start-up', {}, {type: actions.FINISH_INITIAL_LOADING, target: initial}, {initialLoading: false}],
    [
      'an address to order to',
      {},
      {type: actions.SET_ACTIVE_ADDRESS, target: activeAddress, payload: {textAddress: 'a'}},
      {activeAddress: {textAddress: 'a'}},
    ],
    [
      'a code field left behind',
      {verification: 1, verificationError: {code: 'x'}, verificationLoading: true},
      {type: actions.CLEAR_TARGET_VALUES, target: sendCode},
      {verification: null, verificationError: null, verificationLoading: false},
    ],
    [
      'points that count now',
      {currentUser: user},
      {type: actions.UPDATE_CONFIRMED_POINTS, payload: 120},
      {currentUser: {...user, totalPoints: 120}},
    ],
    ["nobody's points", {}, {type: actions.UPDATE_CONFIRMED_POINTS, payload: 120}, {}],
    ['a sign-in by code', {}, {type: actions.PASSWORDLESS_LOGIN_COMPLETE, target, payload: 1}, {}],
    ['a code that was sent', {}, {type: actions.PASSWORDLESS_LOGIN_INITIATE_SUCCESS, payload: {}}, {}],
  ])('knows %s', (_, before, action, changes) => {
    const state = {...initialState, ...before};
    expect(reducer(state, action as PlainAction)).toEqual({...state, ...changes});
  });

  it.each([
    [null, false, false],
    [user, true, true],
    [{...user, externalId: 'guest-7'}, false, false],
    [{...user, socialLogin: true, acceptPrivacyPolicies: false}, true, false],
  ])('tells members from guests: %j', (currentUser, isLogged, hasAccepted) => {
    const state = {auth: {...initialState, currentUser}} as RootState;
    expect([isLoggedUserSelector(state), hasAcceptPrivacyPoliciesSelector(state)]).toEqual([isLogged, hasAccepted]);
  });
});

describe('what the back end takes', () => {
  const guest = {name: 'Ana', email: 'Ana@X.cl', phone: '+569', privacyPolicies: true};
  const orderData = {companyId: 3};

  it('writes e-mails in small letters where they identify somebody', () => {
    expect(denormalizeLogin({email: 'Ana@X.cl', password: 'P'})).toEqual({Username: 'ana@x.cl', Password: 'P'});
    expect(denormalizeCreateUser({...guest, password: 'P', birthdate: '07/03/1990'})).toMatchObject({
      email: 'ana@x.cl',
      birthdate: '07/03/1990',
    });
  });

  it("keeps the order's data out of the guest's record", () => {
    expect(denormalizeGuestUser({...guest, ...orderData}, {textAddress: 'a'})).toEqual({
      user: {name: 'Ana', email: 'ana@x.cl', phone: '+569', privacy_policies: true},
      address: {text_address: 'a'},
    });
  });

  it.each([
    [
      {name: 'Ana', birthdate: '07/03/1990', newsletterSubscription: false, acceptPoll: true, idNumber: ''},
      {
        name: 'Ana',
        birthdate: '1990-03-07',
        subscription_attributes: {accepted: false},
        accept_poll: true,
        id_number: null,
      },
    ],
    [{phone: '+569', email: 'ana@x.cl', password: 'P'}, {phone: '+569'}],
    [
      {...guest, ...orderData, newsletterSubscription: true, isCompleteUserInfo: true},
      {
        name: 'Ana',
        email: 'Ana@X.cl',
        phone: '+569',
        subscription_attributes: {accepted: true},
        privacy_policies: {accept: true},
        is_complete_user_info: true,
      },
    ],
  ])('sends of the form %j what changes', (form, sent) => {
    const {values, complementaryValues} = getDenormalizedValues(form);
    expect(JSON.parse(JSON.stringify(values))).toEqual({user: sent});
    expect(complementaryValues).toBe(form);
  });

  it('turns addresses round without losing their text', () => {
    const sent = denormalizeAddress({address: 'Central 742', apartmentDetails: '4B'});
    expect(sent).toEqual({text_address: 'Central 742', apartment_details: '4B'});
    expect(denormalizeAddress(sent)).toEqual(sent);

    const raw = {id: 1, full_address: 'Central 742, Santiago', latitude: '-3.5', text_address: 'Central 742'};
    expect(normalizeUserAddress(raw as RawAddress)).toEqual({
      id: 1,
      formattedAddress: 'Central 742, Santiago',
      textAddress: 'Central 742',
      latitude: -3.5,
      longitude: NaN,
    });
  });
});

it('finds the kinds of address that are free', () => {
  expect(enabledKinds([])).toEqual(['home', 'work', 'couple', 'other']);
  expect(enabledKinds([{kind: 'work'}, {kind: 'other'}])).toEqual(['home', 'couple']);
});

it.each([
  [{storeId: '0', promoId: '12'}, true],
  [{storeId: 'x', promoId: ''}, false],
  [{}, false],
])('a link with %j has a target: %s', (params, expected) => expect(hasDeepLinkValues(params)).toBe(expected));

it.each([
  [user, false],
  [{...user, phone: ''}, true],
  [{...user, acceptPrivacyPolicies: false}, true],
  [undefined, true],
])('the profile %j lacks something: %s', (profile, expected) => expect(shouldCompleteUserInfo(profile)).toBe(expected));

it.each([
  [{message: 'wrong'}, 'invalidCode', 'El código ingresado es incorrecto'],
  [{code: 'NotAuthorizedException'}, 'limitCodeAttempts', /Solicita un nuevo código/],
  [{code: 'UserNotFoundException'}, 'networkError', /Algo no ha salido bien/],
  ['TIMEOUT_ERROR' as const, 'networkError', /Algo no ha salido bien/],
])('%j fails a sign-in by code as %s', (error, type, message) => {
  expect(getPasswordlessLoginErrorMessages(error)).toEqual({type, message: expect.stringMatching(message)});
});

it.each([
  [1028, /Ya existe un usuario con ese mail/],
  ['PHONE_TAKEN', /Ya existe un usuario con ese teléfono/],
  [1096, /Hay un error en los datos/],
  [4711, /Hubo un error al registrarse/],
])('tells why a sign-up failed with %s', (code, text) => expect(registerErrorMessage(code)).toMatch(text));
