import {control, openApp} from '../test/phone/app';
import {openSection} from '../test/phone/shop';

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
  const {press, see, pressBack} = await openSection('Promociones');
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
  const {press, pressWhenReady, see, pressBack} = await openSection('Promociones');
  await press(/Combo Duo/);
  await press('Saltar');
  await pressWhenReady(/Siguiente/);
  await see('radio', /Agua/);

  pressBack();
  await see('radio', /Familiar/);

  pressBack();
  await see('tab', 'Promociones');
});

it("doesn't skip the form for an incomplete profile", async () => {
  const {press, see, pressBack, store} = await openApp();
  await see('tab', 'Ingresar');
  const nav = (require('@/store/nav/actions') as typeof import('@/store/nav/actions')).default;
  store.dispatch(nav.navigate('GuestInformation', {isCompleteUserInfo: true}));
  await see('button', 'Continuar como invitado');
  const before = store.getState().nav.routes;

  pressBack();
  expect(store.getState().nav.routes).toBe(before);

  await press('Continuar como invitado');
  await see('tab', 'Ingresar');
});
