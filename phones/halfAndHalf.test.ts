import {control} from '../test/phone/app';
import {openSection} from '../test/phone/shop';
import {until} from '../test/until';

const BASIL = 827;
const VEGETARIAN = 120;

const openPizzas = async () => {
  const app = await openSection('Pizzas');
  const {press, pressWhenReady, see, screen} = app;

  const goToHalf = async (name: string) => {
    await pressWhenReady(/Siguiente paso/);
    await screen.findByRole('tab', {name, selected: true});
  };
  const fillHalf = async (name: string) => {
    await pressWhenReady(/^Especialidad/);
    await press(new RegExp(`^${name}`), 'radio');
    await see('button', new RegExp(`: ${name}$`));
  };

  return {...app, fillHalf, goToHalf};
};

it('puts a half-and-half pizza into the cart, and changes one half from its line to one that lacks an ingredient', async () => {
  await control().change('ingredients', BASIL, {disabled: true});
  const {fillHalf, goToHalf, lines, press, pressWhenReady, see} = await openPizzas();
  await press(/Pizza por mitades/);
  await goToHalf('Mitad 1');
  await fillHalf('Hawaiana');
  await goToHalf('Mitad 2');
  await pressWhenReady(/^Tocino/, 'checkbox');
  await pressWhenReady(/Añadir al carrito/);
  await until(() => lines().length);

  await press('Carrito: 1');
  await pressWhenReady(/Personalizar/);
  await goToHalf('Mitad 1');
  await fillHalf('Margarita');
  await goToHalf('Mitad 2');
  await pressWhenReady(/Añadir al carrito/);
  await see('heading', 'Mitad 1: Margarita');
  await pressWhenReady('Cebolla', 'radio');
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
  const {fillHalf, fireEvent, goToHalf, press, pressWhenReady, screen, see, seeText} = await openPizzas();
  await press(/Pizza por mitades/);
  await goToHalf('Mitad 1');
  await fillHalf('Hawaiana');

  await control().force({path: `/pizzas/${VEGETARIAN}`, status: 500});
  await pressWhenReady(/^Especialidad/);
  await press(/^Vegetariana/, 'radio');
  await seeText('Se ha producido un error en el servidor');
  fireEvent.press(screen.getByText('Volver'));
  await see('button', /: Hawaiana$/);
  await screen.findByRole('checkbox', {name: /^Piña/, checked: true});
  await fillHalf('Vegetariana');
});

it('orders a pizza with an extra on one half, and opens it by halves from its line', async () => {
  const {fireEvent, goToHalf, lines, press, pressWhenReady, screen, see, store} = await openPizzas();
  const ingredient = (name: RegExp, checked: boolean) =>
    screen.findByRole('checkbox', {name, checked, disabled: false});
  const save = async () => {
    await pressWhenReady(/Añadir al carrito/);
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
  await pressWhenReady(/^Agregar/);
  await until(() => lines().length);
  const built = lines();
  const ham = {name: 'Jamón', action: 'add'};
  expect(built).toMatchObject([
    {halves: {left: {name: 'Vegetariana', ingredients: [ham]}, right: {name: 'Vegetariana'}}},
  ]);
  expect(built[0]?.halves?.right.ingredients ?? []).toEqual([]);

  await press('Carrito: 1');
  await pressWhenReady(/Personalizar/);
  await goToHalf('Mitad 1');
  await see('button', /: Vegetariana$/);
  await ingredient(/^Jamón/, true);
  await goToHalf('Mitad 2');
  await ingredient(/^Jamón/, false);
  await save();
  expect(lines()).toEqual(built);

  await pressWhenReady(/Personalizar/);
  await goToHalf('Mitad 1');
  await goToHalf('Mitad 2');
  await ingredient(/^Aceituna/, true);
  await pressWhenReady(/^Aceituna/, 'checkbox');
  await save();
  expect(lines()).toMatchObject([
    {halves: {left: {ingredients: [ham]}, right: {ingredients: [{name: 'Aceituna', action: 'remove'}]}}},
  ]);
});
