import {countries} from '../../../../env/load';
import {inCountry} from '../../../../test/inCountry';
import type {Dispatch, RootState} from '../../types';
import {dialogTypes, type DialogDescriptor} from '../types';

import type {dialogNames as Names, getDialog as GetDialog} from '.';

const mockAskForRating = jest.fn();
jest.mock('@/platform/rateApp', () => ({showRateModal: mockAskForRating}));

interface Content {
  isOnline?: boolean;
  acceptText?: string;
  onAccept?: () => void;
  onAcceptDialog?: () => void;
  onRejectDialog?: () => void;
  titleBeggining?: string;
  titleMiddle?: string;
  titleEnd?: string;
}

type Build = (...facts: unknown[]) => DialogDescriptor<Content>;

let done: string[] = [];

/** Stubs the other slices and records each action that a button dispatches. */
const neighbours = new Proxy({} as Record<string, object>, {
  get: (_slices, slice) =>
    new Proxy(
      {},
      {
        get:
          (_creators, name) =>
          (...facts: unknown[]) => [`${String(slice)}.${String(name)}`, ...facts],
      },
    ),
});

const dispatch = (action: unknown): unknown => {
  if (typeof action === 'function') return action(dispatch, getState, neighbours);
  const [name, ...facts] = action as unknown[];
  const written = facts.map(fact => (typeof fact === 'function' ? fact.name : JSON.stringify(fact)));
  return done.push([name, ...written.filter(Boolean)].join(' '));
};

let state: object;
const getState = () => state as RootState;

/** The catalogue as built for a country. */
const load = (country = 'cl') =>
  inCountry(country, (): {getDialog: typeof GetDialog; dialogNames: typeof Names} => {
    require('@/config/i18n');
    require('../../access').provideStore({getState, dispatch: dispatch as Dispatch});
    return require('.');
  });

beforeEach(() => {
  jest.clearAllMocks();
  done = [];
  state = {
    auth: {currentUser: null},
    cart: {prices: {total: 9990}},
    delivery: {futureOrderNotSetted: true, selectedStore: {open: true}},
    payment: {paymentMethod: 'cash'},
    settings: {remoteConfigValues: {}},
  };
});

