import {lastVisit} from '../test/lastVisit';
import {control, openApp, setCountry} from '../test/phone/app';
import {until} from '../test/until';

setCountry('gt');

it('retries a failed history, pages through it, adds an order that finished meanwhile, and repeats an order with its equal lines merged', async () => {
  const cola = {menuable_id: 2202, quantity: 1};
  const {id} = await control().placeOrder({items_attributes: [cola, {menuable_id: 1103, quantity: 1}, cola]});
  await control().advance(id, {status: 'canceled'});
  const {screen, store, fireEvent, signIn, press, seeText, lines} = await openApp({stored: lastVisit('gt')});
  const getList = () => screen.UNSAFE_getByProps({onEndReachedThreshold: 0.5});
  const getIds = () => getList().props.data.map((order: {id: number}) => order.id);
  await control().force({path: '/orders', status: 500, times: 2});
  await signIn('ana@sandbox.test');
  await until(() => store.getState().order.pastOrdersError);
  await press('Pedidos', 'tab');
  await press('Historial de pedidos', 'tab');
  await seeText('¡Lo sentimos! Ha ocurrido un error');

  await press('Reintentar');
  await seeText(/^Combo D/);
  expect(getIds()).toEqual([id, 3012, 3011, 3010, 3009]);

  // It pushes the last order of the first page onto the second.
  const later = await control().placeOrder();
  await control().advance(later.id, {status: 'canceled'});
  fireEvent(getList(), 'endReached');
  await until(() => getIds().length > 5);
  expect(getIds()).toEqual([id, 3012, 3011, 3010, 3009, 3008, 3006, 3005]);

  await press('Pedidos actuales', 'tab');
  await press('Historial de pedidos', 'tab');
  await until(() => getIds().length > 8);
  expect(getIds()).toEqual([later.id, id, 3012, 3011, 3010, 3009, 3008, 3006, 3005]);
  expect(store.getState().order.pastOrders.nextPage).toBe(3);

  fireEvent.press(screen.getAllByRole('button', {name: /^Repetir pedido/})[1]!);
  await until(() => lines().length);
  expect(lines().map(({name, quantity}) => [name, quantity])).toEqual([
    ['Cola', 2],
    ['Pepperoni', 1],
  ]);
});
