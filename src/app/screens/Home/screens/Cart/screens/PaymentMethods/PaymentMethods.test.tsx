import {act, fireEvent, screen} from '@testing-library/react-native';

import store from '@/store';
import {authService} from '@/store/auth/service';
import {getShownRoute, openScreen} from '@test/openScreen';
import {rawAction} from '@test/rawAction';
import {until} from '@test/until';

import PaymentMethods from '.';

const VISA = {id: 7, lastDigits: '4242', kind: 'Visa'};
const withCards = (...cards: object[]) => ({ok: true, status: 200, data: cards}) as never;
const getCards = jest.spyOn(authService, 'getCards').mockResolvedValue(withCards(VISA));

const button = (name: string) => screen.queryByRole('button', {name});
const press = (name: string) => fireEvent.press(screen.getByRole('button', {name}));
const put = (...action: Parameters<typeof rawAction>) => store.dispatch(rawAction(...action));
const selected = () => store.getState().payment.paymentMethod;

const ALL = ['cash', 'webpay', 'oneclick'];

const open = ({prices = {}, courier = '', cards = [VISA], cardsError = '', paymentMethods = ALL} = {}) => {
  const shop = {
    paymentMethods,
    externalDelivery: true,
    externalDeliveryCompany: courier,
  };
  put('@@DELIVERY/SET_DISPATCH_METHOD', 'deliveryType', 'qz_delivery');
  put('@@DELIVERY/SET_DISPATCH_METHOD', 'selectedStore', shop);
  put('@@DELIVERY/SET_DISPATCH_METHOD', 'deliveryStore', shop);
  put('@@AUTH/SET_ACTIVE_ADDRESS', 'currentUser', {externalId: 'ana'});
  put('@@AUTH/SET_ACTIVE_ADDRESS', 'cards', cards);
  put('@@AUTH/SET_ACTIVE_ADDRESS', 'cardsError', cardsError);
  put('@@CART/SET_TIP', 'prices', {items: [], appliedPromos: [], total: 100, ...prices});
  put('@@PAYMENT/SET_PAYMENT_METHOD', 'paymentMethod', null);
  openScreen('ModalPaymentMethods', PaymentMethods, {});
};

// The cards that load at the sign-in must not come while a screen is open.
beforeAll(async () => {
  put('@@AUTH/SET_ACTIVE_ADDRESS', 'currentUser', {externalId: 'ana'});
  await until(() => store.getState().auth.cards.length);
});

it('selects a saved card and closes, ignoring a press while it slides away', () => {
  open();

  press('Visa ···· 4242');
  press('Efectivo');

  expect([selected(), getShownRoute()?.name]).toEqual(['oneclick7', 'Menu']);
  expect(button('Agregar Tarjeta')).not.toBeNull();
});

it('opens the inscription for a new card, and selects nothing yet', () => {
  open();

  press('Agregar Tarjeta');

  expect(getShownRoute()).toMatchObject({name: 'CardAddition', params: {shouldUpdatePaymentMethod: true}});
  expect(selected()).toBeNull();
});

it.each([
  ['says how it is paid', ['cash', 'webpay'], /con métodos de pago online$/],
  ['says how to buy it at a store without online payment', ['cash'], /en un pedido aparte/],
])('refuses cash for a cart with a gift card, and %s', (_what, paymentMethods, explanation) => {
  open({prices: {items: [{menuableId: 1}, {isGiftCard: true}]}, paymentMethods});

  press('Efectivo');

  expect(screen.getByLabelText(explanation)).toBeTruthy();
  expect([selected(), getShownRoute()?.name]).toEqual([null, 'ModalPaymentMethods']);
});

it('explains why there is no cash above the limit of PedidosYa', () => {
  open({prices: {total: 30001}, courier: 'pedidos_ya'});

  expect(button('Efectivo')).toBeNull();
  expect(screen.getByText(/compras mayores a \$30\.000$/)).toBeTruthy();
});

it('selects no card in delete mode, and asks before deleting one', () => {
  open();

  press('Modificar');
  press('Visa ···· 4242');
  press('Eliminar tarjeta Visa ···· 4242');

  expect(selected()).toBeNull();
  expect(JSON.stringify(store.getState().dialog)).toContain('···· 4242');
  expect(store.getState().auth.cards).toHaveLength(1);
  expect(button('Modificar')).not.toBeNull();
});

describe('the saved cards load again only if they failed to load', () => {
  const added = {...VISA, id: 8, lastDigits: '1111'};
  const fail = () => void put('@@AUTH/SET_ACTIVE_ADDRESS', 'cardsError', 'NETWORK_ERROR');
  beforeEach(() => getCards.mockReset().mockResolvedValue(withCards(VISA, added)));

  it.each([
    ['when the customer signed in', () => open({cards: [], cardsError: 'NETWORK_ERROR'})],
    ['after a card was added', () => open({cardsError: 'NETWORK_ERROR'})],
    [
      'while the screen is open',
      () => {
        open();
        expect(getCards).not.toHaveBeenCalled();
        act(fail);
      },
    ],
  ])('%s', async (_when, start) => {
    start();
    expect(await screen.findByRole('button', {name: 'Visa ···· 1111'})).toBeOnTheScreen();
    expect(getCards).toHaveBeenCalledTimes(1);
  });
});
