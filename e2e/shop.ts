import {lastVisit} from '../test/lastVisit';

import {openApp, type Options} from './app';
import {button, card, section} from './elements';

/** Opens the app on a small phone, for a customer who has a delivery address. */
export const openShop = (options: Options = {}) =>
  openApp({width: 320, height: 640, storage: lastVisit(options.country), ...options});

export const openSection = async (name: string, options?: Options) => {
  const opened = await openShop(options);
  await section(opened.page, name).click();
  return opened;
};

/** Adds a water to the cart, and opens the cart review. */
export const openReviewWithWater = async () => {
  const opened = await openSection('Bebidas');
  const {page} = opened;
  await button(page, /Agua/).click();
  await card(page, 'Agua')
    .getByRole('button', {name: /Agregar por/})
    .click();
  await button(page, 'Carrito: 1').click();
  return opened;
};
