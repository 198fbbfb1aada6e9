import type {Item} from '../sandbox/pricing/cart';

import type {Control} from './control';

export const PRICES = '/shopping_carts/prices';

/** The lines of the last price request. */
export const sentLines = async (control: Control) => {
  const {body} = (await control.received({path: PRICES})).at(-1)!;
  return (body as {shopping_cart: {items: Item[]}}).shopping_cart.items;
};
