import type {Page} from 'playwright-core';

export const button = (page: Page, name: string | RegExp) => page.getByRole('button', {name, exact: true});

export const field = (page: Page, name: string) => page.getByRole('textbox', {name, exact: true});

export const codeField = (page: Page) => field(page, 'Código de verificación');
