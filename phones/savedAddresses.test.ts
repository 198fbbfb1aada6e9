import {openApp} from '../test/phone/app';

it('adds, edits and deletes a saved address', async () => {
  const {signIn, press, pressWhenReady, type, see, seeText, screen, fireEvent} = await openApp();
  await signIn();
  await press('Perfil', 'tab');
  await press('Mis Direcciones');
  await seeText('No tienes direcciones guardadas');

  await press('Agregar nueva dirección');
  await see('button', 'Guardar');
  fireEvent(screen.getByLabelText('Dirección'), 'focus');
  await type('Dirección', 'Avenida Norte 100');
  fireEvent(screen.getByLabelText('Dirección'), 'blur');
  await seeText('Elige tu dirección en la lista para continuar');
  fireEvent(screen.getByLabelText('Dirección'), 'focus');
  await press(/Norte 100/);
  await screen.findByDisplayValue('Avenida Norte 100');
  await press('Mi Casa', 'radio');
  await pressWhenReady('Guardar');

  await press(/^Mi casa/);
  await press('Mi Trabajo', 'radio');
  await press('Guardar');
  await see('button', /^Mi trabajo/);

  // A row has to know its height before it can collapse.
  const row = screen.UNSAFE_root.find(({props}) => props.collapseCallback);
  fireEvent(
    row.find(({props}) => props.onLayout),
    'layout',
    {nativeEvent: {layout: {height: 70}}},
  );
  await press('Borrar');
  await seeText('No tienes direcciones guardadas');
});
