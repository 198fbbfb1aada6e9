import {lastVisit} from '../test/lastVisit';
import {control, openApp, storage} from '../test/phone/app';
import {until} from '../test/until';

const PRICES = '/shopping_carts/prices';

const openWithWater = async () => {
  await storage.multiSet(Object.entries(lastVisit()));
  const app = await openApp();
  const {press, screen, store} = app;
  /** Buttons wait while a screen slides or the cart is being priced. */
  const pressWhenEnabled = async (name: string | RegExp) =>
    app.fireEvent.press((await screen.findAllByRole('button', {name, disabled: false})).at(-1)!);
  const untilSubtotal = (subtotal: number) => until(() => store.getState().cart.prices.subtotal === subtotal);

  await press('Bebidas', 'tab');
  await press(/Agua/);
  await pressWhenEnabled('Agregar por');
  await press('Carrito: 1');
  await app.seeText('Subtotal:');
  return {...app, pressWhenEnabled, untilSubtotal};
};

it('edits the cart past a failing price, adds a promoted product and continues to the checkout', async () => {
  const {press, pressWhenEnabled, seeText, store, untilSubtotal} = await openWithWater();
  await seeText(/^Te faltan \$6\.000/);
  await control().force({path: PRICES, status: 500});
  await pressWhenEnabled('Sumar una unidad');
  await press('Volver');

  for (const subtotal of [4000, 6000, 8000]) {
    await pressWhenEnabled('Sumar una unidad');
    await untilSubtotal(subtotal);
  }
  await pressWhenEnabled('Quitar una unidad');
  await untilSubtotal(6000);
  await pressWhenEnabled(/20% OFF/);
  await untilSubtotal(8400);
  await pressWhenEnabled(/Continuar al pago/);

  await until(() => store.getState().nav.routes[0]!.state!.routes.at(-1)!.name === 'Cart');
  expect(store.getState().order.orderRoute).toBe('Cart');
});

it('says why a code was refused, takes another one off, and empties the cart', async () => {
  const {fireEvent, press, pressWhenEnabled, screen, see, seeText, store} = await openWithWater();
  const {default: cart} = require('@/store/cart/actions') as typeof import('@/store/cart/actions');

  await store.dispatch(cart.redeemCoupon('NOEXISTE'));
  await seeText(/^Código no válido/);
  expect(store.getState().dialog.dialogs).toEqual([]);

  await store.dispatch(cart.redeemCoupon('PIZZA10'));
  await seeText('- $ 200');
  expect(screen.queryByText(/^Código no válido/)).toBeNull();
  await press('Remover');
  await see('button', '¿Tienes un código promocional?');

  // A row collapses from its measured height, and nothing is laid out here.
  const row = screen.UNSAFE_root.find(({props}) => props.collapseCallback);
  fireEvent(
    row.find(({props}) => props.onLayout),
    'layout',
    {nativeEvent: {layout: {height: 90}}},
  );
  await pressWhenEnabled('Quitar una unidad');
  await pressWhenEnabled('Borrar');
  await see('button', 'Explora el menú ahora');
});
