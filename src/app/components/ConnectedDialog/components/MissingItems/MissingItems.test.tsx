import '@/config/i18n';

import {fireEvent, render, screen} from '@testing-library/react-native';

import type {MissingItemsContent} from '@/store/dialog/catalogue/cart';

import MissingItemsDialog from './MissingItemsDialog';
import NoItemsToAddDialog from './NoItemsToAddDialog';

it.each([
  ['changeDelivery', MissingItemsDialog, {Cancelar: 'deny', 'Confirmar modificación': 'accept close'}],
  ['changeDelivery', NoItemsToAddDialog, {Confirmar: 'accept close', Cancelar: 'deny'}],
  ['repeatOrder', NoItemsToAddDialog, {Entendido: 'accept close'}],
] as const)('has each button do what it says: %s (%#)', async (type, Dialog, buttons) => {
  const calls: string[] = [];
  const content: MissingItemsContent = {
    type,
    missingItems: [{name: 'Brownie'}],
    onAccept: () => calls.push('accept'),
    onDeny: () => calls.push('deny'),
  };
  await render(<Dialog dialogContent={content} onCloseDialog={() => calls.push('close')} visible />);

  const shown = screen.getAllByRole('button');
  expect(shown).toHaveLength(Object.keys(buttons).length);
  for (const [index, [name, effect]] of Object.entries(buttons).entries()) {
    expect(shown[index]).toHaveAccessibleName(name);
    await fireEvent.press(shown[index]!);
    expect(calls.splice(0).join(' ')).toBe(effect);
  }
});
