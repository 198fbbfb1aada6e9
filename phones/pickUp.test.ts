import {positionAt} from '../sandbox/seed/places';
import {lastVisit} from '../test/lastVisit';
import {control, openApp} from '../test/phone/app';
import {until} from '../test/until';

const openPlaces = async (address: string, stored?: Record<string, string>) => {
  const app = await openApp({stored});
  await app.press(/Ingrese su dirección|Central 742/);
  app.fireEvent(await app.screen.findByLabelText('Dirección'), 'focus');
  await app.type('Dirección', address);
  await app.press(new RegExp(address));
  await app.see('tab', 'Retiro en punto');
  return app;
};

it('picks up from a store in the window that the wheel stops on', async () => {
  const {press, see, seeText, screen, fireEvent, store} = await openPlaces('Central 742');
  await seeText('Desde Tienda Centro');
  await press('Retiro en punto', 'tab');
  await see('radio', /1\. Centro/);
  await press('Más tarde', 'radio');
  await press('Elige una hora');

  const wheel = await see('adjustable', 'Elige una hora');
  const last = screen.getAllByText(/^\d\d:\d\d - \d\d:\d\d$/, {includeHiddenElements: true}).at(-1)!;
  const window: string = last.props.children;
  fireEvent.scroll(last, {nativeEvent: {contentOffset: {x: 0, y: 10_000}}});
  expect(wheel.props.accessibilityValue).toMatchObject({text: window});
  await press('Confirmar');
  await press('Comenzar mi pedido');

  await see('button', new RegExp(`Recoger en Local: .*${window}`));
  expect(store.getState().cart.slot?.scheduledDeliveryTime.format).toBe(window);
});

it.each([
  ['Parque Poniente', 'Retiro en espacio público', 72],
  ['Estacionamiento Poniente', 'Delivery a tu auto', 12],
])('orders to %s', async (point, method, hotspotId) => {
  const {press, see, seeText, store} = await openPlaces('Poniente 400');

  await press(new RegExp(point), 'radio');
  await press('Comenzar mi pedido');

  await seeText(new RegExp(`^${method}:`));
  await see('button', point);
  expect(store.getState().delivery).toMatchObject({
    selectedStore: {id: 15},
    selectedPointDelivery: {store: {hotspotId}},
  });
});

it('leads to a pick-up place from the address that was just typed, and not from the former one', async () => {
  const {press} = await openPlaces('Poniente 400', lastVisit());
  const {Linking} = require('react-native') as typeof import('react-native');

  await press('Indicaciones: Parque Poniente', 'link');
  await press('Cómo llegar');

  await until(() => jest.mocked(Linking.openURL).mock.lastCall);
  const {latitude, longitude} = positionAt('cl', [0.002, -0.083]);
  expect(Linking.openURL).toHaveBeenCalledWith(expect.stringContaining(`saddr=${latitude},${longitude}&`));
});

it('says that the search for a delivery store has failed, instead of that there is none, and retries', async () => {
  await control().force({path: '/stores/delivery', status: 500, times: 0});
  const {press, see, seeText} = await openPlaces('Central 742');
  await see('button', 'Intentar nuevamente');
  await press('Retiro en punto', 'tab');
  await see('radio', /1\. Centro/);

  await control().reset();
  await press('Delivery', 'tab');
  await press('Intentar nuevamente');

  await seeText('Desde Tienda Centro');
});

it("offers to retry when the search fails, and doesn't blame the address", async () => {
  await control().force({path: '/pickup_places/near_me', status: 500, times: 0});
  const {press, see} = await openPlaces('Poniente 400');
  await see('button', 'Intentar nuevamente');

  await control().reset();
  await press('Intentar nuevamente');

  await see('radio', /Parque Poniente/);
});
