import {withClock} from '../test/clock';
import {lastVisit, lastVisitWithPizzaAndWater} from '../test/lastVisit';
import {control, device, openApp} from '../test/phone/app';
import {createPush, openNotification, receiveNotification} from '../test/phone/push';
import {getOpenScreens} from '../test/session';
import {until} from '../test/until';

const REMINDER = 'No te olvides de los productos en el carrito';

const clock = withClock();

const isIos = () => require('react-native').Platform.OS === 'ios';
const texts = (notifications: typeof device.push.shown) => notifications.map(({request}) => request.content.body);
const getRegistrations = () => control().received({path: '/users/add_device_token'});
const countPolls = async () => (await control().received({path: '/orders/active'})).length;

/** Opening an advertisement logs this. */
const allowWarning = () => jest.spyOn(console, 'warn').mockReturnValueOnce(undefined);

it('registers a member, and shows them the menu when a notification about their order starts the app', async () => {
  const {signIn} = await openApp({stored: lastVisit()});
  await signIn();
  await until(async () => (await getRegistrations()).at(-1)?.status);
  await control().forgetReceived();

  const {store, see} = await openApp({notification: createPush({type: 'tracking', status: 'in_transit'})});
  await see('tab', 'Perfil');

  await until(() => store.getState().pushNotifications.readNotifications.length);
  expect(store.getState().pushNotifications.readNotifications).toMatchObject([{type: 'tracking', id: 'push-1'}]);
  await until(async () => (await getRegistrations()).at(-1)?.status);
  expect(await getRegistrations()).toMatchObject([
    {body: {device_type: isIos() ? 'ios' : 'android', device_token: 'push-token'}, status: 200},
  ]);
  expect(device.push.opened).toBeNull();
});

it('follows the link of a marketing message that starts the app', async () => {
  const {signIn} = await openApp({stored: lastVisit()});
  await signIn();
  const link = 'crustline://menu?promoId=502';
  // The marketing SDK opens it after the start. An iPhone keeps such a link apart.
  if (isIos()) jest.doMock('expo-linking', () => ({...jest.requireActual('expo-linking'), getLinkingURL: () => link}));

  const {store} = await openApp({link: isIos() ? null : link, notification: createPush({}, '2x1 en pizzas')});
  jest.dontMock('expo-linking');

  await until(() => getOpenScreens(store.getState().nav).join() === 'Home > Menu,OrderBuilder');
});

it('shows a notification that arrives while the app is open, once', async () => {
  const {store, signIn} = await openApp({stored: lastVisit()});
  await signIn();
  const {Alert} = require('react-native') as typeof import('react-native');
  const alert = jest.spyOn(Alert, 'alert').mockImplementation();
  await control().forgetReceived();

  await receiveNotification(createPush({type: 'tracking', status: 'in_transit'}, 'Tu pizza va en camino'));
  allowWarning();
  await receiveNotification(createPush({type: 'marketing'}, '2x1 en pizzas', 'push-2'));
  await until(() => store.getState().pushNotifications.unreadNotifications.length === 2);
  await until(countPolls);

  // An iPhone's customer sees the order change in the app, and is asked about anything else.
  if (isIos()) {
    expect(alert.mock.calls).toMatchObject([['2x1 en pizzas', undefined, [{text: 'Ver'}, {text: 'Cerrar'}]]]);
    expect(device.push.shown).toEqual([]);
    return;
  }
  expect(alert).not.toHaveBeenCalled();
  expect(texts(device.push.shown)).toEqual(['Tu pizza va en camino', '2x1 en pizzas']);

  openNotification(device.push.shown[0]!);
  await until(() => store.getState().pushNotifications.readNotifications.length);
  expect(store.getState().pushNotifications.unreadNotifications).toMatchObject([{id: 'push-2'}]);
});

describe('the reminder of a cart', () => {
  const openFullCart = async () => {
    const app = await openApp({stored: lastVisitWithPizzaAndWater()});
    await app.see('button', 'Carrito: 2');
    return app;
  };

  it('is only for known customers, opens the menu, and is dropped when they return or start the app again', async () => {
    const {moveTo, press, see, signIn, store} = await openFullCart();
    moveTo('background');
    expect(device.push.scheduled).toEqual([]);
    moveTo('active');
    await signIn();
    await see('button', 'Carrito: 2');

    moveTo('background');
    expect(texts(device.push.scheduled)).toEqual([REMINDER]);
    const {date} = device.push.scheduled[0]!.request.trigger as unknown as {date: Date};
    expect(Math.round((date.getTime() - Date.now()) / 60_000)).toBe(15);

    moveTo('active');
    await until(() => !device.push.scheduled.length);
    await press('Perfil', 'tab');
    moveTo('background');
    expect(device.push.scheduled).toHaveLength(1);
    openNotification(device.push.scheduled[0]!);
    await until(() => getOpenScreens(store.getState().nav).join() === 'Home > Menu');

    moveTo('background');
    await openApp();
    expect(device.push.scheduled).toEqual([]);
  });

  it('never follows an order, wherever the customer leaves the app', async () => {
    await control().options({status_seconds: 0});
    const {moveTo, pressWhenReady, see, signIn} = await openFullCart();
    await signIn();
    await pressWhenReady('Carrito: 2');
    await pressWhenReady(/Continuar al pago/);
    await pressWhenReady('Debes seleccionar un método de pago');
    await pressWhenReady('Efectivo');
    await pressWhenReady(/Confirmar Pedido/);
    await see('button', 'Deshacer pedido');

    moveTo('background');
    expect(device.push.scheduled).toHaveLength(1);
    clock.run();
    await until(async () => (await control().orders()).length);
    await see('button', 'Ir a mi pedido');
    expect(device.push.scheduled).toEqual([]);

    moveTo('active');
    moveTo('background');
    expect(device.push.scheduled).toEqual([]);
  });
});

it('opens on a phone without a push service, whose customer ignores the question for the permission', async () => {
  device.push.token = null;
  device.push.choice = new Promise(() => {});
  clock.run();

  const {see} = await openApp({stored: lastVisit()});

  await see('tab', 'Ingresar');
});
