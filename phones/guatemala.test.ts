import {Platform} from 'react-native';

import {lastVisit} from '../test/lastVisit';
import {control, openApp, setCountry} from '../test/phone/app';

setCountry('gt');

const POINTS = /puntos/i;

it('promises no points where there is no programme: signing in, paying, inviting a friend, deleting the account', async () => {
  await control().remote({show_passwordless: true});
  const visitor = await openApp({stored: {...lastVisit('gt'), '@Share:shareWithFriends': JSON.stringify({2: 3})}});
  await visitor.press('Ingresar', 'tab');
  await visitor.see('button', 'Continuar con email');
  expect(visitor.screen.queryAllByText(POINTS)).toEqual([]);

  await control().remote({show_passwordless: false, show_member_get_member: true, show_loyalty: true});
  const {press, pressWhenReady, seeText, signIn, screen} = await openApp();
  const seeNoPoints = () => {
    expect(screen.queryAllByText(POINTS)).toEqual([]);
    expect(screen.queryAllByLabelText(POINTS)).toEqual([]);
  };
  await signIn();
  await press('Pizzas', 'tab');
  await pressWhenReady(/^Pepperoni, /);
  await pressWhenReady(/^Agregar/);
  await pressWhenReady('Carrito: 1');
  await pressWhenReady(/Continuar al pago/);
  await seeText('Resumen');
  seeNoPoints();

  await press('Volver');
  await press('Perfil', 'tab');
  await seeText(/descuento en su primera compra/);
  seeNoPoints();

  // Android has no button for it.
  if (Platform.OS !== 'ios') return;
  await press('Configurar cuenta');
  await pressWhenReady('Eliminar cuenta');
  await seeText(/historial de compras/);
  seeNoPoints();
});
