import {act, fireEvent, screen} from '@testing-library/react-native';
import {ScrollView} from 'react-native';

import store from '@/store';
import cart from '@/store/cart/actions';
import delivery from '@/store/delivery/actions';
import nav from '@/store/nav/actions';
import order from '@/store/order/actions';
import payment from '@/store/payment/actions';
import settings from '@/store/settings/actions';
import {ALWAYS, slotIn} from '@test/businessHours';
import {getShownRoute, openScreen} from '@test/openScreen';
import {rawAction} from '@test/rawAction';

import Cart from '.';

// Portugal has the most on this screen: a consent that starts off, and the tax number.
jest.mock('@/config/country', () => ({
  ...jest.requireActual('@/config/country'),
  isChile: false,
  isPortugal: true,
  isIberia: true,
  CARD_TYPE: 'powertranz',
}));

const mockRendered = new Set<string>();
jest.mock('./components/CheckoutCard', () => {
  const {Profiler} = jest.requireActual<typeof import('react')>('react');
  const {CheckoutCard} = jest.requireActual('./components/CheckoutCard');
  return {
    CheckoutCard: (props: {title?: string}) => (
      <Profiler id={props.title ?? 'untitled'} onRender={id => mockRendered.add(id)}>
        <CheckoutCard {...props} />
      </Profiler>
    ),
  };
});

const MEMBER = {id: 1, externalId: 'member', email: 'ana@sandbox.test', phone: '+56911112222'};
const METHODS = ['cash', 'credit', 'paypal', 'powertranz', 'sinpe_movil'];
const STORE = {...ALWAYS, id: 11, name: 'Centro', paymentMethods: METHODS};
const ADDRESS = {textAddress: 'Central 1', latitude: 1, longitude: 1, region: '', commune: '', googlePlaceId: ''};
const LINE = {menuableId: 1, menuableType: 'Complement', name: 'Agua', quantity: 1, price: 9000, total: 9000};
const ORDER = {privacyPolicies: true, freeGarlicSauces: true};

const put = (...action: Parameters<typeof rawAction>) => act(() => void store.dispatch(rawAction(...action)));
const setUser = (user: object | null) => put('@@AUTH/SET_ACTIVE_ADDRESS', 'currentUser', user);
const setStore = (selected: object | null) => put('@@DELIVERY/SET_DISPATCH_METHOD', 'selectedStore', selected);
const setAddress = (address: object) => put('@@AUTH/SET_ACTIVE_ADDRESS', 'activeAddress', address);
const setCart = (items: object[], subtotal = 9000) => {
  put('@@CART/SET_PRICED_AT', 'pricedAt', Date.now());
  put('@@CART/SET_TIP', 'prices', {
    items,
    quantity: items.length,
    subtotal,
    total: subtotal,
    discount: 0,
    appliedPromos: [],
    minimumPriceForDelivery: 8000,
  });
};

const emptyCart = () => act(() => store.dispatch(cart.clearCart()));
const go = (action: Parameters<typeof store.dispatch>[0]) => act(() => void store.dispatch(action));

const open = (method: string | null = 'cash') => {
  store.dispatch(payment.updatePaymentMethod(method));
  openScreen('Cart', Cart, {});
  go(nav.endTransition());
};

const confirmButton = () => screen.getByRole('button', {name: /Confirmar Pedido/});
const flush = () => act(() => jest.advanceTimersByTimeAsync(0));
const press = async (name: string | RegExp, role = 'button') => {
  fireEvent.press(await screen.findByRole(role, {name}));
  await flush();
};
const type = async (label: string | RegExp, text: string) => {
  fireEvent.changeText(await screen.findByLabelText(label), text);
  await flush();
};
const selectedMethod = () => store.getState().payment.paymentMethod;

const noRequest = () => (async () => {}) as never;
const validateOrder = jest.spyOn(order, 'validateOrder').mockImplementation(noRequest);
// These follow every change of the user.
jest.spyOn(cart, 'refreshPrices').mockImplementation(noRequest);
jest.spyOn(order, 'getActiveOrders').mockImplementation(noRequest);
jest.spyOn(settings, 'getOrderSettings').mockImplementation(noRequest);
jest.spyOn(delivery, 'updateStorePayments').mockImplementation(noRequest);
const submitted = () => validateOrder.mock.calls.map(([values]) => values);

beforeEach(() => {
  jest.useFakeTimers();
  validateOrder.mockClear();
  put('@@AUTH/LOGOUT', '');
  setUser(MEMBER);
  setStore(STORE);
  setAddress(ADDRESS);
  emptyCart();
  put('@@CART/SET_SLOT', 'slot', null);
  setCart([LINE]);
  put('@@DELIVERY/SET_STORE', 'deliveryType', 'qz_delivery');
  put('@@CART/SET_TIP', 'pricesLoading', false);
});

afterEach(() => jest.useRealTimers());

