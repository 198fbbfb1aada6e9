import {lastVisit} from '../test/lastVisit';
import {control, openApp, storage} from '../test/phone/app';
import {until} from '../test/until';

it('builds a half-and-half step by step, and changes it on one screen after a failed load', async () => {
  await storage.multiSet(Object.entries(lastVisit()));
  const {fireEvent, press, see, screen, store} = await openApp();
  const lines = () => store.getState().cart.prices.items;
  const pressWhenEnabled = async (name: RegExp, role = 'button') =>
    fireEvent.press(await screen.findByRole(role, {name, disabled: false}));

  await see('tab', 'Pizzas');
  store.dispatch((dispatch, _getState, {nav}) => dispatch(nav.navigate('PizzaBase')));
  await press('Saltar');
  await pressWhenEnabled(/^Familiar/, 'radio');
  await pressWhenEnabled(/^Siguiente/);

  await see('progressbar', 'Mitad 1');
  await press('Arma tu Pizza');
  await press('Hawaiana');
  await screen.findByRole('checkbox', {name: /^Piña/, checked: true});
  await pressWhenEnabled(/^Siguiente/);

  await screen.findByRole('button', {name: /^Finalizar/, disabled: true, busy: false});
  await pressWhenEnabled(/^Tocino/, 'checkbox');
  await pressWhenEnabled(/^Finalizar/);
  await until(() => lines().length);
  const halves = {left: {name: 'Hawaiana'}, right: {ingredients: [{name: 'Tocino', action: 'add'}]}};
  expect(lines()).toMatchObject([{size: 'family', halves}]);

  await control().force({path: '/pizzas/162', status: 500});
  const pizzaItem = {menuable: lines()[0], cartIndex: 0};
  store.dispatch((dispatch, _getState, {nav}) => dispatch(nav.navigate('MakeYourPizza', {pizzaItem})));
  await press(/intent/i);
  await pressWhenEnabled(/^Mediana/, 'radio');
  expect(screen.queryByText('Tutorial')).toBeNull();
  await pressWhenEnabled(/^Personalizar/);

  await until(() => lines()[0]?.size === 'medium');
  expect(lines()).toMatchObject([{halves}]);
});
