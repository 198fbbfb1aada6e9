import {control} from '../test/phone/app';
import {openSection} from '../test/phone/shop';

it('puts a beer into the priced cart after asking for the age', async () => {
  const {press, pressWhenReady, see, store} = await openSection('Bebidas');
  await press(/Cerveza/);
  await press('Sí, soy mayor de 18 años');

  await pressWhenReady(/Cerveza/);
  await pressWhenReady('Sumar una unidad');
  await pressWhenReady('Agregar por');

  await see('tab', /, 2$/);
  const {items, total} = store.getState().cart.prices;
  expect(items).toMatchObject([{name: 'Cerveza', quantity: 2}]);
  expect(total).toBeGreaterThan(0);
});

it('shows the hours in place of selling beer outside them', async () => {
  // The window doesn't wrap past midnight, so it is closed whenever the test runs.
  await control().change('settings', 'core', {opening_alcohol_time: '20:00', closing_alcohol_time: '02:00'});
  const {fireEvent, seeText, store} = await openSection('Bebidas');
  const {routes} = store.getState().nav;

  fireEvent.press(await seeText('Disponible entre 20:00 - 02:00 hrs.'));

  expect(store.getState().nav.routes).toBe(routes);
});
