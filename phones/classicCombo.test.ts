import {givenCombo} from '../test/combo';
import {lastVisit} from '../test/lastVisit';
import {control, openApp} from '../test/phone/app';

const openPromotions = async () => {
  await givenCombo(control(), 'cl');
  await control().remote({show_order_builder: false});
  const app = await openApp({stored: lastVisit()});
  await app.see('tab', 'Promociones');
  const logEvent = jest.spyOn(require('@/platform/analytics'), 'logEvent');
  app.store.dispatch(require('@/store/nav/actions').default.navigate('Promotions'));
  return {...app, logEvent};
};

it('fills a combo step by step from the promotions tab, and changes it from its line in the cart', async () => {
  const {lines, pressWhenReady, see, screen, logEvent} = await openPromotions();
  await pressWhenReady(/11\.000/);
  await pressWhenReady('Saltar');
  expect(logEvent.mock.calls.map(([name]) => name).filter(name => /^promotions_/.test(`${name}`))).toEqual([
    'promotions_offer_0',
    'promotions_offer_add_0',
  ]);

  await pressWhenReady(/Siguiente/);
  await pressWhenReady(/12 unidades/, 'radio');
  await pressWhenReady(/Siguiente.*13\.000/);
  await pressWhenReady(/Finalizar/);

  await pressWhenReady(/, 1$/, 'tab');
  await pressWhenReady(/^Personalizar/);
  await pressWhenReady(/Siguiente.*11\.000/);
  await see('button', /Siguiente.*13\.000/);
  await pressWhenReady(/Palitos/, 'radio');

  // The change outlasts a look at the step before.
  await pressWhenReady('Volver');
  await pressWhenReady(/Siguiente/);
  await screen.findByRole('radio', {name: /Palitos/, checked: true});
  await pressWhenReady(/Siguiente/);
  await pressWhenReady(/Personalizar.*11\.000/);

  await see('button', /Continuar al pago/i);
  expect(lines()).toMatchObject([
    {total: 11000, groupProducts: [{menuableId: 1101}, {menuableId: 210}, {menuableId: 221}]},
  ]);
});

it('leaves optional steps empty unless the customer chooses something there', async () => {
  const {lines, pressWhenReady, see} = await openPromotions();
  const optional = (id: number, menuable_id: number, delta: number) => ({
    id,
    name: 'Agrega más',
    optional_step: true,
    choices: [{id: id * 100, menuable_id, delta}],
  });
  const water = {...optional(5011, 221, 0), optional_step: false};
  await control().change('offers', 501, {groups: [water, optional(5012, 1101, 4000), optional(5013, 230, 2000)]});
  const chosen = () => lines()[0]?.groupProducts?.map(({menuableId}) => menuableId);

  await pressWhenReady(/11\.000/);
  await pressWhenReady('Saltar');
  await pressWhenReady(/Siguiente/);
  await pressWhenReady('Agregar', 'radio');
  await see('button', /Siguiente.*15\.000/);
  await pressWhenReady('No, gracias', 'radio');
  await pressWhenReady(/Siguiente.*11\.000/);
  await see('button', /Finalizar.*11\.000/);
  await pressWhenReady(/Brownie/, 'radio');
  await pressWhenReady(/Finalizar.*13\.000/);
  await pressWhenReady(/, 1$/, 'tab');
  expect(chosen()).toEqual([221, 230]);

  await pressWhenReady(/^Personalizar/);
  await pressWhenReady(/Siguiente/);
  await see('radio', 'No, gracias');
  await pressWhenReady(/Siguiente.*11\.000/);
  await see('button', /Personalizar.*13\.000/);
  await pressWhenReady('No, gracias', 'radio');

  // Declining outlasts a look at the step before.
  await pressWhenReady('Volver');
  await pressWhenReady(/Siguiente/);
  await pressWhenReady(/Personalizar.*11\.000/);
  await see('button', /Continuar al pago/i);
  expect(chosen()).toEqual([221]);
});

it("lets the customer top a make-your-own pizza in an offer that can't be customized", async () => {
  const {lines, pressWhenReady} = await openPromotions();
  const groups = [{id: 5011, name: 'Arma tu pizza', choices: [{id: 501101, menuable_id: 1001, delta: 0}]}];
  await control().change('offers', 501, {customizable: false, free_extras: 2, groups});

  await pressWhenReady(/11\.000/);
  await pressWhenReady('Saltar');
  await pressWhenReady(/^Pepperoni/, 'checkbox');
  await pressWhenReady(/Finalizar.*11\.000/);
  await pressWhenReady(/, 1$/, 'tab');

  expect(lines()).toMatchObject([{total: 11000, groupProducts: [{menuableId: 1001}]}]);
});
