import {seedPlaces} from '../sandbox/seed/places';
import {withClock} from '../test/clock';
import {lastVisit} from '../test/lastVisit';
import {control, openApp, setCountry} from '../test/phone/app';
import {until} from '../test/until';

setCountry('gt');
const clock = withClock();

const CUSTOMER = 'sinfono@sandbox.test';
const POLL_MS = 15_000;
const NO_ORDERS = 'No tienes pedidos actuales';
const CANCELED = 'Tu pedido fue cancelado';

const placeOrder = (details = {}) => control().placeOrder({email: CUSTOMER, ...details});
const getPolls = () => control().received({path: '/orders/active'});
const getLastOrderPolls = () => control().received({path: '/orders/last'});

const openOrders = async (email = CUSTOMER) => {
  await control().options({status_seconds: 3600});
  const app = await openApp({stored: lastVisit('gt')});
  await app.signIn(email);
  // These load the orders too, sometimes late, and would use up a response that the test forces for a poll.
  await until(async () => (await getPolls()).at(-1)?.status);
  await control().forgetReceived();
  await app.press('Pedidos', 'tab');
  await until(async () => (await getLastOrderPolls()).at(-1)?.status);

  const poll = async () => {
    const before = app.store.getState().order.lastOrder;
    clock.advance(POLL_MS);
    await until(() => app.store.getState().order.lastOrder !== before);
  };
  return {...app, poll};
};

const beginPayment = (store: Awaited<ReturnType<typeof openOrders>>['store'], orderId: number) => {
  const {addPaymentProcessingId} = require('@/store/payment/values') as typeof import('@/store/payment/values');
  store.dispatch(addPaymentProcessingId(orderId));
};

const chooseAddress = (store: Awaited<ReturnType<typeof openOrders>>['store'], textAddress: string) => {
  const {creators} = require('@/store') as typeof import('@/store');
  void store.dispatch(creators.auth.setActiveAddress({...store.getState().auth.activeAddress, textAddress}));
};

it('follows an order to the door', async () => {
  await control().change('stores', 11, {phone: '+502 2200 1122'});
  const {id} = await placeOrder({tip: 5, user_address: seedPlaces('gt')[0]!.text});
  const {screen, store, poll, press, seeText, findNative, fireEvent} = await openOrders();
  const {Linking, Platform} = require('react-native') as typeof import('react-native');
  const isIos = Platform.OS === 'ios';
  await seeText('Tu pedido ha sido recibido.');
  await seeText(/Estará llegando entre las \d\d:\d\d y \d\d:\d\d/);

  await press('Detalle');
  await press('Datos del local');
  await press(/^\+502/);
  expect(Linking.openURL).toHaveBeenCalledWith(`${isIos ? 'telprompt' : 'tel'}:+50222001122`);

  await control().advance(id, {status: 'prepared'});
  await poll();
  await seeText('Tu pedido está en el horno.');
  await seeText('Propina');

  await control().advance(id);
  await poll();
  // The sandbox's build has no key for Android's own map.
  const map = await findNative(isIos ? 'MapView' : 'WebMapPage');
  const getCourier = () => (isIos ? screen.getByLabelText('Repartidor').props.coordinate : map.props.positions.courier);
  const hasDoor = () =>
    Boolean(isIos ? screen.queryByLabelText('Dirección de entrega') : map.props.positions.destination);
  const [firstView, firstPosition] = [map.props.initialRegion, getCourier()];
  await poll();
  await until(() => getCourier().latitude !== firstPosition.latitude);
  expect(map.props.initialRegion).toBe(firstView);
  expect(hasDoor()).toBe(true);
  chooseAddress(store, 'Norte 100');
  await until(() => !hasDoor());

  const canRefresh = () =>
    screen.UNSAFE_root.findAll(({props}) => props.onRefresh && 'enabled' in props)[0]!.props.enabled;
  expect(canRefresh()).toBe(true);
  fireEvent(map, 'touchStart');
  expect(canRefresh()).toBe(false);

  await control().advance(id);
  await poll();
  await seeText(NO_ORDERS);
  expect(screen.queryByText(CANCELED)).toBeNull();
});

