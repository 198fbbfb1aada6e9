import {givenCombo} from '../test/combo';
import {control} from '../test/phone/app';
import {openSection} from '../test/phone/shop';
import {PRICES} from '../test/priceRequests';
import {until} from '../test/until';

const PEPPERONI = 811;

const openPromotions = async () => {
  await givenCombo(control(), 'cl');
  return openSection('Promociones');
};

it('fills a combo with its running total, and changes it from its line in the cart', async () => {
  const {lines, pressWhenReady, see} = await openPromotions();
  await pressWhenReady(/Combo Duo/);

  await pressWhenReady(/Pepperoni/, 'radio');
  await pressWhenReady(/Siguiente/);
  await pressWhenReady(/Alitas/, 'radio');
  await pressWhenReady(/12 unidades/, 'radio');
  await pressWhenReady(/Siguiente/);
  await pressWhenReady(/Agua/, 'radio');
  await see('button', /13\.000/);
  await pressWhenReady(/Finalizar/);
  await pressWhenReady('Añadir al carrito');

  await pressWhenReady(/, 1$/, 'tab');
  await pressWhenReady(/^Personalizar/);
  await see('tab', 'Acompañamientos, listo');
  // Backing out returns to the review.
  await pressWhenReady('Volver');
  await see('button', /Continuar al pago/);
  await pressWhenReady(/^Personalizar/);
  await pressWhenReady('Acompañamientos, listo', 'tab');
  await see('radio', /Alitas.*12 unidades/);
  await pressWhenReady(/Palitos/, 'radio');
  await pressWhenReady(/Finalizar/);
  await pressWhenReady('Confirmar');

  await until(() => lines()[0]?.total === 11000);
  expect(lines()).toMatchObject([{groupProducts: [{menuableId: 1101}, {menuableId: 210}, {menuableId: 221}]}]);
});

it('offers no amount that isn’t the combo’s own, and sells nothing until the summary has its total', async () => {
  const {fireEvent, lines, pressWhenReady, see, seeText, store} = await openPromotions();
  const isDisabled = async (name: string | RegExp) => (await see('button', name)).props.accessibilityState.disabled;
  await pressWhenReady(/Combo Duo/);
  await pressWhenReady(/Pepperoni/, 'radio');
  await pressWhenReady(/Siguiente/);
  await pressWhenReady(/Palitos/, 'radio');

  await until(() => !store.getState().offer.priceLoading);
  await control().force({path: PRICES, delay_ms: 1000, status: 500});
  await pressWhenReady(/Agua/, 'radio');
  expect(await isDisabled(/^Finalizar/)).toBe(true);
  await see('button', 'Finalizar');
  await control().force({path: PRICES, status: 500});
  await pressWhenReady('Finalizar');
  await control().force({path: PRICES, delay_ms: 1000});
  fireEvent.press(await seeText('Intentar nuevamente'));
  expect(await isDisabled('Añadir al carrito')).toBe(true);
  await pressWhenReady('Añadir al carrito');
  await until(() => lines().length);
});

it('asks about what a combo’s pizza has come to lack since it was put into the cart', async () => {
  const {lines, pressWhenReady, see} = await openPromotions();
  await pressWhenReady(/Combo Duo/);
  await pressWhenReady(/Pepperoni/, 'radio');
  await pressWhenReady(/Siguiente/);
  await pressWhenReady(/Palitos/, 'radio');
  await pressWhenReady(/Agua/, 'radio');
  await pressWhenReady(/Finalizar/);
  await pressWhenReady('Añadir al carrito');
  await until(() => lines().length);
  await control().change('ingredients', PEPPERONI, {disabled: true});

  await pressWhenReady(/, 1$/, 'tab');
  await pressWhenReady(/^Personalizar/);
  await pressWhenReady('Bebidas, listo', 'tab');
  await pressWhenReady(/Finalizar/);
  await pressWhenReady('Confirmar');
  await pressWhenReady('Quitar el producto');
  await pressWhenReady('Por ahora no');
  await pressWhenReady('Confirmar');
  await see('radio', 'Continuar sin Pepperoni');
  await pressWhenReady('Pollo', 'radio');
  await pressWhenReady('Continuar');

  await until(() => lines()[0]?.groupProducts?.[0]?.ingredients);
  expect(lines()[0]?.groupProducts?.[0]?.ingredients).toMatchObject([
    {id: PEPPERONI, action: 'remove'},
    {name: 'Pollo', action: 'add'},
  ]);
});

it('offers another try after a failed request, and the way back from an offer that is no longer sold', async () => {
  const {pressWhenReady, see, fireEvent, screen} = await openPromotions();
  await control().force({path: '/offers/501', status: 500});
  await pressWhenReady(/Combo Duo/);
  await control().change('offers', 501, {gone: true});

  await pressWhenReady(/intentar/i);
  await see('heading', 'Producto no disponible');
  fireEvent.press(screen.getByText('Volver'));

  await see('tab', 'Promociones');
});

it("doesn't show the offline view before it has asked for the offer", async () => {
  const {press, screen, see, store} = await openPromotions();
  const atRequest = new Promise(resolve => {
    const stop = store.subscribe(() => {
      if (!store.getState().offer.currentOfferLoading) return;
      stop();
      resolve(screen.queryAllByText('Sin conexión').length);
    });
  });

  await press(/Combo Duo/);

  expect(await atRequest).toBe(0);
  await see('radio', /Pepperoni/);
});
