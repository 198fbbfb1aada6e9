import type {SheetPizzaItem} from '@/app/v2/components/CustomPizza/types';

import {lastVisit} from '../test/lastVisit';
import {control, openApp} from '../test/phone/app';
import {PRICES} from '../test/priceRequests';
import {until} from '../test/until';

const openMenu = async () => {
  const app = await openApp({stored: lastVisit()});
  const {findNative, pressWhenReady, see, store} = app;
  await see('tab', 'Pizzas');

  const show = (pizzaItem: SheetPizzaItem) => {
    const {getDialog} = require('@/store/dialog/catalogue') as typeof import('@/store/dialog/catalogue');
    store.dispatch((dispatch, _getState, {dialog}) =>
      dispatch(dialog.showDialog(getDialog('modifyPizzaV2')(pizzaItem))),
    );
  };
  const untilClosed = () => until(() => !store.getState().dialog.dialogs.length);

  return {
    ...app,
    show,
    showPizza: (name: string) => {
      const {menuable, menuableId, variants} = store
        .getState()
        .menu.menuList.find(item => item.menuable.name === name)!;
      show({menuable: {...menuable, id: menuableId}, variants});
    },
    confirm: async (name: RegExp) => {
      await pressWhenReady(name);
      await untilClosed();
    },
    goBack: async () => {
      (await findNative('Modal')).props.onRequestClose();
      await untilClosed();
    },
  };
};

it('adds a pizza with a topping on one half, and then changes its line', async () => {
  const {confirm, lines, press, screen, see, show, showPizza} = await openMenu();
  showPizza('Vegetariana');
  await press(/^Fina/, 'radio');
  await press(/^Jamón/, 'checkbox');
  await press(/^Jamón/, 'checkbox');
  await press('Mitad 2', 'radio');
  await confirm(/^Agregar \$/);
  await until(() => lines().length);
  expect(lines()).toMatchObject([{crust: 'thin', halves: {right: {ingredients: [{name: 'Jamón', action: 'add'}]}}}]);

  show({menuable: lines()[0], cartIndex: 0});
  await see('checkbox', /^Jamón.*Mitad 2/);
  await press(/^Champiñón, Toda/, 'checkbox');
  expect(screen.queryByRole('radio', {name: 'Doble'})).toBeNull();
  await press('Toda', 'radio');
  await press('Borrar Jamón');
  await press(/^Pollo/, 'checkbox');
  await confirm(/^Personalizar \$/);

  await until(() => JSON.stringify(lines()).includes('Pollo'));
  const half = {name: 'Vegetariana', ingredients: [{name: 'Pollo', action: 'add'}]};
  expect(lines()).toMatchObject([{crust: 'thin', halves: {left: half, right: half}}]);
});

it('offers neither the pizza before after a failed load, nor one without a topping or a price', async () => {
  const {confirm, goBack, lines, press, screen, see, showPizza, store} = await openMenu();
  const isDisabled = async () => {
    await until(() => !store.getState().pizza.priceLoading);
    return (await screen.findByRole('button', {name: /^Agregar \$/, busy: false})).props.accessibilityState.disabled;
  };
  showPizza('Vegetariana');
  await see('button', /^Agregar \$/);
  await goBack();

  await control().force({path: '/pizzas/100', status: 500});
  showPizza('Arma tu Pizza');
  await see('button', 'Intentar nuevamente');
  expect(screen.queryByRole('button', {name: /^Agregar \$/})).toBeNull();
  await press('Intentar nuevamente');
  expect(await isDisabled()).toBe(true);

  await control().force({path: PRICES, status: 500});
  await press(/^Pollo/, 'checkbox');
  expect(await isDisabled()).toBe(true);

  await press(/^Jamón/, 'checkbox');
  await confirm(/^Agregar \$/);
  await until(() => lines().length);
  expect(lines()).toMatchObject([{category: 'byop', ingredients: [{name: 'Jamón'}, {name: 'Pollo'}]}]);
});

it("doesn't show a topping that has run out as being on the pizza", async () => {
  const {screen, see, showPizza} = await openMenu();
  showPizza('Diabla');

  await see('checkbox', 'Jamón, Toda');
  expect(screen.queryByRole('checkbox', {name: /^Cebolla/})).toBeNull();
  expect(screen.getByText(/no tenemos Cebolla/)).toBeTruthy();
});
