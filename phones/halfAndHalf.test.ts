import {lastVisit} from '../test/lastVisit';
import {control, openApp, storage} from '../test/phone/app';
import {until} from '../test/until';

const BASIL = 827;
const VEGETARIAN = 120;

const openPizzas = async () => {
  await storage.multiSet(Object.entries(lastVisit()));
  const app = await openApp();
  const {press, see, screen, store} = app;
  const untilSettled = () => until(() => !store.getState().nav.isTransitioning);
  // A new step ignores touches for a moment.
  const untilTouchable = () => until(() => !screen.UNSAFE_root.findAll(({props}) => props['aria-busy']).length);
  const lines = () => store.getState().cart.prices.items;

  const pressWhenEnabled = async (name: RegExp) => {
    await untilSettled();
    await screen.findByRole('button', {name, disabled: false});
    await press(name);
  };
  const goToHalf = async (name: string) => {
    await pressWhenEnabled(/Siguiente paso/);
    await screen.findByRole('tab', {name, selected: true});
    await untilTouchable();
  };
  const fillHalf = async (name: string) => {
    await press(/^Especialidad/);
    await press(new RegExp(`^${name}`), 'radio');
    await see('button', new RegExp(`: ${name}$`));
  };

  await press('Pizzas', 'tab');
  return {...app, fillHalf, goToHalf, lines, pressWhenEnabled, untilTouchable};
};

it('puts a half-and-half pizza into the cart, and changes one half from its line to one that lacks an ingredient', async () => {
  await control().change('ingredients', BASIL, {disabled: true});
  const {fillHalf, goToHalf, lines, press, pressWhenEnabled, see, untilTouchable} = await openPizzas();
  await press(/Pizza por mitades/);
  await goToHalf('Mitad 1');
  await fillHalf('Hawaiana');
  await goToHalf('Mitad 2');
  await press(/^Tocino/, 'checkbox');
  await pressWhenEnabled(/Añadir al carrito/);
  await until(() => lines().length);

  await press('Carrito: 1');
  await pressWhenEnabled(/Personalizar/);
  await goToHalf('Mitad 1');
  await fillHalf('Margarita');
  await goToHalf('Mitad 2');
  await pressWhenEnabled(/Añadir al carrito/);
  await see('heading', 'Margarita');
  await untilTouchable();
  await press('Cebolla', 'radio');
  await press('Continuar');

  await until(() => lines()[0]?.halves?.left.name === 'Margarita');
  expect(lines()[0]?.halves).toMatchObject({
    left: {
      ingredients: [
        {id: BASIL, action: 'remove'},
        {name: 'Cebolla', action: 'add'},
      ],
    },
    right: {ingredients: [{name: 'Tocino', action: 'add'}]},
  });
});

it('says that a half’s pizza failed to load, and keeps the half as it was', async () => {
  const {fillHalf, fireEvent, goToHalf, press, screen, see, seeText} = await openPizzas();
  await press(/Pizza por mitades/);
  await goToHalf('Mitad 1');
  await fillHalf('Hawaiana');

  await control().force({path: `/pizzas/${VEGETARIAN}`, status: 500});
  await press(/^Especialidad/);
  await press(/^Vegetariana/, 'radio');
  await seeText('Se ha producido un error en el servidor');
  fireEvent.press(screen.getByText('Volver'));
  await see('button', /: Hawaiana$/);
  await screen.findByRole('checkbox', {name: /^Piña/, checked: true});
  await fillHalf('Vegetariana');
});

it('orders a pizza with an extra on one half, and opens it by halves from its line', async () => {
  const {fireEvent, goToHalf, lines, press, pressWhenEnabled, screen, see, store} = await openPizzas();
  const ingredient = (name: RegExp, checked: boolean) =>
    screen.findByRole('checkbox', {name, checked, disabled: false});
  const save = async () => {
    await pressWhenEnabled(/Añadir al carrito/);
    await until(() => !screen.queryByRole('tab', {name: 'Mitad 2'}));
  };

  const pizzaItem = {menuable: {id: VEGETARIAN}};
  store.dispatch((dispatch, _getState, {nav}) => dispatch(nav.navigate('MakeYourPizza', {pizzaItem})));
  await press('Saltar');
  fireEvent(await ingredient(/^Jamón/, false), 'longPress');
  // The tooltip appears once it has measured its place, and nothing is laid out here.
  const {View} = require('react-native') as typeof import('react-native');
  jest.mocked(View.prototype.measureInWindow).mockImplementation(measured => measured(0, 0, 100, 40));
  const tooltip = await screen.findByLabelText('Jamón');
  fireEvent(tooltip.findAll(({props}) => props.onLayout)[0]!, 'layout');
  await press('Mitad 1', 'radio');
  await pressWhenEnabled(/^Agregar/);
  await until(() => lines().length);
  const built = lines();
  const ham = {name: 'Jamón', action: 'add'};
  expect(built).toMatchObject([
    {halves: {left: {name: 'Vegetariana', ingredients: [ham]}, right: {name: 'Vegetariana'}}},
  ]);
  expect(built[0]?.halves?.right.ingredients ?? []).toEqual([]);

  await press('Carrito: 1');
  await pressWhenEnabled(/Personalizar/);
  await goToHalf('Mitad 1');
  await see('button', /: Vegetariana$/);
  await ingredient(/^Jamón/, true);
  await goToHalf('Mitad 2');
  await ingredient(/^Jamón/, false);
  await save();
  expect(lines()).toEqual(built);

  await pressWhenEnabled(/Personalizar/);
  await goToHalf('Mitad 1');
  await goToHalf('Mitad 2');
  fireEvent.press(await ingredient(/^Aceituna/, true));
  await save();
  expect(lines()).toMatchObject([
    {halves: {left: {ingredients: [ham]}, right: {ingredients: [{name: 'Aceituna', action: 'remove'}]}}},
  ]);
});