describe('what stops an order', () => {
  it('asks for another method when the store no longer takes the chosen one', () => {
    open();
    setStore({...STORE, paymentMethods: ['credit']});

    expect(selectedMethod()).toBeNull();
    expect(confirmButton()).toBeDisabled();
    fireEvent.press(screen.getByRole('button', {name: 'Debes seleccionar un método de pago'}));
    expect(getShownRoute()?.name).toBe('ModalPaymentMethods');
  });

  it('keeps the method when the customer only looks at another store', () => {
    open();
    go(nav.navigate('EditAddress'));
    put('@@DELIVERY/SET_FORMER_CHOICE', 'formerChoice', {selectedStore: STORE});
    setStore({...STORE, paymentMethods: ['credit']});
    // Android's back button shows the checkout before the address screen is gone.
    go(nav.back());
    setStore(STORE);
    put('@@DELIVERY/SET_FORMER_CHOICE', 'formerChoice', null);

    expect(selectedMethod()).toBe('cash');
  });

  it.each([
    ['cash', null],
    ['paypal', 'paypal'],
  ])('takes only online methods for a scheduled delivery: %s', (method, kept) => {
    put('@@CART/SET_SLOT', 'slot', slotIn(2));
    open(method);

    expect(selectedMethod()).toBe(kept);
  });

  it.each([
    [undefined, null],
    ['cash', 'cash'],
  ])('takes cash at a hotspot only with a coupon that requires it: %s', (paymentMethod, kept) => {
    put('@@DELIVERY/SET_STORE', 'deliveryType', 'hotspot');
    put('@@CART/SET_TIP', 'prices', {
      ...store.getState().cart.prices,
      appliedPromos: [{appliedCoupon: {id: 1, paymentMethod}}],
    });
    put('@@AUTH/SET_ACTIVE_ADDRESS', 'cardsLoading', true);
    open('cash');

    expect(selectedMethod()).toBe(kept);
  });

  it('keeps a saved card for a scheduled delivery while the cards are loading', () => {
    put('@@CART/SET_SLOT', 'slot', slotIn(2));
    put('@@AUTH/SET_ACTIVE_ADDRESS', 'cardsLoading', true);
    open('powertranz7');

    expect(selectedMethod()).toBe('powertranz7');
  });

  it('does not sell a gift card for cash', () => {
    setCart([LINE, {...LINE, isGiftCard: true}]);
    open();

    expect(screen.getByText('Debes seleccionar un método de pago')).toBeOnTheScreen();
    expect(confirmButton()).toBeDisabled();
  });

  it.each([
    ['a guest', null],
    ['a member who has withdrawn it', {...MEMBER, acceptPrivacyPolicies: false}],
  ])('scrolls to the consent of %s, and orders once it is given', (_who, user) => {
    setUser(user);
    open();
    jest.mocked(ScrollView.prototype.scrollToEnd).mockClear();
    fireEvent.press(confirmButton());
    expect(ScrollView.prototype.scrollToEnd).toHaveBeenCalled();
    expect(submitted()).toEqual([]);

    fireEvent(screen.getByRole('switch', {name: /Acepto/}), 'valueChange', true);
    setUser(user && {...user, totalPoints: 10});
    fireEvent.press(confirmButton());
    expect(submitted()).toEqual([ORDER]);
  });

  it('orders nothing while the cart is under the minimum', () => {
    setCart([LINE], 7000);
    open('sinpe_movil');
    fireEvent.press(confirmButton());

    expect(submitted()).toEqual([]);
  });

  it('opens the address screen when there is no store', () => {
    setStore(null);
    open('paypal');
    fireEvent.press(confirmButton());

    expect(getShownRoute()).toMatchObject({name: 'EditAddress', params: {goToCart: true}});
    expect(submitted()).toEqual([]);
  });

  it('ignores a press while the cart is being priced', () => {
    open();
    put('@@CART/SET_TIP', 'pricesLoading', true);
    fireEvent.press(confirmButton());

    expect(submitted()).toEqual([]);
  });
});

it.each([
  ['without a company', MEMBER, ORDER],
  ['with a company', {...MEMBER, company: {id: 5}}, {...ORDER, companyId: 5}],
])('orders with a tax number of up to nine digits, %s', async (_case, user, values) => {
  setUser(user);
  open();
  await press('Añadir factura', 'checkbox');
  expect(confirmButton()).toBeDisabled();
  await type('NIF', '1234567890');
  expect(screen.getByText(/NIF debe tener/)).toBeOnTheScreen();
  expect(confirmButton()).toBeDisabled();

  await type('NIF', '12a3');
  fireEvent.press(confirmButton());
  expect(store.getState().cart.electronicBillInput).toBe('123');
  expect(submitted()).toEqual([values]);

  await press('Añadir factura', 'checkbox');
  expect(store.getState().cart.electronicBillInput).toBe('');
});

it('keeps the request for an invoice and the declined sauces for the next visit, until the order is paid', async () => {
  put('@@CART/SET_TIP', 'prices', {...store.getState().cart.prices, maxQuantityFreeSauces: 2});
  store.dispatch(settings.setRemoteConfigValues({show_checkout_sauces: true}));
  open();
  await press('Añadir factura', 'checkbox');
  await type('NIF', '123');
  await press('¡Las quiero!', 'checkbox');
  screen.unmount();

  open();
  expect(screen.getByLabelText('NIF')).toHaveProp('value', '123');
  fireEvent.press(confirmButton());
  expect(submitted()).toEqual([{...ORDER, freeGarlicSauces: false}]);

  emptyCart();
  setCart([LINE]);
  expect(screen.getByRole('checkbox', {name: 'Añadir factura'})).not.toBeChecked();
});

it.each([
  ['NIF', 'Método de pago'],
  ['Ingresa aquí tu código', '¿Tienes un cupón o Gift Card?'],
])('re-renders no other card while "%s" is typed', async (field, card) => {
  open();
  await press('Añadir factura', 'checkbox');
  mockRendered.clear();

  for (const text of ['1', '12', '1234567890', '']) await type(field, text);

  expect([...mockRendered]).toEqual([card]);
});

describe('an empty cart', () => {
  it('stays open if it was empty from the start', () => {
    setCart([]);
    open();

    expect(getShownRoute()?.name).toBe('Cart');
    expect(confirmButton()).toBeDisabled();
  });

  it('closes the checkout, but not a screen that covers it', () => {
    open();
    go(nav.navigate('TermsAndConditions'));
    setCart([]);
    expect(getShownRoute()?.name).toBe('TermsAndConditions');

    go(nav.back());
    expect(getShownRoute()?.name).toBe('Menu');
  });
});
