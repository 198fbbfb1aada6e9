import type {Page} from 'playwright-core';

import {button, field} from './elements';

// The steps from the cart to a placed order. Their names match in Spanish and in Portuguese.

export const confirmButton = (page: Page) => button(page, /Confirmar Pedido/);

/** The dialog that confirms an order. */
export const orderPlaced = (page: Page) => page.getByRole('dialog', {name: /se ha realizado con éxito|realizou-se/});

/** The frame with the gateway's page. */
export const gatewayFrame = (page: Page) => page.locator('iframe');

/** A link or field of the gateway's page, by its ID in the sandbox. */
export const onGateway = (page: Page, id: 'pay' | 'refuse' | 'cancel' | 'insufficient' | 'number') =>
  gatewayFrame(page).contentFrame().locator(`#${id}`);

/** Goes from the menu through the cart review to the checkout. */
export const openCheckout = async (page: Page) => {
  await button(page, /^Carr(ito|inho): [1-9]/).click();
  await button(page, /Continuar al pago|Continue com o pagamento/).click();
  await confirmButton(page).waitFor();
};

export const choosePaymentMethod = async (page: Page, name: string | RegExp) => {
  await page
    .getByRole('region', {name: /Método de pago|Meio de pagamento/})
    .getByRole('button')
    .click();
  const chooser = page.getByRole('dialog', {name: /Métodos de Pago|Meios de Pagamento/});
  await chooser.getByRole('button', {name, exact: true}).click();
  await chooser.waitFor({state: 'detached'});
};

/** Fills in and sends the form that a guest gets with their first order. */
export const giveContactDetails = async (page: Page, {email, phone}: {email: string; phone: string}) => {
  await field(page, /^(Nombre|Nome)$/).fill('Gil Prueba');
  await field(page, 'Email').fill(email);
  await field(page, /^(Teléfono|Telefone)$/).fill(phone);
  await button(page, 'CONTINUAR').click();
};
