import {lastVisit} from '../test/lastVisit';
import {control, openApp, storage} from '../test/phone/app';

it('closes a screen with the back button, through the store and not the navigation library', async () => {
  const {press, see, pressBack} = await openApp();
  await press('Ingresar', 'tab');
  await see('button', 'Regístrate');
  const logEvent = jest.spyOn(require('@/platform/analytics'), 'logEvent');

  pressBack();

  await see('button', 'Comenzar pedido');
  expect(logEvent).toHaveBeenCalledWith('screen_view', expect.anything());
});

it("closes a combo's card first, and then the combo", async () => {
  await storage.multiSet(Object.entries(lastVisit()));
  const {press, see, pressBack} = await openApp();
  await press('Promociones', 'tab');
  await press(/Combo Duo/);
  await press(/Pepperoni/, 'radio');
  await see('button', /Siguiente/);

  pressBack();
  await see('heading', 'Elige tu pizza');

  pressBack();
  await see('tab', 'Promociones');
});

it('goes back through the classic steps of a combo one at a time', async () => {
  await control().remote({show_order_builder: false});
  await storage.multiSet(Object.entries(lastVisit()));
  const {press, see, pressBack, screen, fireEvent} = await openApp();
  await press('Promociones', 'tab');
  await press(/Combo Duo/);
  await press('Saltar');
  fireEvent.press(await screen.findByRole('button', {name: /Siguiente/, disabled: false}));
  await see('radio', /Agua/);

  pressBack();
  await see('radio', /Familiar/);

  pressBack();
  await see('tab', 'Promociones');
});
