import type {Locator, Page} from 'playwright-core';

export const button = (page: Page, name: string | RegExp) => page.getByRole('button', {name, exact: true});

export const field = (page: Page, name: string) => page.getByRole('textbox', {name, exact: true});

export const codeField = (page: Page) => field(page, 'Código de verificación');

// The menu's sections are tabs too, and both rows have one called "Inicio".
const tabIn = (row: Locator, name: string, selected?: true) => row.getByRole('tab', {name, exact: true, selected});

/** A tab of the bar at the bottom. */
export const tab = (page: Page, name: string, selected?: true) =>
  tabIn(page.getByRole('tablist').last(), name, selected);

/** A tab of the menu's sections. */
export const section = (page: Page, name: string, selected?: true) =>
  tabIn(page.getByRole('tablist', {name: /^Sec[cç]/}), name, selected);
