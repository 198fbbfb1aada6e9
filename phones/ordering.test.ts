import {Platform} from 'react-native';

import {withClock} from '../test/clock';
import {openGatewayPage} from '../test/gatewayPage';
import {control, openApp} from '../test/phone/app';

type App = Awaited<ReturnType<typeof openApp>>;

const clock = withClock();

const startWithAddress = async () => {
  await control().options({status_seconds: 0});
  const app = await openApp();
  const {press, pressWhenReady, see, type} = app;
  await press(/Ingrese su dirección/);
  await type('Dirección', 'Central');
  await press(/Central 742,/);
  await see('radio', /Cuanto antes/);
  await pressWhenReady('Comenzar mi pedido');
  await see('button', /^Avenida Central 742$/);
  return app;
};

const confirmPizza = async ({press, pressWhenReady}: App, method: string) => {
  await press('Pizzas', 'tab');
  await pressWhenReady(/^Pepperoni, /);
  await pressWhenReady(/^Agregar/);
  await pressWhenReady('Carrito: 1');
  await pressWhenReady(/Continuar al pago/);
  await pressWhenReady('Debes seleccionar un método de pago');
  await pressWhenReady(method);
  await pressWhenReady(/Confirmar Pedido/);
};

const skipGracePeriod = async ({see}: App) => {
  await see('button', 'Deshacer pedido');
  expect(await control().orders()).toEqual([]);
  clock.run();
};

const followOrder = async ({seeText}: App) => {
  await seeText('Tu pedido ha sido recibido.');
  const [order] = await control().orders();
  await control().advance(order!.id, {status: 'prepared'});
  await seeText('Tu pedido está en el horno.');
};

it("takes a guest from the first start to a cash order's tracking", async () => {
  const app = await startWithAddress();
  const {lines, press, pressWhenReady, type} = app;

  await confirmPizza(app, 'Efectivo');
  await type('Nombre', 'Gil Prueba');
  await type('Email', 'gil@sandbox.test');
  await type('Teléfono', '+56911112222');
  await pressWhenReady('CONTINUAR');
  await skipGracePeriod(app);
  await press('Ir a mi pedido');
  await followOrder(app);

  expect(await control().orders('gil@sandbox.test')).toMatchObject([
    {items: [{name: 'Pepperoni'}], payment_method: 'cash', payments_started: 0},
  ]);
  expect(lines()).toEqual([]);
});

it('sends the order of a member who puts the phone away right after confirming, and whose network is slow', async () => {
  const app = await startWithAddress();
  await app.signIn('ana@sandbox.test');
  const {timers} = require('@/store/order/timers') as typeof import('@/store/order/timers');
  Object.assign(timers, {orderGeneration: 60_000});
  await control().force({path: '/orders/active_order', delay_ms: 500});
  await confirmPizza(app, 'Efectivo');
  app.moveTo('background');
  await app.see('button', 'Ir a mi pedido');
});

it('gives a member whose phone rings right after confirming the time to undo the order', async () => {
  const app = await startWithAddress();
  await app.signIn('ana@sandbox.test');
  await control().force({path: '/orders/active_order', delay_ms: 500});
  await confirmPizza(app, 'Efectivo');
  app.moveTo('inactive');
  await app.see('button', 'Deshacer pedido');
  await clock.idle();
  expect(await control().orders()).toEqual([]);
});

it('takes a member from the first start through the gateway to the tracking, and charges them once', async () => {
  const app = await startWithAddress();
  const {lines, press, screen, seeText, signIn} = app;
  await signIn('ana@sandbox.test');

  await confirmPizza(app, 'Webpay');
  await skipGracePeriod(app);
  const webView = await screen.findByLabelText('Página de pago');
  const follow = await openGatewayPage(webView.props.source);
  const url = await follow('pay');
  // Before the response, both systems ask whether to load the page, and an iPhone also reports it.
  webView.props.onShouldStartLoadWithRequest({url});
  if (Platform.OS === 'ios') webView.props.onNavigationStateChange({url});
  await seeText('Tu pedido se ha realizado con éxito.');
  await press('Cerrar');
  await followOrder(app);

  expect(await control().orders('ana@sandbox.test')).toMatchObject([
    {items: [{name: 'Pepperoni'}], payment_method: 'webpay_payment', payments_started: 1, payments_taken: 1},
  ]);
  expect(lines()).toEqual([]);
});
