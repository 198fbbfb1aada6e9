import {givenCombo} from '../test/combo';
import {lastVisit} from '../test/lastVisit';
import {control, openApp, storage} from '../test/phone/app';
import {until} from '../test/until';

const openPromotions = async () => {
  await givenCombo(control(), 'cl');
  await storage.multiSet(Object.entries(lastVisit()));
  const app = await openApp();
  await app.press('Promociones', 'tab');

  const {screen, store} = app;
  /** Waits out a card's transition, a running price request and the guard against a double press. */
  const press = async (name: string | RegExp, role = 'button') => {
    await screen.findByRole(role, {name, disabled: false});
    await until(() => !store.getState().nav.isTransitioning);
    await until(() => screen.UNSAFE_queryAllByProps({'aria-busy': true}).length === 0);
    await app.press(name, role);
  };
  return {...app, press};
};

it('fills a combo with its running total, and changes it from its line in the cart', async () => {
  const {press, see, store} = await openPromotions();
  const lines = () => store.getState().cart.prices.items;
  await press(/Combo Duo/);

  await press(/Pepperoni/, 'radio');
  await press(/Siguiente/);
  await press(/Alitas/, 'radio');
  await press(/12 unidades/, 'radio');
  await press(/Siguiente/);
  await press(/Agua/, 'radio');
  await see('button', /13\.000/);
  await press(/Finalizar/);
  await press('Añadir al carrito');

  await press(/, 1$/, 'tab');
  await press(/^Personalizar/);
  await see('tab', 'Acompañamientos, listo');
  // Backing out returns to the review.
  await press('Volver');
  await see('button', /Continuar al pago/);
  await press(/^Personalizar/);
  await press('Acompañamientos, listo', 'tab');
  await see('radio', /Alitas.*12 unidades/);
  await press(/Palitos/, 'radio');
  await press(/Finalizar/);
  await press('Confirmar');

  await until(() => lines()[0]?.total === 11000);
  expect(lines()).toMatchObject([{groupProducts: [{menuableId: 1101}, {menuableId: 210}, {menuableId: 221}]}]);
});

it('offers another try after a failed request, and the way back from an offer that is no longer sold', async () => {
  const {press, see, fireEvent, screen} = await openPromotions();
  await control().force({path: '/offers/501', status: 500});
  await press(/Combo Duo/);
  await control().change('offers', 501, {gone: true});

  await press(/intentar/i);
  await see('heading', 'Producto no disponible');
  fireEvent.press(screen.getByText('Volver'));

  await see('tab', 'Promociones');
});
