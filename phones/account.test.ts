import {Platform} from 'react-native';

import {control, device, openApp} from '../test/phone/app';
import {getOpenScreens} from '../test/session';
import {until} from '../test/until';

const isIos = Platform.OS === 'ios';

it("adds the birth date from the system's own picker", async () => {
  await control().change('users', 2, {birthdate: null});
  const {store, screen, signIn, press, pressWhenReady, see, findNative, fireEvent} = await openApp();
  await signIn();
  await press('Perfil', 'tab');
  await press('Configurar cuenta');
  await see('button', 'Cambiar Teléfono');
  expect(Boolean(screen.queryByText('Eliminar cuenta'))).toBe(isIos);

  const timestamp = new Date(1987, 10, 5).getTime();
  device.openDateDialog.mockResolvedValueOnce({action: 'dateSetAction', timestamp});

  await pressWhenReady(/^Fecha de nacimiento/);
  if (isIos) {
    fireEvent(await findNative('RNDateTimePicker'), 'change', {nativeEvent: {timestamp}});
    await press('Guardar');
  }
  await see('button', /05\/11\/1987$/);
  await pressWhenReady('Guardar');

  await until(() => getOpenScreens(store.getState().nav).at(-1) === 'Home > Profile');
  expect(store.getState().auth.currentUser?.birthdate).toBe('1987-11-05');
});
