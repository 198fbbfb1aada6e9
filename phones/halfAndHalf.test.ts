import {lastVisit} from '../test/lastVisit';
import {openApp, storage} from '../test/phone/app';
import {until} from '../test/until';

it('puts a half-and-half pizza into the cart, and changes one half from its line', async () => {
  await storage.multiSet(Object.entries(lastVisit()));
  const {press, see, screen, store} = await openApp();
  const untilSettled = () => until(() => !store.getState().nav.isTransitioning);
  const lines = () => store.getState().cart.prices.items;

  const pressWhenEnabled = async (name: RegExp) => {
    await untilSettled();
    await screen.findByRole('button', {name, disabled: false});
    await press(name);
  };
  const goToHalf = async (name: string) => {
    await pressWhenEnabled(/Siguiente paso/);
    await screen.findByRole('tab', {name, selected: true});
    // A new step ignores touches for a moment.
    await until(() => !screen.UNSAFE_root.findAll(({props}) => props['aria-busy']).length);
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

  await until(() => lines()[0]?.halves?.left.name === 'Margarita');
  expect(lines()).toMatchObject([{halves: {right: {ingredients: [{name: 'Tocino', action: 'add'}]}}}]);
});
