import {control} from '../test/phone/app';
import {openSection} from '../test/phone/shop';
import {PRICES} from '../test/priceRequests';
import {until} from '../test/until';

const VEGETARIAN = 120;
const MUSHROOM = 821;
const OLIVE = 825;

/** Opens the pizzas, and records the analytics events from then on. */
const openPizzas = async () => {
  const app = await openSection('Pizzas');
  const events = new Set<unknown>();
  app.store.subscribe(() => events.add(app.store.getState().analytics.event));
  const reported = (name: string) =>
    [...events].filter(event => (event as {eventName?: string} | null)?.eventName === name);

  return {...app, reported};
};

it('puts a changed pizza into the cart, and changes it again from its line', async () => {
  const {lines, press, pressWhenReady, reported, screen, seeText} = await openPizzas();
  await press(/^Vegetariana/);
  await press(/^Fina/, 'radio');
  await press('Agrega o quita ingredientes');
  await press(/^Aceituna/, 'checkbox');
  await press('Sumar una unidad');
  await seeText(/21\.000/);
  await pressWhenReady('Agregar');
  await until(() => lines().length);

  await press('Carrito: 2');
  await pressWhenReady(/Personalizar/);
  await screen.findByRole('checkbox', {name: /^Aceituna/, checked: false});
  await press(/^Jamón/, 'checkbox');
  await pressWhenReady('Guardar');

  await until(() => lines()[0]?.total === 23_000);
  const ingredients = [
    {name: 'Jamón', action: 'add'},
    {name: 'Aceituna', action: 'remove'},
  ];
  expect(lines()).toMatchObject([{quantity: 2, ingredients}]);
  expect(reported('modify_product')).toMatchObject([
    {step: 'view_personalize', pageProduct: 'Menu', productName: 'Vegetariana'},
    {step: 'edit_personalize', pageProduct: 'Menu'},
    {step: 'view_personalize', pageProduct: 'Cart'},
    {step: 'edit_personalize', pageProduct: 'Cart'},
  ]);
});

it('sells one’s own creation after a failed load and a failed price', async () => {
  await control().force({path: '/pizzas/100', status: 500});
  const {lines, press, pressWhenReady, reported, see, seeText} = await openPizzas();
  await press(/^Arma tu Pizza/);
  await press('Intentar nuevamente');
  await seeText(/^\$\s8\.000$/);

  await control().force({path: PRICES, status: 500});
  await press(/^Pollo/, 'checkbox');
  await seeText('No pudimos calcular el precio');
  expect((await see('button', 'Agregar por')).props.accessibilityState.disabled).toBe(true);
  await press('Intentar nuevamente');
  await pressWhenReady('Agregar por');

  await until(() => lines().length);
  expect(lines()).toMatchObject([{category: 'byop', ingredients: [{name: 'Pollo', action: 'add'}]}]);
  expect(reported('view_item')).toMatchObject([{value: 8000, items: [{item_category: 'byop'}]}]);
});

it('can be closed while the pizza is still loading', async () => {
  await control().force({path: '/pizzas/120', delay_ms: 10_000, run: true});
  const {press, screen, see, store} = await openPizzas();
  await press(/^Vegetariana/);
  await see('button', 'Agregar');
  await press('Cerrar');

  expect(store.getState().pizza.compositionsLoading).toBe(true);
  await until(() => !screen.queryByRole('button', {name: 'Cerrar'}));
});

it('doesn’t list an ingredient that has run out as part of the pizza', async () => {
  const {press, screen, see} = await openPizzas();
  await press(/^Diabla/);
  await press('Agrega o quita ingredientes');
  await see('checkbox', 'Jalapeño');

  expect(screen.queryByRole('checkbox', {name: /^Cebolla/})).toBeNull();
});

