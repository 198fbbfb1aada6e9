import {seedPlaces} from '../sandbox/seed/places';
import {control, openApp} from '../test/phone/app';

const addressOf = (street: string) => {
  const {id, text, latitude, longitude} = seedPlaces('cl').find(place => place.text.includes(street))!;
  return {textAddress: text, latitude, longitude, region: 'Santiago', commune: 'Santiago', googlePlaceId: id};
};

/** No screen links to this one, so it is opened by its route. */
const openFor = async (street: string) => {
  const app = await openApp();
  await app.see('button', /Ingrese su dirección/);
  const moveTo = (to: string) =>
    app.store.dispatch((dispatch, _getState, {auth}) => dispatch(auth.setLoginAddress(addressOf(to))));
  moveTo(street);
  app.store.dispatch((dispatch, _getState, {nav}) => dispatch(nav.navigate('PickUpOrDelivery')));
  return {...app, moveTo};
};

it('confirms home delivery with the details that were typed', async () => {
  const {press, see, seeText, type, store} = await openFor('Central 742');
  await seeText('Desde Tienda Centro');

  await type('Nota de despacho', 'Portón verde');
  await press('Confirmar');

  await see('button', /Central 742/);
  expect(store.getState()).toMatchObject({
    auth: {activeAddress: {dispatchNote: 'Portón verde'}},
    cart: {slot: null},
    delivery: {selectedStore: {id: 11}, deliveryType: 'qz_delivery'},
  });
});

it('offers pick-up where no store delivers, and asks for the time of an order for later', async () => {
  const {press, see, seeText, store} = await openFor('Poniente 400');
  await press(/Parque Poniente/, 'radio');
  await press('Más tarde', 'radio');
  await press('Confirmar');
  await seeText('Debes seleccionar una hora para continuar');

  await press('Cuanto antes', 'radio');
  await press('Confirmar');

  await seeText(/^Retiro en espacio público:/);
  await see('button', 'Parque Poniente');
  expect(store.getState().delivery.selectedStore).toMatchObject({id: 15, hotspotId: 72});
});

it("follows a change of address, and doesn't confirm the store of the former one", async () => {
  const {see, seeText, moveTo} = await openFor('Central 742');
  await seeText('Desde Tienda Centro');

  await control().force({path: '/pickup_places/near_me', status: 200, body: {}});
  moveTo('Sur 200');
  await seeText('La Tienda Sur se encuentra cerrada.');
  expect((await see('button', 'Confirmar')).props.accessibilityState).toMatchObject({disabled: true});

  moveTo('Lejana 500');
  await seeText('Fuera del área de cobertura');
  expect((await see('button', 'Confirmar')).props.accessibilityState).toMatchObject({disabled: true});
});

it('has nothing to confirm when both searches fail, and retries them', async () => {
  for (const path of ['/stores/delivery', '/pickup_places/near_me'])
    await control().force({path, status: 500, times: 0});
  const {press, see, seeText, screen} = await openFor('Central 742');
  await see('button', 'Intentar nuevamente');
  expect(screen.queryByRole('button', {name: 'Confirmar'})).toBeNull();

  await control().reset();
  await press('Intentar nuevamente');

  await seeText('Desde Tienda Centro');
});
