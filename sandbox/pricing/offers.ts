import {pick} from '../input';
import type {Menu, StoreOffer} from '../menu/Menu';
import {percentOf, round, sum} from '../money';

import type {Item} from './cart';
import {describeArticle, halvesOf, notSold, priceProduct} from './products';

/** A half-and-half pizza is not among the choices itself: it counts as the half with the higher surcharge. */
const findChoice = (menu: Menu, offer: StoreOffer, item: Item) => {
  const ids = [item.menuable_id, ...halvesOf(menu, item).map(half => half.menuable_id)];
  const group = offer.groups.find(({id}) => id === item.offer_group_id);
  const [choice] = (group?.choices ?? [])
    .filter(({menuable_id: id}) => ids.includes(id))
    .sort((one, other) => other.delta - one.delta);
  if (!choice) throw notSold(item.menuable_id);
  return choice;
};

/** One unit of an offer. It needn't be complete: the builder asks for the price after every choice. */
export const priceOffer = (menu: Menu, item: Item) => {
  const {values} = menu.country;
  const offer = menu.findOffer(item.offer_id);
  if (!offer) throw notSold(item.offer_id);
  const chosen = item.group_products ?? [];

  const groupProducts = chosen.map(product => {
    const {id, delta} = findChoice(menu, offer, product);
    const {article, base, extras} = priceProduct(menu, product, offer);
    return {
      ...pick({...product}, ['ingredients', 'halves', 'side']),
      ...describeArticle(article),
      id,
      offer_group_id: product.offer_group_id,
      quantity: 1,
      subtotal: base,
      total: round(values, base + delta + extras),
    };
  });

  const alone = sum(chosen.map(product => priceProduct(menu, product).price));
  const surcharges = sum(groupProducts.map(({total, subtotal}) => total - subtotal));
  const price = round(
    values,
    offer.price === null ? alone - percentOf(values, offer.discount, alone) : offer.price + surcharges,
  );
  return {offer, groupProducts, price, saved: Math.max(0, round(values, alone - price))};
};