it('asks about each ingredient that has run out since the pizza was put into the cart, and deletes it on request', async () => {
  const {lines, press, pressWhenReady, screen, see, seeText} = await openPizzas();
  await press(/^Vegetariana/);
  await pressWhenReady('Agregar');
  await until(() => lines().length);
  for (const id of [MUSHROOM, OLIVE]) await control().change('ingredients', id, {disabled: true});

  await press('Carrito: 1');
  await seeText(/no tenemos Champiñón/);
  await pressWhenReady(/Personalizar/);
  await pressWhenReady('Guardar');
  await pressWhenReady('Maíz', 'radio');
  await pressWhenReady('Continuar');
  await see('radio', 'Continuar sin Aceituna');
  await pressWhenReady('Continuar');
  await until(() => lines()[0]?.ingredients);
  expect(lines()[0]?.ingredients).toMatchObject([
    {id: MUSHROOM, action: 'remove'},
    {name: 'Maíz', action: 'add', free_ingredient: true},
    {id: OLIVE, action: 'remove'},
  ]);
  await until(() => !screen.queryByText(/no tenemos/));

  await control().change('ingredients', 823, {disabled: true});
  await pressWhenReady(/Personalizar/);
  await see('checkbox', 'Maíz');
  await seeText('Sin champiñón, con maíz, sin aceituna');
  await pressWhenReady('Guardar');
  await see('radio', 'Continuar sin Pimiento');
  await pressWhenReady('Quitar el producto');
  await until(() => !lines().length);
});

it('says that a pizza is no longer sold, before it is opened and after, and takes it off the menu', async () => {
  const {fireEvent, press, screen, see, seeText, store} = await openPizzas();
  const isOnMenu = (id: number) => store.getState().menu.menuList.some(({menuableId}) => menuableId === id);
  await control().change('products', VEGETARIAN, {gone: true});
  await press(/^Vegetariana/);
  await see('heading', 'Producto no disponible');
  fireEvent.press(screen.getByText('Volver'));
  await until(() => !isOnMenu(VEGETARIAN));

  await press(/^Diabla/);
  await seeText(/^\$\s11\.000$/);
  await control().change('products', 140, {gone: true});
  await press(/^Familiar/, 'radio');
  await seeText('Producto no disponible');
  await until(() => !isOnMenu(140));
  await press('Volver');
  await until(() => !screen.queryByRole('radio', {name: /^Familiar/}));
});

it('says why a pizza with too much on it can’t be ordered', async () => {
  const {press, pressWhenReady, screen, seeText} = await openPizzas();
  await press(/^Pepperoni/);
  await pressWhenReady('Agrega o quita ingredientes');
  const rest = ['Jamón', 'Tocino', 'Pollo', 'Champiñón', 'Cebolla', 'Pimiento', 'Tomate', 'Aceituna', 'Maíz'];
  for (const name of rest) await press(name, 'checkbox');
  expect(screen.queryByText(/^Elige de/)).toBeNull();
  await press(/^Salsa de ajo/, 'radio');
  await seeText(/^Elige de 1 a 10 ingredientes\. Las opciones con \*/);
});

it('asks about an ingredient that has run out before an offer’s choice, which outlasts a look at another pizza', async () => {
  await control().change('ingredients', OLIVE, {disabled: true});
  const {press, pressWhenReady, see, store} = await openSection('Promociones');
  const choice = () => store.getState().offer.selectedOfferItems.Step0;
  const choosePizza = async (name: RegExp) => {
    await pressWhenReady(name, 'radio');
    await pressWhenReady('Siguiente');
  };

  await press(/Combo Duo/);
  await choosePizza(/Vegetariana/);
  await pressWhenReady('Quitar el producto');
  expect(choice()).toBeUndefined();

  await choosePizza(/Vegetariana/);
  await pressWhenReady('Maíz', 'radio');
  await pressWhenReady('Continuar');
  await see('radio', /Agua/);

  expect(choice()?.ingredients).toMatchObject([
    {name: 'Aceituna', action: 'remove'},
    {name: 'Maíz', action: 'add', free_ingredient: true},
  ]);

  const composed = () => store.getState().pizza.compositions[choice()!.offerGroupId!];
  await pressWhenReady(/^Pizza.*listo/, 'tab');
  await pressWhenReady(/Pepperoni/, 'radio');
  await until(() => composed()?.name === 'Pepperoni');
  await pressWhenReady('Cerrar');
  await until(() => composed()?.name === 'Vegetariana');
  expect(composed()?.optionalIngredients).toMatchObject([{id: OLIVE, replacement: {name: 'Maíz'}}]);
});
