import {control, openApp} from '../test/phone/app';

it('asks the help desk once to delete the account, and signs the member out', async () => {
  const {store, signIn, press, pressWhenReady, see, seeText} = await openApp();
  await signIn();
  await press('Perfil', 'tab');
  await press('Configurar cuenta');
  await pressWhenReady('Eliminar cuenta');
  await pressWhenReady('Lo entiendo, deseo eliminar mi cuenta');
  await seeText('Estás por eliminar tu cuenta...');
  await pressWhenReady('Volver');
  expect(store.getState().auth.currentUser).toBeTruthy();

  await pressWhenReady('Lo entiendo, deseo eliminar mi cuenta');
  await press('Confirmar');

  await see('button', 'Continuar con Google');
  expect(await control().received({path: '/requests.json'})).toHaveLength(1);
});
