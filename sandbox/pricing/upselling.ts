import type {Menu} from '../menu/Menu';
import {round} from '../money';
import {UPGRADES} from '../seed/suggestions';

import type {Item} from './cart';
import {priceOffer} from './offers';
import {priceProduct} from './products';

const findUpgrade = (menu: Menu, {menuable_id: id = 0, halves}: Item) => {
  const upgrade = UPGRADES[id];
  return upgrade && !halves && menu.find(upgrade.menuable_id)?.variant?.hidden === false ? upgrade : undefined;
};

/** The bigger size or richer crust to propose for a pizza, and what it adds to one unit. */
export const productUpgrade = (menu: Menu, item: Item) => {
  const upgrade = findUpgrade(menu, item);
  if (!upgrade) return null;
  const upgraded = {...item, menuable_id: upgrade.menuable_id};
  const delta = priceProduct(menu, upgraded).price - priceProduct(menu, item).price;
  return {...upgrade, delta_price: round(menu.country.values, delta)};
};

/** The same for the first pizza of an offer whose upgrade is a choice of the same step. */
export const offerUpgrade = (menu: Menu, item: Item) => {
  const {offer, price} = priceOffer(menu, item);
  const products = item.group_products ?? [];
  for (const product of offer.offer_type === 'Combo' ? products : []) {
    const {menuable_id, offer_group_id} = product;
    const upgrade = findUpgrade(menu, product);
    const choices = offer.groups.find(({id}) => id === offer_group_id)?.choices;
    if (!upgrade || !choices?.some(choice => choice.menuable_id === upgrade.menuable_id)) continue;

    const upgraded = products.map(one => (one === product ? {...one, menuable_id: upgrade.menuable_id} : one));
    const delta = priceOffer(menu, {...item, group_products: upgraded}).price - price;
    return {
      ...upgrade,
      delta_price: round(menu.country.values, delta),
      offer_group_id,
      group_product: {menuable_id, offer_group_id},
    };
  }
  return null;
};
