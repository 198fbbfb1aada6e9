import {strings} from '@/config/texts/app';

import type {AlertButton, SystemAlert} from './alert.types';

const FONT = 'font: 16px/1.4 system-ui, sans-serif; color: #333';
const STYLES = {
  dialog: `${FONT}; box-sizing: border-box; width: 320px; max-width: calc(100vw - 32px); padding: 24px 16px 8px; border: 0; border-radius: 12px; box-shadow: 0 8px 32px #0005`,
  title: 'margin: 0 8px; font-size: 18px; font-weight: bold; overflow-wrap: anywhere',
  message: 'margin: 8px 8px 0; white-space: pre-line; overflow-wrap: anywhere',
  buttons: 'display: flex; flex-wrap: wrap; justify-content: flex-end; gap: 4px; margin-top: 16px',
  button: `${FONT}; min-height: 44px; padding: 8px; border: 0; background: none; color: #2d5d2a; font-weight: bold; cursor: pointer`,
};

let shown = 0;

const add = (parent: HTMLElement, tag: 'h2' | 'p' | 'div' | 'button', style: string, text?: string) => {
  const element = document.createElement(tag);
  element.style.cssText = style;
  if (text !== undefined) element.textContent = text;
  parent.append(element);
  return element;
};

/** A dialog of the page: the browser's own would stop the whole app, and knows no buttons of ours. */
export const showSystemAlert = ({title, message, buttons = [{text: 'OK', isCancel: true}]}: SystemAlert) => {
  const dialog = document.createElement('dialog');
  const id = `alert-${++shown}`;
  dialog.style.cssText = STYLES.dialog;
  dialog.setAttribute('role', 'alertdialog');
  dialog.setAttribute('aria-labelledby', `${id}-title`);
  add(dialog, 'h2', STYLES.title, title).id = `${id}-title`;
  if (message) {
    add(dialog, 'p', STYLES.message, message).id = `${id}-message`;
    dialog.setAttribute('aria-describedby', `${id}-message`);
  }

  const press = ({onPress}: AlertButton) => {
    // Closing gives the focus back to where it was.
    dialog.close();
    dialog.remove();
    onPress?.();
  };
  const row = add(dialog, 'div', STYLES.buttons);
  for (const button of buttons) add(row, 'button', STYLES.button, button.text).onclick = () => press(button);

  // The browser closes a dialog by itself at a second Escape, even one that needs an answer.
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

/** An error that the customer only has to read. */
export const showAlert = (message: string, title = strings.ERROR()) => showSystemAlert({title, message});
