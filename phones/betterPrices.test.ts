import {lastVisitWithPizzaAndWater} from '../test/lastVisit';
import {control, openApp} from '../test/phone/app';
import {PRICES} from '../test/priceRequests';
import {until} from '../test/until';

it('applies and undoes a promotion in the cart review, then accepts a cheaper combo in the checkout', async () => {
  await control().remote({dynamic_prices: true});
  const {lines, press, pressWhenReady, see, store} = await openApp({stored: lastVisitWithPizzaAndWater()});

  await press('Carrito: 2');
  await pressWhenReady(/^Combo Duo/, 'checkbox');
  await pressWhenReady('¡Deshacer!');
  await see('checkbox', /^Combo Duo/);

  await pressWhenReady(/Continuar al pago/);
  await press('+ Añadir al carrito');
  await until(() => !store.getState().dialog.dialogs.length);
  expect(lines()).toMatchObject([{offerId: 501}]);
});

it('keeps the promotions in place, and out of use, while they reload after an edit', async () => {
  const {fireEvent, press, screen, store} = await openApp({stored: lastVisitWithPizzaAndWater()});
  const duo = (busy: boolean) => screen.findByRole('checkbox', {name: /^Combo Duo/, busy});
  await press('Carrito: 2');
  await duo(false);

  await control().force({path: '/shopping_carts/suggestive_promos', delay_ms: 3000, run: true});
  fireEvent.press(screen.getAllByRole('button', {name: 'Sumar una unidad'}).at(-1)!);
  await until(() => store.getState().cart.suggestivePromoLoading);
  fireEvent.press(await duo(true));
  expect(store.getState().cart).toMatchObject({suggestivePromoLoading: true, pricesLoading: false});
  await duo(false);
});

it('asks for the age before it adds a proposed beer, and proposes it again back in the checkout', async () => {
  await control().remote({dynamic_prices: true});
  await control().force({path: '/shopping_carts/cart_prices_optimizer', body: {}, times: 2});
  const beer = {id: 1, ruleable_id: 222, ruleable_type: 'Complement', ruleable: {name: 'Cerveza'}, product: 'Cerveza'};
  await control().force({path: '/shopping_carts/cart_rule', body: {...beer, price: 1, original_price: 2}, times: 2});
  const {press, pressWhenReady, see} = await openApp({stored: lastVisitWithPizzaAndWater()});
  const hasSentBeer = async () =>
    JSON.stringify(await control().received({path: PRICES})).includes('"menuable_id":222');

  await press('Carrito: 2');
  await pressWhenReady(/Continuar al pago/);
  await press('+ Añadir al carrito');
  await see('button', 'Sí, soy mayor de 18 años');
  expect(await hasSentBeer()).toBe(false);

  await press('Sí, soy mayor de 18 años');
  await press('+ Añadir al carrito');
  await until(hasSentBeer);
});
