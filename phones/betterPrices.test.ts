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

it('keeps the promotions in place, and out of use, while they reload after an edit', async () => {
  await storage.multiSet(Object.entries(lastVisitWithPizzaAndWater()));
  const {fireEvent, press, screen, store} = await openApp();
  const duo = (busy: boolean) => screen.findByRole('checkbox', {name: /^Combo Duo/, busy});
  await press('Carrito: 2');
  await duo(false);

  await control().force({path: '/shopping_carts/suggestive_promos', delay_ms: 1500, run: true});
  fireEvent.press(screen.getAllByRole('button', {name: 'Sumar una unidad'}).at(-1)!);
  await until(() => store.getState().cart.suggestivePromoLoading);
  fireEvent.press(await duo(true));
  expect(store.getState().cart).toMatchObject({suggestivePromoLoading: true, pricesLoading: false});
  await duo(false);
});

it('asks for the age before it adds a proposed beer, and proposes it again back in the checkout', async () => {
  await storage.multiSet(Object.entries(lastVisitWithPizzaAndWater()));
  await control().remote({dynamic_prices: true});
  await control().force({path: '/shopping_carts/cart_prices_optimizer', body: {}, times: 2});
  const beer = {id: 1, ruleable_id: 222, ruleable_type: 'Complement', ruleable: {name: 'Cerveza'}, product: 'Cerveza'};
  await control().force({path: '/shopping_carts/cart_rule', body: {...beer, price: 1, original_price: 2}, times: 2});
  const {fireEvent, press, screen, see} = await openApp();
  const hasSentBeer = async () =>
    JSON.stringify(await control().received({path: '/shopping_carts/prices'})).includes('"menuable_id":222');

  await press('Carrito: 2');
  fireEvent.press(await screen.findByRole('button', {name: /Continuar al pago/, disabled: false}));
  await press('+ Añadir al carrito');
  await see('button', 'Sí, soy mayor de 18 años');
  expect(await hasSentBeer()).toBe(false);

  await press('Sí, soy mayor de 18 años');
  await press('+ Añadir al carrito');
  await until(hasSentBeer);
});
