import {givenCombo} from '../test/combo';
import {lastVisit} from '../test/lastVisit';
import {control, openApp, storage} from '../test/phone/app';

const openPromotions = async () => {
  await givenCombo(control(), 'cl');
  await control().remote({show_order_builder: false});
  await storage.multiSet(Object.entries(lastVisit()));
  const app = await openApp();
  const {screen, store, fireEvent} = app;
  await app.see('tab', 'Promociones');
  const logEvent = jest.spyOn(require('@/platform/analytics'), 'logEvent');
  store.dispatch(require('@/store/nav/actions').default.navigate('Promotions'));

  /** Waits out a transition, a running request and the guard against a double press. */
  const press = async (name: string | RegExp, role = 'button') =>
    fireEvent.press(await screen.findByRole(role, {name, disabled: false}));
  return {...app, press, logEvent};
};

it('fills a combo step by step from the promotions tab, and changes it from its line in the cart', async () => {
  const {press, see, screen, store, logEvent} = await openPromotions();
  const lines = () => store.getState().cart.prices.items;
  await press(/11\.000/);
  await press('Saltar');
  expect(logEvent.mock.calls.map(([name]) => name).filter(name => /^promotions_/.test(`${name}`))).toEqual([
    'promotions_offer_0',
    'promotions_offer_add_0',
  ]);

  await press(/Siguiente/);
  await press(/12 unidades/, 'radio');
  await press(/Siguiente.*13\.000/);
  await press(/Finalizar/);

  await press(/, 1$/, 'tab');
  await press(/^Personalizar/);
  await press(/Siguiente.*11\.000/);
  await see('button', /Siguiente.*13\.000/);
  await press(/Palitos/, 'radio');

  // The change outlasts a look at the step before.
  await press('Volver');
  await press(/Siguiente/);
  await screen.findByRole('radio', {name: /Palitos/, checked: true});
  await press(/Siguiente/);
  await press(/Personalizar.*11\.000/);

  await see('button', /Continuar al pago/i);
  expect(lines()).toMatchObject([
    {total: 11000, groupProducts: [{menuableId: 1101}, {menuableId: 210}, {menuableId: 221}]},
  ]);
});

it('leaves optional steps empty unless the customer chooses something there', async () => {
  const {press, see, store} = await openPromotions();
  const optional = (id: number, menuable_id: number, delta: number) => ({
    id,
    name: 'Agrega más',
    optional_step: true,
    choices: [{id: id * 100, menuable_id, delta}],
  });
  const water = {...optional(5011, 221, 0), optional_step: false};
  await control().change('offers', 501, {groups: [water, optional(5012, 1101, 4000), optional(5013, 230, 2000)]});
  const chosen = () => store.getState().cart.prices.items[0]?.groupProducts?.map(({menuableId}) => menuableId);

  await press(/11\.000/);
  await press('Saltar');
  await press(/Siguiente/);
  await press('Agregar', 'radio');
  await see('button', /Siguiente.*15\.000/);
  await press('No, gracias', 'radio');
  await press(/Siguiente.*11\.000/);
  await see('button', /Finalizar.*11\.000/);
  await press(/Brownie/, 'radio');
  await press(/Finalizar.*13\.000/);
  await press(/, 1$/, 'tab');
  expect(chosen()).toEqual([221, 230]);

  await press(/^Personalizar/);
  await press(/Siguiente/);
  await see('radio', 'No, gracias');
  await press(/Siguiente.*11\.000/);
  await see('button', /Personalizar.*13\.000/);
  await press('No, gracias', 'radio');

  // Declining outlasts a look at the step before.
  await press('Volver');
  await press(/Siguiente/);
  await press(/Personalizar.*11\.000/);
  await see('button', /Continuar al pago/i);
  expect(chosen()).toEqual([221]);
});

it("lets the customer top a make-your-own pizza in an offer that can't be customized", async () => {
  const {press, store} = await openPromotions();
  const groups = [{id: 5011, name: 'Arma tu pizza', choices: [{id: 501101, menuable_id: 1001, delta: 0}]}];
  await control().change('offers', 501, {customizable: false, free_extras: 2, groups});

  await press(/11\.000/);
  await press('Saltar');
  await press(/^Pepperoni/, 'checkbox');
  await press(/Finalizar.*11\.000/);
  await press(/, 1$/, 'tab');

  expect(store.getState().cart.prices.items).toMatchObject([{total: 11000, groupProducts: [{menuableId: 1001}]}]);
});
