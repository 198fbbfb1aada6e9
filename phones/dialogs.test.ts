import {Platform} from 'react-native';

import {device, openApp} from '../test/phone/app';
import {until} from '../test/until';

const openWithDialogs = async () => {
  const app = await openApp();
  const {default: dialog} = require('@/store/dialog/actions') as typeof import('@/store/dialog/actions');
  const {simple} = require('@/store/dialog/simple') as typeof import('@/store/dialog/simple');
  const {dialogTypes} = require('@/store/dialog/types') as typeof import('@/store/dialog/types');
  return {
    ...app,
    showLoading: (message: string) =>
      app.store.dispatch(dialog.showDialog({dialogType: dialogTypes.LOADING, dialogContent: {message}})),
    showMessage: (title: string) => app.store.dispatch(dialog.showDialog(simple({title, acceptText: 'Aceptar'}))),
  };
};

it('shows a failure that replaces the loading dialog, and no presentation is dropped', async () => {
  const {showLoading, showMessage, see, seeText} = await openWithDialogs();
  showLoading('Enviando');
  await see('progressbar', 'Enviando');

  showMessage('No se pudo enviar');

  await seeText('No se pudo enviar');
  expect(device.droppedModals).toBe(0);
});

if (Platform.OS === 'ios') {
  it("closes a list of options on VoiceOver's gesture for going back", async () => {
    const {press, screen, see, store} = await openWithDialogs();
    store.dispatch((dispatch, _getState, {nav}) => dispatch(nav.navigate('ContactForm')));
    await press(/^Motivo de contacto/);
    await see('button', 'Quiero eliminar mi cuenta');

    screen.UNSAFE_root.findAll(({props}) => props.onAccessibilityEscape)[0]!.props.onAccessibilityEscape();

    await until(() => !screen.queryByRole('button', {name: 'Quiero eliminar mi cuenta'}));
  });

  it('shows a dialog that a system sheet was in the way of, once the sheet has gone', async () => {
    const {showMessage, seeText} = await openWithDialogs();
    device.isSystemSheetOpen = true;
    showMessage('No se pudo ingresar');
    await until(() => device.droppedModals);

    device.isSystemSheetOpen = false;

    await seeText('No se pudo ingresar');
  });
}
