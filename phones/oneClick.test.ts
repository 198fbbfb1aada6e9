import {withClock} from '../test/clock';
import {lastVisitWithPizzaAndWater} from '../test/lastVisit';
import {control, openApp} from '../test/phone/app';
import {until} from '../test/until';

const clock = withClock();

it('adds no tip to the cart of a customer who only looks at it', async () => {
  const {press, pressWhenReady, seeText, signIn, store} = await openApp({stored: lastVisitWithPizzaAndWater()});
  await signIn('ana@sandbox.test');
  await press('Carrito: 2');
  await seeText(/13\.500/);
  await pressWhenReady('Compra con 1 click');
  await until(() => store.getState().cart.tip === 1000);
  await pressWhenReady('Cerrar');
  await until(() => !store.getState().dialog.dialogs.length);

  await seeText(/13\.500/);
});

it('still places a one-click order when the customer reads the terms during the grace period', async () => {
  const {fireEvent, press, pressWhenReady, see, seeText, signIn, store} = await openApp({
    stored: lastVisitWithPizzaAndWater(),
  });
  await signIn('ana@sandbox.test');
  await press('Carrito: 2');
  await pressWhenReady('Compra con 1 click');
  const {Platform} = require('react-native') as typeof import('react-native');
  await press(Platform.OS === 'ios' ? /APPLE PAY/ : /VISA/);
  await press('MASTERCARD *** 0003');
  await pressWhenReady(/Confirmar pedido/);
  await see('button', 'Cancelar pedido');
  fireEvent.press(await seeText('Condiciones generales de venta.'));
  await until(() => !store.getState().dialog.dialogs.length);

  clock.run();
  await until(async () => (await control().orders())[0]?.payments_taken);
  clock.slowDown();
  await seeText('Tu pedido se ha realizado con éxito.');
  expect(await control().orders()).toMatchObject([{total_price: 13_500, payments_taken: 1}]);
});
