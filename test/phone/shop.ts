import {lastVisit} from '../lastVisit';

import {openApp} from './app';

/** Opens a section of the menu, for a customer who has a delivery address. */
export const openSection = async (name: string) => {
  const app = await openApp({stored: lastVisit()});
  await app.press(name, 'tab');
  return app;
};

/** Adds a water to the cart, and opens the cart review. */
export const openReviewWithWater = async () => {
  const app = await openSection('Bebidas');
  await app.press(/Agua/);
  await app.pressWhenReady('Agregar por');
  await app.press('Carrito: 1');
  await app.seeText('Subtotal:');
  return app;
};
