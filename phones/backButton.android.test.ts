import {openApp} from '../test/phone/app';

it('closes a screen with the back button, through the store and not the navigation library', async () => {
  const {press, see, pressBack} = await openApp();
  await press('Ingresar', 'tab');
  await see('button', 'Regístrate');
  const logEvent = jest.spyOn(require('@/platform/analytics'), 'logEvent');

  pressBack();

  await see('button', 'Comenzar pedido');
  expect(logEvent).toHaveBeenCalledWith('screen_view', expect.anything());
});
