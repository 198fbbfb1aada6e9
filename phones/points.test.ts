import {setTimeout as wait} from 'node:timers/promises';

import {lastVisit} from '../test/lastVisit';
import {control, openApp} from '../test/phone/app';
import {PRICES, sentLines} from '../test/priceRequests';
import {getOpenScreens} from '../test/session';
import {until} from '../test/until';

it('redeems points for a side', async () => {
  const {signIn, press, pressWhenReady, see, seeText, store} = await openApp({stored: lastVisit()});
  await signIn('ana@sandbox.test');
  await press('Forno Puntos', 'tab');
  await seeText('350 Forno Puntos');

  await pressWhenReady('Canjear 100 PTS: Palitos');

  await seeText('250 Forno Puntos');
  expect(store.getState().cart.prices.items).toMatchObject([{name: 'Palitos', variantName: '8 unidades'}]);
  await press('Perfil', 'tab');
  await see('button', 'Tienes ★ 250 Forno Puntos');
});

it('shows the points of an order that was delivered since the last visit', async () => {
  const {signIn, press, seeText} = await openApp({stored: lastVisit()});
  await signIn('ana@sandbox.test');
  await press('Forno Puntos', 'tab');
  await seeText('350 Forno Puntos');
  await press('Inicio', 'tab');
  const {id} = await control().placeOrder();
  await control().advance(id, {status: 'fulfilled'});

  await press('Forno Puntos', 'tab');

  await seeText('367 Forno Puntos');
});

it("doesn't offer the former store's products while the new store's load", async () => {
  const {signIn, press, pressWhenReady, see, findNative, fireEvent, store, screen} = await openApp({
    stored: lastVisit(),
  });
  await signIn('ana@sandbox.test');
  await press('Forno Puntos', 'tab');
  await see('button', /Palitos/);
  fireEvent(await findNative('RCTRefreshControl'), 'refresh');
  await pressWhenReady('Forno Puntos', 'tab');

  await control().force({path: '/loyalties', delay_ms: 2000, status: 200, body: []});
  const {default: delivery} = require('@/store/delivery/actions') as typeof import('@/store/delivery/actions');
  void store.dispatch(delivery.setStore({...store.getState().delivery.selectedStore!, id: 999}));
  await until(() => store.getState().loyalties.loyaltiesLoading);

  await until(() => !screen.queryByRole('button', {name: /Palitos/}));
  expect(store.getState().loyalties.loyaltiesLoading).toBe(true);
});

it('asks for the age before it redeems a beer', async () => {
  // The sandbox itself has no alcohol among its rewards, and refuses this one.
  const beer = {id: 1, name: 'Cerveza', category: 'drink', menuable_id: 222, menuable_type: 'Complement', points: 50};
  await control().force({path: '/loyalties', body: [beer]});
  const {signIn, press, pressWhenReady, seeText, store} = await openApp({stored: lastVisit()});
  await signIn('ana@sandbox.test');
  await press('Forno Puntos', 'tab');
  await seeText('350 Forno Puntos');

  await pressWhenReady('Canjear 50 PTS: Cerveza');
  await press('Sí, soy mayor de 18 años');
  await until(() => !store.getState().nav.isTransitioning);
  expect(await control().received({path: PRICES})).toEqual([]);

  // The guard against a double press doesn't show.
  await wait(300);
  await pressWhenReady('Canjear 50 PTS: Cerveza');
  await seeText(/no están disponibles/);
  expect(await sentLines(control())).toMatchObject([{menuable_id: 222, with_loyalty: true}]);
});

it('shows the menu to a guest who declines the invitation, and the sign-up to one who accepts it', async () => {
  await control().remote({show_loyalty: true});
  const {press, store} = await openApp();
  const screens = () => getOpenScreens(store.getState().nav).join();
  await press('Forno Puntos', 'tab');
  await press('Cerrar');
  await until(() => screens() === 'Home > Menu');

  await press('Forno Puntos', 'tab');
  await press('REGÍSTRATE AQUÍ');

  await until(() => screens() === 'Home > Points,Login,SignUp');
});
