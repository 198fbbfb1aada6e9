import {withClock} from '../test/clock';
import {lastVisit} from '../test/lastVisit';
import {control, openApp} from '../test/phone/app';
import {until} from '../test/until';

const clock = withClock();

const CUSTOMER = 'sinfono@sandbox.test';
const POLL_MS = 15_000;

const placeOrder = (details = {}) => control().placeOrder({email: CUSTOMER, ...details});

const openOrders = async (email = CUSTOMER) => {
  await control().options({status_seconds: 3600});
  const app = await openApp({stored: lastVisit('cl')});
  await app.signIn(email);
  await app.press('Pedidos', 'tab');

  const poll = async () => {
    const before = app.store.getState().order;
    clock.advance(POLL_MS);
    await until(() => app.store.getState().order !== before);
  };
  return {...app, poll};
};

it("shows the courier's page from the oven to the door, and keeps it on the courier's site", async () => {
  await control().remote({show_dispatch_track: true});
  const {id} = await placeOrder({tip: 1000});
  const {screen, fireEvent, poll, press, seeText, store} = await openOrders();
  const getWebView = () => screen.UNSAFE_root.findAll(node => node.props.onShouldStartLoadWithRequest).at(-1);
  const canScroll = () => screen.UNSAFE_getByProps({overScrollMode: 'never'}).props.scrollEnabled;
  await seeText('Depto 4B');
  await seeText('Propina:');
  await seeText(/Estará llegando/);
  expect(getWebView()).toBeUndefined();

  await control().advance(id, {status: 'prepared'});
  await poll();
  await until(getWebView);
  fireEvent(getWebView()!, 'error');
  await press('Intentar nuevamente');
  await until(getWebView);
  // Until it has loaded, the selected store stands in for it.
  await until(() => store.getState().order.stores[id]);
  const {source, onShouldStartLoadWithRequest: allows} = getWebView()!.props;
  const [site, path] = source.uri.split(/(?<=\/track)/);
  expect(path).toBe(`/${id}?showinfo=false`);
  const links = [`${site}/${id}/details`, `${site}.evil.example`, 'https://other.example'];
  expect(links.map(url => allows({url}))).toEqual([true, false, false]);
  const {Linking, Platform} = require('react-native') as typeof import('react-native');
  links.forEach(targetUrl => fireEvent(getWebView()!, 'openWindow', {nativeEvent: {targetUrl}}));
  expect(jest.mocked(Linking.openURL).mock.calls).toEqual(Platform.OS === 'ios' ? [] : [[links[0]]]);

  // A component that renders hands new props to what it contains.
  const getAllProps = () => screen.UNSAFE_root.findAll(({props}) => props.orders || props.order).map(n => n.props);
  const before = getAllProps();
  await poll();
  expect(before.length).toBeGreaterThan(2);
  expect(getAllProps().filter((props, index) => props !== before[index])).toHaveLength(0);

  await control().advance(id, {status: 'in_transit'});
  await poll();
  await seeText('Tu pedido está en camino.');
  expect(getWebView()!.props.source).toBe(source);

  fireEvent(getWebView()!, 'touchStart');
  await until(() => !canScroll());
  await control().advance(id, {status: 'ready'});
  await poll();
  await until(() => !getWebView() && canScroll());

  await press('Perfil', 'tab');
  await until(() => !screen.queryByText('Depto 4B'));
  await control().forgetReceived();
  clock.advance(2 * POLL_MS);
  await press('Pedidos', 'tab');
  await seeText('Depto 4B');
  await until(async () => (await control().received({path: '/orders/active'})).length === 1);
});

it('has a page for each order, and falls back to another when the shown one is done', async () => {
  const pickUp = await placeOrder({dispatch_method: 'in_store'});
  await placeOrder();
  const {screen, poll, press, seeText} = await openOrders();
  const {Linking} = require('react-native') as typeof import('react-native');
  await seeText('Depto 4B');
  expect(screen.queryByText('Ver indicaciones')).toBeNull();

  await press(`Orden Nº ${pickUp.id}`, 'tab');
  await press('Ver indicaciones');
  await until(() => jest.mocked(Linking.openURL).mock.lastCall);
  expect(Linking.openURL).toHaveBeenCalledWith(expect.stringMatching(/\?daddr=-33\.\d+,-70\.\d+$/));
  await seeText(/: \d\d:\d\d - \d\d:\d\d$/);
  expect(screen.queryByText('Delivery:')).toBeNull();

  await control().advance(pickUp.id, {status: 'canceled'});
  await poll();
  await seeText('Depto 4B');
});

it('shows the order that was just placed, whichever the customer has looked at before', async () => {
  const first = await placeOrder();
  const second = await placeOrder();
  const {screen, poll, press} = await openOrders();
  const seeOrder = ({id}: {id: number}) =>
    until(() => screen.queryByRole('tab', {name: `Orden Nº ${id}`, selected: true}));
  await seeOrder(second);
  await press(`Orden Nº ${first.id}`, 'tab');
  await poll();
  await seeOrder(first);

  const third = await placeOrder();
  await poll();
  await seeOrder(third);

  await press(`Orden Nº ${first.id}`, 'tab');
  await control().advance(third.id, {status: 'canceled'});
  await poll();
  await seeOrder(first);
});

it('sends who orders to their car to the car park, and not to the store', async () => {
  const carPark = 'Estacionamiento Poniente 2';
  await placeOrder({dispatch_method: 'in_store', store_id: 15, hotspot_id: 12, user_address: carPark});
  const {screen, seeText} = await openOrders();

  await seeText(carPark);
  expect(screen.queryByText('Ver indicaciones')).toBeNull();
});

it('lists a recent gift card with the active orders, not in the history', async () => {
  const {press, seeText} = await openOrders('bea@sandbox.test');
  await seeText('Hemos enviado la Gift Card');
  await seeText(/^Para: Ana Prueba\sana@sandbox.test$/);

  await press('Pedidos pasados', 'tab');
  await seeText('No encontramos pedidos');
});
