import {lastVisit} from '../test/lastVisit';
import {control, openApp, storage} from '../test/phone/app';
import {openReviewWithWater} from '../test/phone/shop';
import {until} from '../test/until';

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

it('offers home delivery again once an address that had none is corrected, unless pick-up has been pressed', async () => {
  const {press, type, see, seeText} = await openApp();
  const pick = async (text: string) => {
    await type('Dirección', text);
    await press(new RegExp(`${text} \\d+,`));
  };
  await press(/Ingrese su dirección/);
  await pick('Poniente');
  await see('radio', /Parque Poniente/);
  await pick('Central');
  await seeText('Desde Tienda Centro');

  await press(/^Retiro/, 'tab');
  await pick('Oriente');
  await see('radio', /1\. /);
});

it('lets a customer who came from the checkout leave without an address that can be confirmed', async () => {
  const {press, see, store} = await openApp();
  await see('button', /Ingrese su dirección/);
  store.dispatch((dispatch, _getState, {nav}) => dispatch(nav.navigate('EditAddress', {goToCart: true})));

  await press('Cerrar');

  await see('button', /Ingrese su dirección/);
});

it("orders at a link's store without an address, which the address screen neither shows nor asks for", async () => {
  const {press, see, seeText, screen} = await openApp({link: 'crustline://menu?storeId=17'});
  await see('button', 'Plaza');
  await press(/^Recoger en Local/);
  expect((await screen.findByLabelText('Dirección')).props.value).toBe('');
  await press('Cerrar');
  await see('button', 'Plaza');

  await press('Bebidas', 'tab');
  await press(/Agua/);
  await see('button', /Agregar por/);
  await seeText('Agua');
});

it("offers a closed store's times after a link to it, and no delivery to the store's own address", async () => {
  const {press, pressWhenReady, see, screen, store} = await openApp({link: 'crustline://menu?storeId=12'});
  await press(/^Recoger en Local/);
  await see('radio', /1\. Norte/);
  await press('Delivery', 'tab');
  await until(() => screen.queryAllByRole('radio').length === 0);
  expect(await control().received({path: '/stores/delivery'})).toEqual([]);

  await press('Retiro en punto', 'tab');
  await press('Elige una hora');
  await pressWhenReady('Confirmar');
  await pressWhenReady('Comenzar mi pedido');

  await see('button', /^Recoger en Local: (Hoy|Mañana), /);
  expect(store.getState().delivery).toMatchObject({selectedStore: {id: 12}, deliveryType: 'in_store'});
});

it('keeps a pick-up when the customer only looks at the address screen and confirms it', async () => {
  const stored = {...lastVisit(), '@Delivery:qz_delivery_type': JSON.stringify('in_store')};
  const {press, pressWhenReady, see, fireEvent, screen} = await openApp({stored});
  await press(/^Recoger en Local/);
  await see('radio', /1\. Centro/);
  // On Android a field keeps the focus when the back button closes its keyboard.
  fireEvent(screen.getByLabelText('Dirección'), 'focus');
  await pressWhenReady('Comenzar mi pedido');

  await see('button', /^Recoger en Local/);
});

it('switches to pick-up from a checkout under the minimum, and leads back there', async () => {
  const {pressWhenReady, see, store} = await openReviewWithWater();
  store.dispatch((dispatch, _getState, {nav}) => dispatch(nav.navigate('Cart')));
  await pressWhenReady(/Cambia a retiro/);
  await see('radio', /1\. Centro/);
  await pressWhenReady('Confirmar e ir al checkout');

  await see('button', /Confirmar Pedido/);
  expect(store.getState().delivery.deliveryType).toBe('in_store');
});
