import type {Page} from 'playwright-core';

import {PASSWORD} from '../sandbox/seed/accounts';

import {button, field} from './elements';

const SIGN_IN = /^(Ingresar|Entrar)$/;

/** Signs one of the sandbox's members in, from the home screen. */
export const signIn = async (page: Page, name: string) => {
  await page.getByRole('tab', {name: SIGN_IN}).click();
  await field(page, 'Email').fill(`${name}@sandbox.test`);
  await field(page, /^(Contraseña|Palavra-chave)$/).fill(PASSWORD);
  await button(page, SIGN_IN).click();
};
