import {lastVisit} from '../test/lastVisit';
import {control, openApp} from '../test/phone/app';
import {until} from '../test/until';

it('builds a half-and-half step by step, and changes it on one screen after a failed load', async () => {
  const {lines, press, pressWhenReady, see, screen, store} = await openApp({stored: lastVisit()});

  await see('tab', 'Pizzas');
  store.dispatch((dispatch, _getState, {nav}) => dispatch(nav.navigate('PizzaBase')));
  await press('Saltar');
  await pressWhenReady(/^Familiar/, 'radio');
  await pressWhenReady(/^Siguiente/);

  await see('progressbar', 'Mitad 1');
  await press('Arma tu Pizza');
  await press('Hawaiana');
  await screen.findByRole('checkbox', {name: /^Piña/, checked: true});
  await pressWhenReady(/^Siguiente/);

  await screen.findByRole('button', {name: /^Finalizar/, disabled: true, busy: false});
  await pressWhenReady(/^Tocino/, 'checkbox');
  await pressWhenReady(/^Finalizar/);
  await until(() => lines().length);
  const halves = {left: {name: 'Hawaiana'}, right: {ingredients: [{name: 'Tocino', action: 'add'}]}};
  expect(lines()).toMatchObject([{size: 'family', halves}]);

  await control().force({path: '/pizzas/162', status: 500});
  const pizzaItem = {menuable: lines()[0], cartIndex: 0};
  store.dispatch((dispatch, _getState, {nav}) => dispatch(nav.navigate('MakeYourPizza', {pizzaItem})));
  await press(/intent/i);
  await pressWhenReady(/^Mediana/, 'radio');
  expect(screen.queryByText('Tutorial')).toBeNull();
  await pressWhenReady(/^Personalizar/);

  await until(() => lines()[0]?.size === 'medium');
  expect(lines()).toMatchObject([{halves}]);
});
