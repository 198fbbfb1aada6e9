import {openApp} from '../test/phone/app';

it('closes a screen with the back button', async () => {
  const {press, see, pressBack} = await openApp();
  await press('Ingresar', 'tab');
  await see('button', 'Regístrate');

  pressBack();

  await see('tab', 'Inicio');
});
