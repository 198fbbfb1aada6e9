import type {ImagePickerAsset} from 'expo-image-picker';

import {PASSWORD} from '../sandbox/seed/accounts';
import {lastVisit} from '../test/lastVisit';
import {control, device, openApp} from '../test/phone/app';
import {getOpenScreens} from '../test/session';
import {until} from '../test/until';

const pick = (photo: Partial<ImagePickerAsset>) =>
  device.pickImages.mockResolvedValueOnce({
    canceled: false,
    assets: [{uri: 'file:///photo', width: 1, height: 1, base64: btoa('photo'), ...photo}],
  });

it('sends a complaint about a store with its photos, and keeps everything when that fails', async () => {
  const {signIn, press, pressWhenReady, type, seeText, store, screen} = await openApp({stored: lastVisit()});
  const closeFailure = async () => {
    await seeText('Lo sentimos, ocurrió un error');
    await pressWhenReady('Volver');
  };
  await signIn();
  await press('Perfil', 'tab');
  await press('Contacto');
  await type('Email', 'bea@sandbox.test');
  await type('Teléfono', '911112222');
  await type('Descripción', 'La pizza llegó fría y sin queso.');

  await press('Motivo de contacto (CF)');
  await press('Tengo un reclamo');
  await press('Seleccione una tienda');
  await press(/Norte/, 'radio');
  await press('Confirmar');
  await seeText('Norte');

  await pressWhenReady('Agregar imagen');
  pick({fileName: 'IMG_1.HEIC'});
  await pressWhenReady('Agregar imagen');
  await seeText('IMG_1.jpg');
  pick({fileName: null});
  await pressWhenReady('Agregar imagen');
  await seeText('imagen.jpg');
  pick({base64: null});
  await pressWhenReady('Agregar imagen');
  await closeFailure();

  await control().force({service: 'desk', status: 503});
  await pressWhenReady('Enviar');
  await closeFailure();
  await seeText('imagen.jpg');
  expect(screen.getByLabelText('Descripción').props.value).toBe('La pizza llegó fría y sin queso.');
  await pressWhenReady('Enviar');
  await until(() => !getOpenScreens(store.getState().nav).includes('ContactForm'));

  const uploads = await control().received({path: '/uploads.json'});
  expect(uploads.map(({body}) => body)).toEqual([{bytes: 5}, {bytes: 5}]);
  const ticket = {request: {comment: {uploads: [expect.any(String), expect.any(String)]}}};
  const tickets = await control().received({path: '/requests.json'});
  expect(tickets.map(({body}) => body)).toMatchObject([ticket, ticket]);
});

it.each([
  ['tells a member who has left the form which photo is missing', false],
  ["shows nothing about a member's message to whoever has signed in since", true],
])('%s', async (_case, isHandedOver) => {
  const {signIn, press, pressWhenReady, type, seeText, store} = await openApp({stored: lastVisit()});
  await signIn();
  await press('Perfil', 'tab');
  await press('Contacto');
  await type('Email', 'bea@sandbox.test');
  await type('Teléfono', '911112222');
  await type('Descripción', 'La pizza llegó fría y sin queso.');
  await control().force({service: 'help', path: '/uploads.json', delay_ms: 60_000, status: 500});
  pick({fileName: 'boleta.jpg'});
  await pressWhenReady('Agregar imagen');
  await pressWhenReady('Enviar');
  await press('Volver');
  if (isHandedOver) {
    await pressWhenReady('Salir de la cuenta');
    await type('Email', 'ana@sandbox.test');
    await type('Contraseña', PASSWORD);
    await pressWhenReady('Ingresar');
    await until(() => store.getState().auth.currentUser?.email === 'ana@sandbox.test');
  }

  await until(async () => (await control().received({path: '/uploads.json'})).length);
  await control().release();
  await until(async () => (await control().received({path: '/requests.json'})).length);
  await until(() => !store.getState().help.contactFormLoading);
  if (isHandedOver) expect(store.getState().dialog.dialogs).toEqual([]);
  else await seeText(/no pudimos adjuntar todo\. Falta: boleta\.jpg/);
});
