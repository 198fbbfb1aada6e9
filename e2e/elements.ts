import type {Locator, Page} from 'playwright-core';

export const button = (page: Page, name: string | RegExp) => page.getByRole('button', {name, exact: true});

export const field = (page: Page, name: string | RegExp) => page.getByRole('textbox', {name, exact: true});

export const radio = (page: Page, name: string | RegExp, checked?: boolean) => page.getByRole('radio', {name, checked});

/** A card or a dialog, by its title. */
export const card = (page: Page, name: string) => page.getByRole('dialog', {name, exact: true});

export const cartReview = (page: Page) => card(page, 'Tu pedido');

/** An ingredient's row in a pizza builder. */
export const ingredient = (page: Page, name: string) => page.getByRole('checkbox', {name: new RegExp(`^${name}`)});

export const codeField = (page: Page) => field(page, 'Código de verificación');

// The menu's sections are tabs too, and both rows have one called "Inicio".
const tabIn = (row: Locator, name: string | RegExp, selected?: true) =>
  row.getByRole('tab', {name, exact: true, selected});

/** A tab of the bar at the bottom. A plain name finds it with or without its badge; "Pedidos, 2" waits for that count. */
export const tab = (page: Page, name: string, selected?: true) =>
  tabIn(page.getByRole('tablist').last(), new RegExp(`^${name}(, \\d+)?$`), selected);

/** A tab of the menu's sections. */
export const section = (page: Page, name: string, selected?: true) =>
  tabIn(page.getByRole('tablist', {name: /^Sec[cç]/}), name, selected);
