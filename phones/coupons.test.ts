import {API_ERROR_CODES, COUPON_ERRORS} from '@/utils/errors/codes';

import {control, device} from '../test/phone/app';
import {openReviewWithWater} from '../test/phone/shop';
import {PRICES} from '../test/priceRequests';
import {until} from '../test/until';

const TITLE = '¿Tienes un código promocional?';
const FIELD = 'Ingresa tu código';
const ADDED = '¡Cupón añadido correctamente!';
const USE_CARD = 'Utilizar Gift Card en esta compra';

const openCodeEntry = async () => {
  const app = await openReviewWithWater();
  const {pressWhenReady, screen, store} = app;
  const cart = () => store.getState().cart;
  const untilPriced = () => until(() => !cart().pricesLoading);

  await pressWhenReady(TITLE);

  return {
    ...app,
    cart,
    untilPriced,
    cards: () =>
      store
        .getState()
        .nav.routes.map(({name}) => name)
        .slice(1),
    /** The error that a screen reader says with the field. */
    fieldError: (field = FIELD) => screen.queryByLabelText(field)?.props.accessibilityHint as string | undefined,
    apply: async (code: string, field = FIELD) => {
      await app.type(field, code);
      await pressWhenReady('Aplicar');
      await untilPriced();
    },
    scan: async (...codes: string[]) => {
      const {onBarcodeScanned} = (await app.findNative('ExpoCamera')).props;
      for (const data of codes) onBarcodeScanned({nativeEvent: {type: 'qr', data}});
    },
  };
};

const openCheckout = async ({seeText, store}: Awaited<ReturnType<typeof openCodeEntry>>) => {
  const nav = (require('@/store/nav/actions') as typeof import('@/store/nav/actions')).default;
  store.dispatch(nav.navigate('Cart'));
  await seeText('Resumen');
};

