import {Platform} from 'react-native';

import {seedPlaces} from '../sandbox/seed/places';
import {withClock} from '../test/clock';
import {lastVisit} from '../test/lastVisit';
import {control, device, openApp} from '../test/phone/app';
import {rawAction} from '../test/rawAction';
import {until} from '../test/until';

afterEach(() => void Reflect.deleteProperty(globalThis, 'requestIdleCallback'));

it('shows the home part and a section of the menu, and keeps it on a pull when one before it is gone', async () => {
  const {press, see, seeText, findNative, screen, fireEvent} = await openApp();
  await see('button', 'Comenzar pedido');
  fireEvent.scroll(screen.getByTestId('banners'), {nativeEvent: {contentOffset: {x: 10_000, y: 0}}});
  const {player} = (await findNative('VideoView')).props;
  // What Android's player doesn't cache, it downloads again for every loop.
  if (Platform.OS === 'android') expect(player.source.useCaching).toBe(true);

  await press('Postres', 'tab');
  await seeText('Brownie');
  await control().change('products', 230, {name: 'Brownie nuevo'});
  for (const side of [210, 211, 212, 213, 214, 215, 216]) await control().change('products', side, {gone: true});
  screen.UNSAFE_root.findAll(({props}) => props.onRefresh && props.tintColor)[0]!.props.onRefresh();

  await seeText('Brownie nuevo');
});

it('still shows a video banner when the customer comes back to the home part', async () => {
  // Only an app that is idle now and then, as on a phone, keeps the home part ready while another one shows.
  Object.assign(globalThis, {
    requestIdleCallback: (run: () => void) => setTimeout(run),
    cancelIdleCallback: clearTimeout,
  });
  const {press, see, seeText, findNative, screen, fireEvent} = await openApp();
  await see('button', 'Comenzar pedido');
  fireEvent.scroll(screen.getByTestId('banners'), {nativeEvent: {contentOffset: {x: 10_000, y: 0}}});
  await findNative('VideoView');

  await press('Postres', 'tab');
  await seeText('Brownie');
  // The last of that name is the bottom bar's.
  fireEvent.press(screen.getAllByRole('tab', {name: 'Inicio'})[0]!);
  await see('button', 'Comenzar pedido');
  await findNative('VideoView');
});

it('asks for the address when a drink is pressed without one, and then opens the drink', async () => {
  const {press, type, see, store} = await openApp();
  await press('Bebidas', 'tab');
  await press(/Agua/);

  await type('Dirección', 'Central');
  await press(/Central 742,/);
  await see('radio', /Cuanto antes/);
  await press('Comenzar mi pedido');

  await see('button', 'Sumar una unidad');
  expect(store.getState().menu.selectedMenuItem).toBeNull();
});

describe('an app that stays open', () => {
  const clock = withClock();

  it("shows the store's present wait when the customer comes back hours later, and whether they are far away", async () => {
    device.location.permission = 'granted';
    device.location.position = seedPlaces('cl')[0]!;
    const {moveTo, screen, see, seeText} = await openApp({stored: lastVisit()});
    await see('button', /^Delivery · 35 min aprox/);

    moveTo('background');
    await control().change('stores', 11, {delivery_wait_time: 75});
    device.location.position = seedPlaces('cl')[1]!;
    clock.advance(5 * 60 * 60 * 1000);
    expect(screen.queryByText(/estás lejos/)).toBeNull();
    moveTo('active');
    await see('button', /^Delivery · 75 min aprox/);
    await seeText(/estás lejos/);
  });

  it("shows the next day's offers and prices when the customer comes back", async () => {
    const {moveTo, press, see} = await openApp({stored: lastVisit()});
    await see('button', /^Combo Duo/);

    moveTo('background');
    await control().change('offers', 501, {name: 'Combo Martes'});
    await control().change('products', 230, {price: 3500});
    clock.advance(24 * 60 * 60 * 1000);
    await control().force({status: 500, times: 5});
    moveTo('active');
    await clock.idle();
    moveTo('active');
    await see('button', /^Combo Martes/);
    await press('Postres', 'tab');
    await see('button', /^Brownie.* 3\.500$/);
  });
});

describe('the survey of a notification', () => {
  const clock = withClock();

  it('opens on the orders, where a payment leads, and not again after the next order', async () => {
    const {pressWhenReady, see, seeText, screen, store} = await openApp();
    const showOnly = (tab: 'Menu' | 'Orders') =>
      store.dispatch((dispatch, _getState, {nav}) => dispatch(nav.reset('Home', undefined, {routeName: tab})));
    showOnly('Orders');
    await seeText('No tienes pedidos actuales');
    const url = `${process.env.EXPO_PUBLIC_SANDBOX_ORIGIN}/cl/pages/nps`;
    const notification = {id: '1', userInteraction: true, data: {url}};
    const isOpen = () => screen.UNSAFE_root.findAll(({props}) => props.source?.uri === url).length > 0;
    const setOrdering = (value: boolean) =>
      store.dispatch(rawAction('@@CART/SET_LOADING_ORDER', 'loadingOrder', value));

    store.dispatch(rawAction('@@PUSH_NOTIFICATIONS/NOTIFICATION_RECEIVED', 'readNotifications', {notification}));
    await until(isOpen);
    await pressWhenReady(/cerrar/i);
    await until(() => !isOpen());

    showOnly('Menu');
    setOrdering(true);
    await see('button', 'Comenzar pedido');
    setOrdering(false);
    await see('button', 'Comenzar pedido');
    clock.advance(1000);
    expect(store.getState().nav.routes).toHaveLength(1);
  });
});
