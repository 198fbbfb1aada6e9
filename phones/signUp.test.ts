import {Platform} from 'react-native';

import {PASSWORD} from '../sandbox/seed/accounts';
import {control, device, openApp} from '../test/phone/app';

it("signs up with a birth date from the system's own picker", async () => {
  const {press, type, see, seeText, findNative, fireEvent} = await openApp();
  const timestamp = new Date(1987, 10, 5).getTime();
  device.openDateDialog.mockResolvedValueOnce({action: 'dateSetAction', timestamp});
  await press('Ingresar', 'tab');
  await press('Regístrate');

  await press(/^Fecha de nacimiento/);
  if (Platform.OS === 'ios') {
    fireEvent(await findNative('RNDateTimePicker'), 'change', {nativeEvent: {timestamp}});
    await press('Guardar');
  }
  await see('button', /05\/11\/1987$/);
  await type('Nombre', 'Carla Soto');
  await type('Email', 'carla@example.com');
  await type('Teléfono', '+56987654321');
  await type('Contraseña', PASSWORD);
  await press('Crear Cuenta');
  await seeText('Validación');
  await type(/^Código/, await control().readCode('carla@example.com'));

  await see('tab', 'Perfil');
});

it('sends a new code in place of an expired one, as often as needed', async () => {
  const email = 'carla@example.com';
  const {press, pressWhenReady, type, see, seeText, screen} = await openApp();
  const refuseAsExpired = () =>
    control().force({service: 'identity', method: 'POST', status: 400, body: {__type: 'ExpiredCodeException'}});
  await press('Ingresar', 'tab');
  await press('Regístrate');
  await type('Nombre', 'Carla Soto');
  await type('Email', email);
  await type('Teléfono', '+56987654321');
  await type('Contraseña', PASSWORD);
  await press('Crear Cuenta');
  await seeText('Validación');

  for (const code of ['111111', '222222']) {
    await refuseAsExpired();
    await type(/^Código/, code);
    await seeText(/^Hubo un error en la verificación/);
    await pressWhenReady('No me llegó');
    await seeText(/^Código enviado/);
    expect(screen.queryByText(/^Hubo un error/)).toBeNull();
  }
  await type(/^Código/, await control().readCode(email));

  await see('tab', 'Perfil');
});