it.each([
  ['code entry', FIELD, async () => {}],
  ['the checkout', 'Ingresa aquí tu código', openCheckout],
])('says beside the field of %s why each code is refused, and never calls it added', async (_place, field, open) => {
  const app = await openCodeEntry();
  await control().options({latency_ms: 0});
  await open(app);
  const {apply, cart, fieldError, screen, store} = app;
  const {strings} = require('@/config/texts/home') as typeof import('@/config/texts/home');
  const refusals = Object.entries(API_ERROR_CODES).filter(([, name]) => COUPON_ERRORS.includes(String(name)));
  expect(refusals).toHaveLength(COUPON_ERRORS.length);

  for (const code of [...refusals.map(([key]) => key.toUpperCase()), 'GF0', 'DOS PALABRAS', 'Ñ', 'X'.repeat(51)]) {
    await apply(code, field);
    // The field hides its message until it has rendered the end of the price request.
    await until(() => fieldError(field) && screen.queryAllByText(fieldError(field)!).length);
    const message = fieldError(field)!;
    expect({
      code,
      isExplained: message !== strings.E9999() && !/\{\{|undefined|missing/.test(message),
      isShown: screen.queryAllByText(message).length > 0,
      isAdded: Boolean(screen.queryByText(/^¡Cupón (añadido|válido)/) ?? cart().coupon),
      dialogs: store.getState().dialog.dialogs,
    }).toEqual({code, isExplained: true, isShown: true, isAdded: false, dialogs: []});
  }
});

it('blames no code for the late refusal of the one before', async () => {
  const {cart, fieldError, press, pressWhenReady, seeText, type, untilPriced} = await openCodeEntry();
  await control().force({path: PRICES, delay_ms: 500});
  await type(FIELD, 'VENCIDO');
  await press('Aplicar');
  await until(() => cart().pricesLoading);
  await type(FIELD, 'PIZZA10');
  await until(() => cart().couponError);
  await untilPriced();

  expect(fieldError()).toBeUndefined();
  await pressWhenReady('Aplicar');
  await seeText(ADDED);
});

it('applies a coupon past a failing price, and keeps it when its removal fails', async () => {
  const {apply, findNative, press, pressWhenReady, screen, seeText} = await openCodeEntry();
  const closeFailure = async () => {
    await findNative('Modal');
    await pressWhenReady('Volver');
  };
  await control().force({path: PRICES, status: 500});
  await apply('pizza10 ');
  expect(screen.queryByText(ADDED)).toBeNull();
  await closeFailure();

  await press('Aplicar');
  await seeText(ADDED);
  expect(screen.getByLabelText(FIELD).props).toMatchObject({value: 'PIZZA10', editable: false});

  await control().forgetReceived();
  await control().force({path: PRICES, status: 500});
  await pressWhenReady('Borrar');
  await closeFailure();
  await seeText(ADDED);
  expect(await control().received({path: PRICES})).toHaveLength(1);

  await pressWhenReady('Borrar');
  await apply('450995');
  await seeText('¡Cupón válido! (aplican condiciones de campaña)');
});

it("shows a gift card's balance ticked and unticked, and says so when it has been spent meanwhile", async () => {
  const {apply, cart, fieldError, press, screen, seeText} = await openCodeEntry();
  await apply(' GF20 ');
  await seeText('Tu próximo saldo será de: $18.000');

  await press(USE_CARD, 'checkbox');
  await until(() => !cart().prices.giftCard);
  await seeText('Saldo disponible: $20.000');
  expect(screen.queryByText(/próximo saldo/)).toBeNull();
  expect(screen.getByLabelText(FIELD).props.value).toBe('GF20');

  await press(USE_CARD, 'checkbox');
  await until(() => cart().prices.giftCard);
  await press(USE_CARD, 'checkbox');
  await until(() => !cart().prices.giftCard);

  await control().change('gift_cards', 'GF20', {balance: 0});
  await press(USE_CARD, 'checkbox');
  await until(() => fieldError() && !cart().pricesLoading);
  expect([screen.queryByText(ADDED), screen.queryByText(/Saldo disponible/)]).toEqual([null, null]);
});

it('removes a gift card that has been unticked', async () => {
  const {apply, cart, press, pressWhenReady, screen, see} = await openCodeEntry();
  await apply('GF20');
  await press(USE_CARD, 'checkbox');
  await until(() => !cart().prices.giftCard);

  await pressWhenReady('Borrar');
  await see('button', 'Aplicar');
  expect([screen.queryByText(ADDED), screen.queryByText(/Saldo disponible/)]).toEqual([null, null]);
  expect(screen.getByLabelText(FIELD).props.value).toBe('');
});

it('applies the first code scanned, and sends none that is not a code', async () => {
  const {cards, cart, fieldError, press, pressWhenReady, scan, screen, seeText} = await openCodeEntry();
  await press('Escanea QR');
  await scan('https://example.test/menu');
  await until(() => cards().length === 2 && fieldError());
  expect(screen.queryByText(ADDED)).toBeNull();

  await pressWhenReady('Borrar');
  await press('Escanea QR');
  await scan('PIZZA10\n', 'GF20');
  await seeText(ADDED);

  expect(cards()).toEqual(['CheckOrder', 'PromoCouponEntry']);
  expect(cart()).toMatchObject({coupon: 'PIZZA10', prices: {discount: 200}});
  expect(JSON.stringify(await control().received({path: PRICES}))).not.toContain('example.test');
});

it('releases the camera while the app is in the background', async () => {
  const {findNative, press, scan, screen, seeText} = await openCodeEntry();
  const {AppState} = require('react-native') as typeof import('react-native');
  await press('Escanea QR');
  await findNative('ExpoCamera');
  const moveTo = (state: 'active' | 'background') => {
    AppState.currentState = state;
    jest.mocked(AppState.addEventListener).mock.lastCall![1](state);
  };

  moveTo('background');
  await until(() => !JSON.stringify(screen.toJSON(), ['type', 'children']).includes('ExpoCamera'));
  moveTo('active');
  await scan('PIZZA10');
  await seeText(ADDED);
});

it('stays on the card when the camera is refused, and then offers the settings', async () => {
  device.camera.choice = 'denied';
  const {cards, press, untilPriced} = await openCodeEntry();
  const alert = jest.spyOn((require('react-native') as typeof import('react-native')).Alert, 'alert');

  await press('Escanea QR');
  await until(() => device.camera.permission === 'denied');
  expect(alert).not.toHaveBeenCalled();
  await press('Escanea QR');
  await until(() => alert.mock.lastCall);

  const [title, , buttons] = alert.mock.lastCall!;
  expect([title, buttons?.map(({text}) => text)]).toEqual(['Permisos de cámara', ['No', 'Abrir configuración']]);
  expect(cards()).toEqual(['CheckOrder', 'PromoCouponEntry']);
  // The cart is saved when its price arrives, which must not happen on the next test's phone.
  await untilPriced();
});

it("doesn't open the scanner for a customer who left before allowing the camera", async () => {
  let allow = () => {};
  device.camera.choice = new Promise(resolve => (allow = () => resolve('granted')));
  const {cards, fireEvent, pressWhenReady, see, untilPriced} = await openCodeEntry();

  fireEvent.press(await see('button', 'Escanea QR'));
  await pressWhenReady('Volver');
  allow();
  await until(() => device.camera.permission === 'granted');
  await untilPriced();

  expect(cards()).toEqual(['CheckOrder']);
});
