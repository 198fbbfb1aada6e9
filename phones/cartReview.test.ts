import {control} from '../test/phone/app';
import {openReviewWithWater} from '../test/phone/shop';
import {PRICES} from '../test/priceRequests';
import {until} from '../test/until';

it('edits the cart past a failing price, adds a promoted product and continues to the checkout', async () => {
  const {press, pressWhenReady, seeText, store} = await openReviewWithWater();
  const untilSubtotal = (subtotal: number) => until(() => store.getState().cart.prices.subtotal === subtotal);
  await seeText(/^Te faltan \$6\.000/);
  await control().force({path: PRICES, status: 500});
  await pressWhenReady('Sumar una unidad');
  await press('Volver');

  for (const subtotal of [4000, 6000, 8000]) {
    await pressWhenReady('Sumar una unidad');
    await untilSubtotal(subtotal);
  }
  await pressWhenReady('Quitar una unidad');
  await untilSubtotal(6000);
  await pressWhenReady(/20% OFF/);
  await untilSubtotal(8400);
  await pressWhenReady(/Continuar al pago/);

  await until(() => store.getState().nav.routes[0]!.state!.routes.at(-1)!.name === 'Cart');
  expect(store.getState().order.orderRoute).toBe('Cart');
});

it('says why a code was refused, takes another one off, and empties the cart', async () => {
  const {fireEvent, press, pressWhenReady, screen, see, seeText, store} = await openReviewWithWater();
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
  await pressWhenReady('Quitar una unidad');
  await pressWhenReady('Borrar');
  await see('button', 'Explora el menú ahora');
});
