import {lastVisit} from '../test/lastVisit';
import {control, openApp, storage} from '../test/phone/app';
import {until} from '../test/until';

const BASIL = 827;

it('puts a half-and-half pizza into the cart, and changes one half from its line to one that lacks an ingredient', async () => {
  await control().change('ingredients', BASIL, {disabled: true});
  await storage.multiSet(Object.entries(lastVisit()));
  const {press, see, screen, store} = await openApp();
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
