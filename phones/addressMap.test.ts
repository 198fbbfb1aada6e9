import {Platform} from 'react-native';

import {positionAt} from '../sandbox/seed/places';
import {device, openApp} from '../test/phone/app';
import {until} from '../test/until';

const HOME = positionAt('cl', [0.005, 0.003]);

const askForPosition = async () => {
  const app = await openApp();
  const {signIn, press, seeText, screen, fireEvent} = app;
  await signIn();
  await press('Perfil', 'tab');
  await press('Salir de la cuenta');
  await screen.findByLabelText('Email');
  await press('Regístrate');
  await press('Continuar como invitado');
  await seeText('¿Dónde quieres pedir hoy?');
  fireEvent(screen.getByLabelText('Dirección'), 'focus');
  await press('Usar mi ubicación actual');
  return app;
};

it("asks for the permission, shows the phone's position on a map and confirms it", async () => {
  device.location.position = HOME;
  const {press, see, findNative} = await askForPosition();

  // The sandbox's build has no key for Android's own map.
  const pin = await findNative(Platform.OS === 'ios' ? 'Marker' : 'WebMapPage');
  expect(pin.props).toMatchObject({coordinate: HOME, draggable: false});
  await press('Establecer ubicación');

  await see('button', 'Comenzar mi pedido');
});

it("doesn't confirm the address on the map for another that was only typed, and says why", async () => {
  device.location.position = HOME;
  const {type, see, seeText} = await askForPosition();
  await see('button', 'Establecer ubicación');

  await type('Dirección', 'Avenida Central 74');

  expect((await see('button', 'Establecer ubicación')).props.accessibilityState).toMatchObject({disabled: true});
  await seeText('Elige tu dirección en la lista para continuar');
});

if (Platform.OS === 'ios') {
  it('moves the map back when the position is asked for again, although the region is the same', async () => {
    device.location.position = HOME;
    const {press, findNative, screen, fireEvent} = await askForPosition();
    await findNative('Marker');
    expect(device.moveMap).not.toHaveBeenCalled();

    fireEvent(screen.getByLabelText('Dirección'), 'focus');
    await press('Usar mi ubicación actual');

    await until(() => device.moveMap.mock.calls.length);
    expect(device.moveMap).toHaveBeenLastCalledWith('animateToRegion', expect.objectContaining(HOME));
  });
}
