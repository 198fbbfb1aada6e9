import {Platform} from 'react-native';

import {lastVisit} from '../test/lastVisit';
import {control, device, openApp, storage} from '../test/phone/app';
import {getOpenScreens} from '../test/session';
import {until} from '../test/until';

const getLinking = () => jest.mocked((require('react-native') as typeof import('react-native')).Linking);

const openProfile = async () => {
  await control().remote({show_member_get_member: true});
  // Bea has seen the invitation at start-up often enough.
  await storage.setItem('@Share:shareWithFriends', JSON.stringify({2: 3}));
  const app = await openApp();
  await app.signIn();
  await app.press('Perfil', 'tab');
  return app;
};

it('copies and shares the invitation, and logs out', async () => {
  const {press, see, seeText, fireEvent} = await openProfile();
  await see('button', 'Tienes ★ 900 Forno Puntos');

  await press('Copiar');
  await seeText('Código copiado');
  expect(device.clipboard).toMatch(/10% de descuento.*\n\nBEA77\n\n/s);

  const {canOpenURL, openURL} = getLinking();
  canOpenURL.mockResolvedValue(true);
  const whatsapp = await see('button', 'WhatsApp');
  await Promise.all([fireEvent.press(whatsapp), fireEvent.press(whatsapp)]);
  await press('Facebook');
  await press('Email');
  await until(() => openURL.mock.lastCall);
  expect(openURL).toHaveBeenCalledWith(
    `mailto:?subject=${encodeURIComponent('¡Descuento en tu primer compra!')}&body=${encodeURIComponent(device.clipboard)}`,
  );
  await until(() => device.shared.length === 2);
  expect(device.shared).toEqual(
    expect.arrayContaining([
      expect.objectContaining({message: expect.stringContaining('*BEA77*'), url: '\nhttps://cl.crustline.example/app'}),
      expect.objectContaining({message: device.clipboard, social: 'facebook'}),
    ]),
  );

  await press('Salir de la cuenta');
  await see('button', 'Continuar con Google');
  expect(device.keychain.has('Auth.token.id')).toBe(false);
});

it('offers a missing app in the store, and says when sharing fails', async () => {
  const {press, seeText} = await openProfile();
  const {canOpenURL, openURL} = getLinking();
  device.missingApps = ['facebook'];
  canOpenURL.mockResolvedValue(false);

  await press('Facebook');
  await until(() => openURL.mock.calls.length);
  expect(openURL).toHaveBeenCalledWith(
    expect.stringContaining(Platform.OS === 'ios' ? 'id284882215' : 'id=com.facebook.katana'),
  );

  openURL.mockRejectedValueOnce(new Error('No mail app'));
  await press('Email');
  await seeText('Hubo un problema al compartir tu código, intenta de nuevo.');
});

it('greets a returning member with the invitation and then the loyalty announcement', async () => {
  await (await openApp()).signIn();
  await control().remote({show_member_get_member: true, show_loyalty: true});
  const {store, press, seeText} = await openApp();

  getLinking().openURL.mockRejectedValueOnce(new Error('No mail app'));
  await press('Email');
  await seeText('Hubo un problema al compartir tu código, intenta de nuevo.');
  await press('Volver');
  await press('Copiar BEA77');
  await press('Cerrar');
  await press('Ir a comprar');

  expect(store.getState().dialog.dialogs).toEqual([]);
  expect(getOpenScreens(store.getState().nav)).toEqual(['Home > Menu']);
});

it('opens the loyalty programme from its announcement, and shares the code from there', async () => {
  await (await openApp()).signIn();
  await control().remote({show_member_get_member: true, show_loyalty: true});
  const {press, seeText} = await openApp({stored: {'@Share:shareWithFriends': JSON.stringify({2: 3})}});

  await press('Quiero saber más');
  await press('Cópialo');
  await seeText('Código copiado');
  expect(device.clipboard).toBe('BEA77');

  await press('WhatsApp');
  await until(() => device.shared.length);
  expect(device.shared[0]!.message).toMatch(/^Bea Prueba quiere que conozcas .* 10% de descuento!.*\n\n\*BEA77\*\n\n/s);
});

it('lists the used coupons', async () => {
  const {signIn, press, seeText, fireEvent, screen} = await openApp({stored: lastVisit()});
  await signIn('ana@sandbox.test');
  await press('Perfil', 'tab');
  await press('Mis Cupones');
  await seeText('PIZZA10');
  fireEvent(screen.UNSAFE_getByProps({onEndReachedThreshold: 0.5}), 'endReached');
  await seeText('SOLOFAMILIAR');
});