it.each(countries)('has every text of every dialog in %s', country => {
  const {getDialog, dialogNames} = load(country);
  const types: string[] = Object.values(dialogTypes);

  for (const name of Object.values(dialogNames)) {
    const entry = getDialog(name) as DialogDescriptor | Build;
    const {dialogType, dialogContent} = typeof entry === 'function' ? entry({}, {name: 'Cola'}) : entry;
    const texts = Object.entries(dialogContent ?? {}).filter(([, value]) => typeof value === 'string');

    expect(types).toContain(dialogType);
    expect(texts.filter(([, text]) => !text || /\[missing/.test(text as string))).toEqual([]);
  }
});

type Name = (typeof Names)[keyof typeof Names];
/** A dialog with its arguments, and what its two buttons do. */
type ButtonCase = [dialog: [Name, ...unknown[]], accepted: string, denied?: string];

const buttonCases: ButtonCase[] = [
  [['logGuestUser', 'SignUp', {name: 'Ana'}], 'auth.logout true {"name":"Ana"}'],
  [['logGuestUser', 'Login'], 'auth.logout false'],
  [['logGuestUserWithCart', {redirect: function back() {}}], 'auth.logout false back'],
  [['guestLoginDialog', function back() {}], 'auth.loginFromGuest back'],
  [['simpleDialog', 'Taken'], 'nav.reset "Login"', 'nav.reset "Home" {"routeName":"ActiveOrders"}'],
  [['tokenizeCard'], 'payment.tokenizeCard true, nav.back', 'payment.tokenizeCard false, nav.back'],
  // Here the first button keeps the account.
  [['deleteAccount'], '', 'auth.deleteAccount'],
];

it.each(buttonCases)('runs the right actions for the buttons of %j', ([name, ...facts], accepted, denied = '') => {
  const build = load().getDialog(name) as Build;
  const {onAcceptDialog, onRejectDialog} = build(...facts).dialogContent!;

  onAcceptDialog?.();
  expect(done.join(', ')).toBe(accepted);

  done = [];
  onRejectDialog?.();
  expect(done.join(', ')).toBe(denied);
});

it.each([
  [{user: {id: 1}}, 'order.confirmOrder {"creditCardCode":"123","companyId":7}'],
  [
    {user: {id: 1}, shouldCompleteUserInfo: true},
    'nav.navigate "GuestInformation" {"isUpdate":true,"creditCardCode":"123","companyId":7}',
    'cart.orderLoaded',
  ],
  [
    {user: {id: 1}, guest: true, shouldCompleteUserInfo: true},
    'nav.navigate "GuestInformation" {"isUpdate":false,"creditCardCode":"123","companyId":7}',
    'cart.orderLoaded',
  ],
])('orders again, or first asks for what the profile lacks: %j', (orderer, ...steps) => {
  const build = load().getDialog('activeOrder') as Build;

  build({creditCardCode: '123', companyId: 7}, orderer).dialogContent?.onAcceptDialog?.();

  expect(done.filter(step => !step.startsWith('analytics'))).toEqual(steps);
});

it('lets a guest log in without losing the place where a code is enough', () => {
  state = {...state, settings: {remoteConfigValues: {showPasswordless: true}}};
  const build = load().getDialog('logGuestUser') as Build;

  build('Login').dialogContent?.onAcceptDialog?.();

  expect(done).toEqual(['auth.setRedirectGuestUser redirectToProfile', 'nav.navigate "Login" {"isGuestUser":true}']);
});

it.each([
  ['open', true, true, ['cart.clearCart']],
  ['closed, without an order for later', false, true, []],
  ['closed, with an order for later', false, false, ['cart.clearCart']],
])('empties the cart when the customer leaves without an address: %s', (_case, open, futureOrderNotSetted, cleared) => {
  state = {...state, delivery: {futureOrderNotSetted, selectedStore: {open}}};
  const {dialogContent} = load().getDialog('exitWithoutEnteringAddress');
  // The state at the time the dialog opened is what counts.
  state = {...state, delivery: {futureOrderNotSetted: true, selectedStore: {open: !open}}};

  dialogContent?.onAcceptDialog?.();

  expect(done).toEqual([...cleared, 'menu.cleanSelectedMenuItem', 'nav.reset "Home"']);
});

it.each([
  ['cash', false, ['cart.clearCart', 'nav.navigate "ActiveOrders"']],
  ['webpay', true, []],
])('opens the orders after an order is placed, unless it was paid in the app: %s', (paymentMethod, isOnline, steps) => {
  state = {...state, payment: {paymentMethod}};
  const {dialogContent} = load().getDialog('orderCreated')();

  dialogContent?.onAccept?.();

  expect(dialogContent?.isOnline).toBe(isOnline);
  expect(done.filter(step => !step.startsWith('analytics'))).toEqual(steps);
  expect(mockAskForRating).toHaveBeenCalled();
});

it.each([
  [{type: 'offerCompletions', itemName: 'Cola', price: 0}, 'Agrega Cola gratis y desbloquea una promoción.'],
  [
    {type: 'offerCompletions', itemName: 'Cola', price: 990},
    'Agrega Cola por sólo $ 990 más y desbloquea una promoción.',
  ],
  [
    {type: 'appliedPromos', itemName: 'Cola', price: 990},
    'Por solo $ 990 agregar Cola y modifica tu pedido a una promoción',
  ],
  [{type: 'comboDetected', itemsNames: 'Cola', price: 990, offersAmount: 2}, '¡Desbloqueaste varias promociones!'],
])('announces a better price: %j', (found, title) => {
  const {dialogContent} = (load().getDialog('dynamicPrices') as Build)(found);
  const {titleBeggining, titleMiddle = '', titleEnd = ''} = dialogContent!;
  expect(`${titleBeggining}${titleMiddle}${titleEnd}`).toBe(title);
});
