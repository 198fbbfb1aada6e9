// Proposes an offer for products that are already in the cart.

import type {Step, StoreOffer} from '../menu/Menu';
import {offerRecord} from '../menu/responses';
import {round} from '../money';
import type {GetPictures} from '../pictures';
import {DUO_OFFER_ID, PERCENT_OFFER_ID} from '../seed/offers';

import {quantityOf, type Cart, type Item} from './cart';
import {priceLines} from './lines';
import {priceOffer} from './offers';
import {priceCart, withSentDetails} from './priceCart';
import {priceProduct} from './products';

interface Match {
  item: Item;
  group: Step;
  delta: number;
}

const isAtFullPrice = (item: Item) => !item.with_loyalty && !item.rule_id && !item.promoted;

/** The first line that fills the step. Of the pizzas, only medium ones are proposed. */
const findMatch = ({items}: Cart, group: Step | undefined): Match | undefined => {
  for (const item of items.filter(isAtFullPrice)) {
    const choice = group?.choices.find(({menuable_id: id}) => id === item.menuable_id);
    if (group && choice && (choice.article.variant?.size ?? 'medium') === 'medium') {
      return {item, group, delta: choice.delta};
    }
  }
  return undefined;
};

const toOfferItem = ({id, offer_type}: StoreOffer, matches: Pick<Match, 'item' | 'group'>[]): Item => ({
  offer_id: id,
  offer_type,
  quantity: 1,
  group_products: matches.map(({item, group}) => ({...item, offer_group_id: group.id})),
});

const matchDuo = (cart: Cart) => {
  const offer = cart.menu.findOffer(DUO_OFFER_ID);
  const pizza = findMatch(cart, offer?.groups[0]);
  return offer && pizza && {offer, pizza, drink: findMatch(cart, offer.groups[1])};
};

/** The duo that the cart's pizza and drink make, if it is cheaper than both alone. */
const findCheaperDuo = (cart: Cart) => {
  const {offer, pizza, drink} = matchDuo(cart) ?? {};
  if (!offer || !pizza || !drink) return undefined;
  const item = toOfferItem(offer, [pizza, drink]);
  const {saved} = priceOffer(cart.menu, item);
  return saved > 0 ? {offer, item, saved, matches: [pizza, drink]} : undefined;
};

/** The cart with one pizza and one drink folded into the duo. Its lines replace the app's, and codes are ignored. */
export const optimizeCart = (cart: Cart) => {
  const duo = findCheaperDuo(cart);
  const folded = duo?.matches.map(({item}) => item) ?? [];
  const rest = cart.items
    .map(item => (folded.includes(item) ? {...item, quantity: quantityOf(item) - 1} : item))
    .filter(({quantity}) => quantity !== 0);
  const items = duo ? [...rest, duo.item] : rest;
  const prices = priceCart({...cart, items, coupon: undefined, gift_card: undefined});
  return {
    ...prices,
    items: prices.items.map((line, index) => withSentDetails(line, items[index])),
    optimized_items: folded.map(({menuable_id}) => ({menuable_id})),
  };
};

/** The drink that would turn a pizza into the duo. */
export const offerCompletions = (cart: Cart, getPictures: GetPictures) => {
  const {menu, items} = cart;
  const {offer, pizza} = matchDuo(cart) ?? {};
  const group = offer?.groups[1];
  const drink = group?.choices[0]?.article;
  const hasDrink = items.some(item => menu.find(item.menuable_id)?.product.category === 'drink');
  if (!offer || !pizza || !group || !drink || hasDrink) return [];

  const proposed = {menuable_id: drink.menuable_id, menuable_type: drink.menuable_type};
  const {price} = priceOffer(menu, toOfferItem(offer, [pizza, {item: proposed, group}]));
  const record = offerRecord(menu, getPictures, offer);
  const groups = record.groups.map(step => ({
    ...step,
    product_offer_groups: step.product_offer_groups.map(choice =>
      choice.menuable.size ? {...choice, menuable: {...choice.menuable, ingredients: {}}} : choice,
    ),
  }));
  const pizzaLines = priceLines({...cart, items: [pizza.item]}).map(line => withSentDetails(line, pizza.item));
  return [
    {
      offer: {...record, groups},
      used_groups: [{offer_group: {id: pizza.group.id}, matching_items: pizzaLines}],
      remaining_group: {group: {id: group.id}, matching_items: [proposed]},
      remaining_price: Math.max(0, round(menu.country.values, price - priceProduct(menu, pizza.item).price)),
    },
  ];
};

const toSuggestion = ({id, offer_type, name, price}: StoreOffer, matches: Match[]) => ({
  id,
  offer_type,
  name,
  // The app divides by 100 in every currency.
  ...(price !== null && {price: {cents: Math.round(price * 100)}}),
  matched_items: matches.map(({item: {menuable_type, menuable_id}, group, delta}) => ({
    menuable_type,
    menuable_id,
    offer_group_id: group.id,
    delta,
  })),
});

/** The duo comes with its saving; the percentage offer leaves it to the app to work out. */
export const suggestivePromos = (cart: Cart) => {
  const duo = findCheaperDuo(cart);
  if (!duo) return [];
  const percentOffer = cart.menu.findOffer(PERCENT_OFFER_ID);
  const pizza = findMatch(cart, percentOffer?.groups[0]);
  return [
    {...toSuggestion(duo.offer, duo.matches), saving: duo.saved},
    ...(percentOffer && pizza ? [{...toSuggestion(percentOffer, [pizza]), discount: percentOffer.discount}] : []),
  ];
};
