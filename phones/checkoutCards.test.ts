import {lastVisitWithPizzaAndWater} from '../test/lastVisit';
import {control, openApp} from '../test/phone/app';
import {PRICES} from '../test/priceRequests';
import {until} from '../test/until';

const FIELD = 'Ingresa aquí tu código';
const USE_CARD = 'Utilizar Gift Card en esta compra';

const openCheckout = async () => {
  const app = await openApp({stored: lastVisitWithPizzaAndWater()});
  const {store} = app;
  const nav = (require('@/store/nav/actions') as typeof import('@/store/nav/actions')).default;
  const cart = () => store.getState().cart;
  await app.see('button', 'Carrito: 2');
  store.dispatch(nav.navigate('Cart'));
  await app.seeText('Resumen');

  return {
    ...app,
    cart,
    field: () => app.screen.getByLabelText(FIELD).props,
    apply: async (code: string) => {
      await app.type(FIELD, code);
      await app.pressWhenReady('Aplicar');
      await until(() => !cart().pricesLoading);
    },
  };
};

it('explains a refused code, applies a coupon, then a gift card that is unticked and ticked again', async () => {
  const {apply, cart, field, press, pressWhenReady, screen, seeText} = await openCheckout();
  await apply('GF0');
  await seeText('La Gift Card ingresada no contiene fondos.');

  await apply('pizza10');
  await seeText('¡Cupón válido!');
  await seeText('- $ 1.200');
  expect(field()).toMatchObject({value: 'PIZZA10', editable: false});

  await pressWhenReady('Borrar');
  await apply('GF20');
  await seeText('Tu próximo saldo será de: $8.000');
  expect(screen.queryByText('¡Cupón válido!')).toBeNull();

  await press(USE_CARD, 'checkbox');
  await until(() => !cart().prices.giftCard);
  await seeText('Saldo disponible: $20.000');
  expect(field()).toMatchObject({value: '', placeholder: 'GF20', editable: true});

  await press(USE_CARD, 'checkbox');
  await until(() => !field().editable);
  await seeText('Tu próximo saldo será de: $8.000');
  expect(field()).toMatchObject({value: 'GF20', editable: false});
});

it('shows a code as applied only once it has been priced, whatever is typed meanwhile', async () => {
  const {apply, cart, field, pressWhenReady, screen, seeText, type} = await openCheckout();
  await apply('PIZZA10');
  await seeText('¡Cupón válido!');

  await control().force({path: PRICES, delay_ms: 1500, times: 2});
  await pressWhenReady('Borrar');
  await type(FIELD, 'GF20');
  await until(() => field().value === 'GF20');
  field().onSubmitEditing();
  await until(() => cart().coupon === 'GF20');
  await type(FIELD, 'GF2');
  await until(() => field().value !== 'GF20');
  expect([field().value, screen.queryByText('¡Cupón válido!')]).toEqual(['GF2', null]);

  await seeText('Saldo disponible: $20.000');
  expect(field()).toMatchObject({value: 'GF20', editable: false});
});

it('applies a scanned code, and sends no scanned text that is not one', async () => {
  const {cart, field, findNative, pressWhenReady, seeText} = await openCheckout();
  const scan = async (data: string) => {
    await pressWhenReady('Escanea QR');
    (await findNative('ExpoCamera')).props.onBarcodeScanned({nativeEvent: {type: 'qr', data}});
  };

  await scan('https://example.test/menu');
  await seeText(/^Código no válido/);
  expect([field().value, cart().coupon]).toEqual(['https://example.test/menu', 'https://example.test/menu']);

  await scan('PIZZA10');
  await seeText('¡Cupón válido!');
  expect(JSON.stringify(await control().received({path: PRICES}))).not.toContain('example.test');
});

it('sells sauces beyond the free ones, and keeps them when the free ones are declined', async () => {
  const {apply, cart, press, pressWhenReady, see, seeText, store} = await openCheckout();
  const settings = (require('@/store/settings/actions') as typeof import('@/store/settings/actions')).default;
  const untilUnits = (units: number) => until(() => cart().prices.quantity === units && !cart().pricesLoading);
  store.dispatch(settings.setRemoteConfigValues({show_checkout_sauces: 'true', show_guest_coupon: 'true'}));
  // The stored cart has no free sauces until it is priced.
  await apply('PIZZA10');
  await seeText('1 salsas de ajo gratuitas.');

  for (const [step, units] of [
    ['Sumar', 3],
    ['Sumar', 4],
    ['Quitar', 3],
  ] as const) {
    await pressWhenReady(`${step} una unidad`);
    await untilUnits(units);
  }
  await press('¡Las quiero!', 'checkbox');
  await pressWhenReady(/Tus productos/);

  await see('button', 'Agregar más productos');
  expect(cart().prices.items).toHaveLength(3);
  expect(cart().prices.items[2]).toMatchObject({name: expect.stringMatching(/ajo/i), quantity: 1});
});
