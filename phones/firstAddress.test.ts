import {openApp, storage} from '../test/phone/app';

it("takes a visitor's first address, switches to its store and restores both at the next start", async () => {
  const {press, type, see, store} = await openApp();
  await press(/Ingrese su dirección/);
  await type('Dirección', 'Central');
  await press(/Central 742,/);
  await see('radio', /Cuanto antes/);
  await type('Piso / Oficina / Casa', '4B');
  await press('Comenzar mi pedido');

  await see('button', /^Avenida Central 742$/);
  expect(store.getState().menu.menuChoice).toEqual({storeId: 11, dispatchMethod: 'qz_delivery'});
  expect(JSON.parse((await storage.getItem('@Auth:address'))!)).toMatchObject({apartmentDetails: '4B'});

  await (await openApp()).see('button', /^Avenida Central 742$/);
});

it('lets a customer who came from the checkout leave without an address that can be confirmed', async () => {
  const {press, see, store} = await openApp();
  await see('button', /Ingrese su dirección/);
  store.dispatch((dispatch, _getState, {nav}) => dispatch(nav.navigate('EditAddress', {goToCart: true})));

  await press('Cerrar');

  await see('button', /Ingrese su dirección/);
});
