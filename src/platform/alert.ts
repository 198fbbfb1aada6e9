import {strings} from '@/config/texts/app';

import type {AlertButton, SystemAlert} from './alert.types';
import {dialogStyles} from './dialogStyles';

const styles = {
  ...dialogStyles,
  dialog: {...dialogStyles.dialog, width: '320px', maxWidth: 'calc(100vw - 32px)', padding: '24px 16px 16px'},
  title: {
    margin: '0 8px',
    font: '700 18px/1.5 FornoSans-Bold, system-ui, sans-serif',
    overflowWrap: 'anywhere',
  },
  message: {margin: '8px 8px 0', whiteSpace: 'pre-line', overflowWrap: 'anywhere'},
};

let shown = 0;

const add = (parent: HTMLElement, tag: 'h2' | 'p' | 'div' | 'button', style: object, text?: string) => {
  const element = document.createElement(tag);
  Object.assign(element.style, style);
  if (text !== undefined) element.textContent = text;
  parent.append(element);
  return element;
};

/** An in-page dialog: `window.alert` would block the whole app and can't show custom buttons. */
export const showSystemAlert = ({title, message, buttons = [{text: 'OK', isCancel: true}]}: SystemAlert) => {
  const dialog = document.createElement('dialog');
  const id = `alert-${++shown}`;
  Object.assign(dialog.style, styles.dialog);
  dialog.setAttribute('role', 'alertdialog');
  dialog.setAttribute('aria-labelledby', `${id}-title`);
  add(dialog, 'h2', styles.title, title).id = `${id}-title`;
  if (message) {
    add(dialog, 'p', styles.message, message).id = `${id}-message`;
    dialog.setAttribute('aria-describedby', `${id}-message`);
  }

  const press = ({onPress}: AlertButton) => {
    // Closing restores the previous focus.
    dialog.close();
    dialog.remove();
    onPress?.();
  };
  const row = add(dialog, 'div', styles.buttons);
  const confirming = buttons.find(({onPress}) => onPress) ?? buttons.at(-1);
  for (const button of buttons) {
    const style = button === confirming ? {...styles.button, ...styles.confirm} : styles.button;
    add(row, 'button', style, button.text).onclick = () => press(button);
  }

  // The browser closes a dialog on a second Escape, even one that requires a choice.
  dialog.onkeydown = event => {
    if (event.key !== 'Escape') return;
    event.preventDefault();
    const cancel = buttons.find(({isCancel}) => isCancel);
    if (cancel) press(cancel);
  };
  dialog.oncancel = event => event.preventDefault();

  document.body.append(dialog);
  dialog.showModal();
};

/** An error alert that only needs dismissing. */
export const showAlert = (message: string, title = strings.ERROR()) => showSystemAlert({title, message});
