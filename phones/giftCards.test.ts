import {giftCard} from '../test/cartLines';
import {lastVisit} from '../test/lastVisit';
import {control, openApp} from '../test/phone/app';
import {PRICES} from '../test/priceRequests';
import {until} from '../test/until';

const NAME = 'Nombre del destinatario';
const EMAIL = 'Email del destinatario';
const FROM = 'De (tu nombre)';
const MESSAGE = 'Mensaje (opcional)';
const REQUIRED = 'Este campo es requerido';
const BUY = /^Comprar ahora/;

const openForm = async () => {
  const app = await openApp({stored: lastVisit()});
  const {press, store, type} = app;
  const {getCurrentRouteName} = require('@/store/nav/model') as typeof import('@/store/nav/model');
  await press(/Ir a gift cards/);

  return {
    ...app,
    route: () => getCurrentRouteName(store.getState().nav),
    fillIn: async () => {
      await press(/^\$20\.000/, 'radio');
      await type(NAME, 'Gil');
      await type(EMAIL, 'gil@sandbox.test');
      await type(FROM, 'Ana');
    },
    fieldValue: (name: string) => app.screen.getByLabelText(name).props.value as string,
  };
};

it('says what is missing, and sells two equal cards as two', async () => {
  const {fillIn, fieldValue, lines, pressWhenReady, route, screen, seeText, type} = await openForm();
  await pressWhenReady(BUY);
  await until(() => screen.queryAllByText(REQUIRED).length === 4);
  expect([lines(), route()]).toEqual([[], 'GiftCard']);

  for (const count of [1, 2]) {
    await fillIn();
    await pressWhenReady('Agregar al carrito');
    await until(() => lines().length === count);
    expect(route()).toBe('Menu');
    await pressWhenReady(/Ir a gift cards/);
    await until(() => fieldValue(NAME) === '');
  }
  const receiver = {name: 'Gil', email: 'gil@sandbox.test'};
  expect(lines()).toMatchObject([
    {receiver, buyer: {name: 'Ana'}, message: expect.stringContaining('tarjeta de regalo'), price: 18_000},
    {receiver},
  ]);

  await type(MESSAGE, 'x'.repeat(500));
  await seeText('0 caracteres restantes');
  await type(MESSAGE, 'x'.repeat(501));
  await pressWhenReady(BUY);
  await seeText('El mensaje no debe exceder los 500 caracteres');
});

it('keeps a card that could not be priced in the form, and adds it the next time', async () => {
  const {fillIn, fieldValue, findNative, lines, pressWhenReady, route, seeText, store} = await openForm();
  await fillIn();
  // The stored cart of somebody who has just signed in can hold a card, too.
  const cart = (require('@/store/cart/actions') as typeof import('@/store/cart/actions')).default;
  await store.dispatch(cart.addCartItem(giftCard(0, 20_000)));

  await control().force({path: PRICES, status: 500, delay_ms: 300});
  await pressWhenReady(BUY);
  await until(() => route() === 'Cart');
  await until(() => route() === 'GiftCard');
  await findNative('Modal');
  await pressWhenReady('Volver');
  expect([fieldValue(NAME), lines().length]).toEqual(['Gil', 1]);

  await pressWhenReady(BUY);
  await until(() => lines().length === 2);
  expect(route()).toBe('Cart');
  await seeText(/^No es posible ingresar un cupón o Gift Card/);
});

it('changes a card in the cart, past a failing price, and prices nothing when it stays as it was', async () => {
  const {fillIn, findNative, lines, press, pressWhenReady, route, screen, type} = await openForm();
  await fillIn();
  await pressWhenReady('Agregar al carrito');
  await press('Carrito: 1');
  await pressWhenReady('Personalizar');
  await screen.findByDisplayValue('Gil');
  await control().forgetReceived();
  await pressWhenReady('Guardar y volver');
  await until(() => route() === 'Cart');
  expect(await control().received({path: PRICES})).toEqual([]);

  await pressWhenReady(/Tus productos/);
  await pressWhenReady('Personalizar');
  await type(NAME, 'Gilda');
  await control().force({path: PRICES, status: 500, delay_ms: 300});
  await pressWhenReady('Guardar y volver');
  await until(() => route() === 'Cart');
  await findNative('Modal');
  await pressWhenReady('Volver');
  await screen.findByDisplayValue('Gilda');
  await pressWhenReady('Guardar y volver');
  await until(() => lines()[0]!.receiver!.name === 'Gilda');
  expect([route(), lines().length]).toEqual(['Cart', 1]);
});