it('re-renders nothing for a poll that changes nothing, also while a payment is being validated', async () => {
  const {id} = await placeOrder({payment_method: 'online'});
  const {screen, store, poll, seeText} = await openOrders();
  await seeText('No se ha efectuado el pago');
  expect(screen.queryByText('Volver a intentar')).toBeNull();
  beginPayment(store, id);
  await seeText('Validando el pago');
  await placeOrder();
  await poll();
  await seeText(/Estará llegando/);

  // A component that renders hands new props to what it contains.
  const getAllProps = () =>
    screen.UNSAFE_root.findAll(node => node.props.orders || node.props.order).map(({props}) => props);
  const before = getAllProps();
  await poll();
  await poll();

  expect(before.length).toBeGreaterThan(2);
  expect(getAllProps().map((props, index) => props === before[index])).toEqual(before.map(() => true));
});

it('polls only while the customer can see the orders, and at once when they open them or return to the app', async () => {
  const {id} = await placeOrder();
  const {screen, moveTo, press, seeText} = await openOrders();
  await seeText('Tu pedido ha sido recibido.');

  await press('Perfil', 'tab');
  await until(() => !screen.queryByText('Tu pedido ha sido recibido.'));
  await control().forgetReceived();
  await control().advance(id, {status: 'prepared'});
  clock.advance(2 * POLL_MS);
  await press('Pedidos', 'tab');
  await seeText('Tu pedido está en el horno.');
  expect(await getPolls()).toHaveLength(1);

  moveTo('background');
  clock.advance(2 * POLL_MS);
  moveTo('active');
  await until(async () => (await getLastOrderPolls()).length > 1);
  expect(await getPolls()).toHaveLength(2);
});

it('tells of a cancelled order for half a minute, then shows the other one again', async () => {
  await placeOrder();
  const {id} = await placeOrder();
  const {screen, poll, seeText} = await openOrders();
  await screen.findAllByText('Tu pedido ha sido recibido.');

  await control().advance(id, {status: 'canceled'});
  await poll();
  await seeText(CANCELED);
  await seeText(new RegExp(`^Orden Nº ${id} `));
  await poll();
  expect(screen.queryByText('Tu pedido ha sido recibido.')).toBeNull();

  await poll();
  await seeText('Tu pedido ha sido recibido.');
  expect(screen.queryByText(CANCELED)).toBeNull();
});

it('offers a retry when loading fails, and puts an order whose payment failed back in the cart', async () => {
  const {store, poll, press, seeText, lines} = await openOrders();
  await seeText(NO_ORDERS);
  const {id} = await placeOrder({payment_method: 'online', tip: 5});
  // Leaving the gateway's page doesn't end the payment.
  beginPayment(store, id);
  await control().advance(id, {status: 'payment_failed'});
  await control().force({path: '/orders/active', status: 500});
  await poll();
  await seeText('¡Lo sentimos! Ha ocurrido un error');

  await press('Reintentar');
  await press('Volver a intentar');

  await until(() => lines().length);
  expect(lines().map(({name}) => name)).toEqual(['Pepperoni', 'Cola']);
});

it("shows no error once an order whose store couldn't be loaded has gone", async () => {
  const {store, poll, seeText} = await openOrders();
  await seeText(NO_ORDERS);
  const {store_id: storeId} = await placeOrder();
  await control().force({path: `/stores/${storeId}`, status: 500});
  await poll();
  await until(() => store.getState().order.storeError);

  await control().force({path: '/orders/active', body: []});
  await poll();
  await seeText(NO_ORDERS);
});

it('shows a gift card bought an hour ago as sent, without steps', async () => {
  const {screen, press, seeText} = await openOrders('bea@sandbox.test');
  await seeText('Hemos enviado la Gift Card');
  await press('Detalle');

  await seeText(/ana@sandbox.test/);
  expect(screen.queryByRole('progressbar', {name: 'Estado del pedido'})).toBeNull();
});

it('shows the marketing banner of an order in progress, and nothing in its place when it fails', async () => {
  await control().remote({show_webloyalty: true});
  const {id} = await placeOrder({payment_method: 'online'});
  const {screen, fireEvent, poll, seeText} = await openOrders();
  const getBanner = () => screen.UNSAFE_root.findAll(node => node.props.injectedJavaScript).at(-1);
  await seeText('No se ha efectuado el pago');
  expect(getBanner()).toBeUndefined();

  await control().advance(id, {status: 'created'});
  await poll();
  await until(getBanner);
  fireEvent(getBanner()!, 'httpError', {nativeEvent: {statusCode: 404}});
  await until(() => !getBanner());
});
