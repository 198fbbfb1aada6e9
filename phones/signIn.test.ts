import {Platform} from 'react-native';

import {control, device, openApp, send, storage} from '../test/phone/app';
import {until} from '../test/until';

it('signs a member in, keeps the tokens only in the keychain, and remembers them at the next start', async () => {
  await (await openApp()).signIn();

  const token = device.keychain.get('Auth.token.id');
  const [call] = await control().received({path: '/users/me'});
  expect(call!.headers).toMatchObject({authorization: `Bearer ${token}`, 'app-os': Platform.OS});
  expect(JSON.stringify(await storage.multiGet(await storage.getAllKeys()))).not.toContain(token);

  await (await openApp()).see('tab', 'Perfil');
});

it("signs in through a provider, whose page redirects to the app's own scheme, and then needs no password", async () => {
  const {press, see, seeText, emit, screen} = await openApp();
  device.openAuthSession.mockImplementationOnce(async providerUrl => {
    const url = (await send(`${providerUrl}&choice=new`)).headers.location;
    // Android also delivers the redirect as a link.
    if (Platform.OS === 'android') emit('url', {url});
    return {type: 'success', url};
  });
  await press('Ingresar', 'tab');

  await press('Continuar con Google');

  await see('tab', 'Perfil');
  await press('Perfil', 'tab');
  await press('Configurar cuenta');
  await seeText('enviar una solicitud aquí.');
  expect(screen.queryByText(/^Cambiar (Teléfono|Contraseña)$/)).toBeNull();
});

it.each(['starts the app', 'comes later'])(
  'signs in through a provider although the system has ended the app behind the page: the redirect %s',
  async redirect => {
    const {press} = await openApp();
    let url = '';
    device.openAuthSession.mockImplementationOnce(async providerUrl => {
      url = (await send(`${providerUrl}&choice=new`)).headers.location!;
      return new Promise(() => {});
    });
    await press('Ingresar', 'tab');
    await press('Continuar con Google');
    await until(() => url);

    const startsApp = redirect === 'starts the app';
    const {emit, see} = await openApp({link: startsApp ? url : null});
    if (!startsApp) emit('url', {url});

    await see('tab', 'Perfil');
    expect([...device.keychain.keys()].join()).not.toContain('hostedSignIn');
  },
);
