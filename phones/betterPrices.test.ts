import {lastVisitWithPizzaAndWater} from '../test/lastVisit';
import {control, openApp, storage} from '../test/phone/app';
import {until} from '../test/until';

it('applies and undoes a promotion in the cart review, then accepts a cheaper combo in the checkout', async () => {
  await storage.multiSet(Object.entries(lastVisitWithPizzaAndWater()));
  await control().remote({dynamic_prices: true});
  const {fireEvent, press, screen, see, store} = await openApp();

  await press('Carrito: 2');
  await press(/^Combo Duo/, 'checkbox');
  await press('¡Deshacer!');
  await see('checkbox', /^Combo Duo/);

  fireEvent.press(await screen.findByRole('button', {name: /Continuar al pago/, disabled: false}));
  await press('+ Añadir al carrito');
  await until(() => !store.getState().dialog.dialogs.length);
  expect(store.getState().cart.prices.items).toMatchObject([{offerId: 501}]);
});
