import {Platform} from 'react-native';

import {lastVisit} from '../test/lastVisit';
import {control, openApp, setCountry} from '../test/phone/app';

beforeEach(() => setCountry('gt'));

type App = Awaited<ReturnType<typeof openApp>>;

const POINTS = /puntos/i;

const openCheckout = async ({press, pressWhenReady, seeText}: App) => {
  await press('Pizzas', 'tab');
  await pressWhenReady(/^Pepperoni, /);
  await pressWhenReady(/^Agregar/);
  await pressWhenReady('Carrito: 1');
  await pressWhenReady(/Continuar al pago/);
  await seeText('Resumen');
};

it('promises no points in a build without the programme: signing in, paying, deleting the account', async () => {
  process.env.EXPO_PUBLIC_ENABLE_FORNO_POINTS = 'false';
  await control().remote({show_passwordless: true});
  const visitor = await openApp({stored: lastVisit('gt')});
  await visitor.press('Ingresar', 'tab');
  await visitor.see('button', 'Continuar con email');
  expect(visitor.screen.queryAllByText(POINTS)).toEqual([]);

  await control().remote({show_passwordless: false, show_member_get_member: false});
  const app = await openApp();
  const {press, pressWhenReady, see, seeText, signIn, screen} = app;
  const seeNoPoints = () => {
    expect(screen.queryAllByText(POINTS)).toEqual([]);
    expect(screen.queryAllByLabelText(POINTS)).toEqual([]);
  };
  await signIn();
  await openCheckout(app);
  seeNoPoints();

  await press('Volver');
  await press('Perfil', 'tab');
  await see('button', 'Configurar cuenta');
  seeNoPoints();

  // Android has no button for it.
  if (Platform.OS !== 'ios') return;
  await press('Configurar cuenta');
  await pressWhenReady('Eliminar cuenta');
  await seeText(/historial de compras/);
  seeNoPoints();
});

it('tells only members that their saved cards were deleted', async () => {
  const app = await openApp({stored: lastVisit('gt')});
  const {pressWhenReady, see, screen} = app;
  await openCheckout(app);

  await pressWhenReady('Debes seleccionar un método de pago');
  await see('button', 'Pago Online');
  expect(screen.queryByText(/tarjetas inscritas/)).toBeNull();
});
