import type {Page} from 'playwright-core';

import {PASSWORD} from '../sandbox/seed/accounts';

import {button, field} from './elements';

/** Signs one of the sandbox's members in, from the home screen. */
export const signIn = async (page: Page, name: string) => {
  await page.getByRole('tab', {name: 'Ingresar'}).click();
  await field(page, 'Email').fill(`${name}@sandbox.test`);
  await field(page, 'Contraseña').fill(PASSWORD);
  await button(page, 'Ingresar').click();
};
