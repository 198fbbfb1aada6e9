/*
 * Runs whole carts through the pricing and suggestion functions and compares the results with
 * fixed amounts. cartOf builds each cart on a new Country, and small builders such as one, add and
 * offer keep the case tables short. The clock is held on a Wednesday, because free delivery can
 * depend on the weekday. Where toMatchObject is used, fields that a case doesn't name go
 * unchecked, but an array must still have the same length.
 */
import type {CountryCode} from '../countries';
import {Country} from '../country';
import {ApiError} from '../errors';
import {Menu} from '../menu/Menu';

import {readCart, type Cart, type IngredientChange, type Item} from './cart';
import {offerCompletions, optimizeCart, suggestivePromos} from './combos';
import {cartRule, promotedProducts, suggestiveSells} from './crossSelling';
import {priceCart} from './priceCart';

// Unless a case says otherwise, it is priced in Spain, where the money unit is 1.

interface Setting extends Partial<Pick<Cart, 'coupon' | 'gift_card' | 'dispatch_method'>> {
  country?: CountryCode;
  store_id?: number;
  /**
   * silver and new are the same account, 3; silver only has its loyalty level set to 2.
   */
  customer?: 'ana' | 'bea' | 'silver' | 'new' | 'guest';
}

const findAccount = (country: Country, customer: Setting['customer']) => {
  if (customer === 'guest') return country.addGuest({}).account;
  const account = customer && country.state.accounts[{ana: 1, bea: 2, silver: 3, new: 3}[customer]];
  if (account && customer === 'silver') account.user.loyalty_level = 2;
  return account;
};

const cartOf = (items: Item[], {country: code = 'es', customer, ...setting}: Setting = {}): Cart => {
  const country = new Country(code);
  const sent = readCart({store_id: 11, items, ...setting});
  // Menu and findAccount must get the same country: codes.ts looks for orders and invitations in
  // the menu's country and compares the account by reference.
  return {...sent, menu: new Menu(country, sent), account: findAccount(country, customer)};
};

const price = (items: Item[], setting?: Setting) => priceCart(cartOf(items, setting));

const refusalOf = (items: Item[], setting?: Setting) => {
  try {
    // Without an error this returns the prices, which have no code, and so the case fails.
    return price(items, setting);
  } catch (error) {
    return error instanceof ApiError ? error.body : error;
  }
};

const one = (id: number, details?: Item): Item => ({menuable_id: id, quantity: 1, ...details});
const add = (...ids: number[]) => ({ingredients: ids.map((id): IngredientChange => ({id, action: 'add'}))});
const halves = (id: number, left: Item, right: Item) => one(id, {halves: {left, right}} as Item);
/**
 * Group ids follow from the offer's id and the position: 501 gives 5011 for the first product and
 * 5012 for the second, so products must come in the order of the offer's groups.
 */
const offer = (id: number, ...products: Item[]): Item => ({
  offer_id: id,
  group_products: products.map((product, index) => ({...product, offer_group_id: id * 10 + index + 1})),
});

const [PEPPERONI, HAM, MUSHROOM, ONION, BEEF] = [811, 812, 821, 822, 841];
/**
 * The cases build on these prices: 10 for this pizza, 13 for the family one, 2 for the water and
 * 11 for the duo, which saves 1.
 */
const PIZZA = one(1101);
const FAMILY_PIZZA = one(1103);
const WATER = one(221);
const DUO = offer(501, PIZZA, WATER);
const GIFT_CARD = {name: 'Gift card', amount: 20};
/**
 * Months count from 0, so this is in January. It is local time, as is getDay in priceCart.ts, so
 * the weekday holds in every time zone.
 */
const WEDNESDAY = new Date(2025, 0, 15, 12);
const SUNDAY = new Date(2025, 0, 19, 12);

beforeEach(() => jest.useFakeTimers({now: WEDNESDAY}));
afterEach(() => jest.useRealTimers());

// Some of the sums: the family pizza with ham and beef is 13 + 1.5 + 2 = 16.5; the duo with a
// family pizza, ham and the dearer drink is 11 + 3 + 1.5 + 1 = 16.5; the percentage offer is 15
// less 15%, or 12.75.
it.each<[string, Item, number]>([
  ['a variant, by quantity', one(1105, {quantity: 2}), 29],
  ['a side, whose sauce is free', one(211, {side: {menuable_id: 240}}), 4],
  ['extras, by size and kind', one(1103, add(HAM, BEEF)), 16.5],
  ['a double extra', one(1101, {ingredients: [{id: HAM, action: 'add', quantity: 2}]}), 12],
  ['a removal', one(1101, {ingredients: [{id: PEPPERONI, action: 'remove'}]}), 10],
  ['a replacement', one(1401, {ingredients: [{id: HAM, action: 'add', free_ingredient: true}]}), 11],
  ['base and uncharged ingredients', one(1101, add(801, 861)), 10],
  ['two free extras, never a premium one', one(1001, add(BEEF, HAM, ONION, MUSHROOM)), 10.5],
  ['halves, as the dearer one', halves(1011, one(1101), one(1301)), 12],
  ['an extra on one half', halves(1011, one(1101, add(HAM)), one(1201)), 10.5],
  ['an extra beside the halves', {...halves(1011, one(1101), one(1201)), ...add(HAM)}, 11],
  [
    'free extras spread over halves',
    halves(1011, one(1001, add(HAM, ONION, MUSHROOM)), one(1001, add(HAM, ONION))),
    8.5,
  ],
  ['an offer with surcharges and extras', offer(501, one(1103, add(HAM)), one(222)), 16.5],
  ['halves in an offer', offer(501, halves(1013, one(1103), one(1303)), WATER), 14],
  ['an unfinished offer', offer(501, PIZZA), 11],
  ['an offer that frees only one meat', offer(505, one(1001, add(HAM, PEPPERONI, ONION)), one(211)), 13],
  ['a percentage offer', offer(506, one(1303)), 12.75],
  ['a promoted product', one(230, {promoted: true, quantity: 2}), 4.8],
  ['a gift card, at its selling price', GIFT_CARD, 18],
])('prices %s', (_name, item, total) => {
  expect(price([item]).items).toMatchObject([{total}]);
});

// In Panama the tax is 7% of 10 - 1, so 0.63, and 9 + 0.63 + 1.5 for delivery is 11.13. At level 2
// the two family pizzas lose 20% of 26, or 5.2, in their own line, while the cart's discount,
// which is the coupon's, stays 0.
it.each<[string, Item[], Setting, object]>([
  ['an empty cart', [], {coupon: 'PIZZA10'}, {items: [], subtotal: 0, delivery: 0, total: 0}],
  ['delivery', [PIZZA], {}, {delivery: 1.5, total: 11.5, minimum_price_for_delivery: 0}],
  ['pick-up', [PIZZA], {dispatch_method: 'in_store'}, {delivery: 0, total: 10}],
  ['free delivery from 25', [FAMILY_PIZZA, one(1301)], {}, {delivery: 0, total: 25}],
  ['a coupon that loses the free delivery', [FAMILY_PIZZA, one(1301)], {coupon: 'MIN20'}, {delivery: 1.5, total: 24.5}],
  ['gift cards alone', [GIFT_CARD], {}, {delivery: 0, total: 18}],
  ['a store with its own minimum', [WATER], {store_id: 14}, {minimum_price_for_delivery: 12}],
  ['points', [one(1101, {with_loyalty: true, quantity: 2})], {}, {points_spent: 600, subtotal: 0}],
  ['free sauces', [{...DUO, quantity: 2}, PIZZA, WATER], {}, {max_quantity_free_sauces: 3}],
  [
    'taxes after the coupon',
    [PIZZA],
    {country: 'pa', coupon: 'PIZZA10'},
    {applied_taxes: [{charge: 0.63}], total: 11.13},
  ],
  ['whole colones', [one(2201)], {country: 'cr'}, {applied_taxes: [{description: 'IVA', charge: 98}], total: 1598}],
  [
    'a coupon in lower case',
    [PIZZA],
    {coupon: 'pizza10'},
    {applied_promos: [{applied_coupon: {code: 'PIZZA10', value: 1}}]},
  ],
  ['a coupon worth more than the cart', [WATER], {coupon: 'MENOS5'}, {discount: 2, total: 1.5}],
  ['a delivery coupon', [PIZZA], {coupon: 'ENVIO'}, {discount: 0, total: 10}],
  ['a free order', [PIZZA], {country: 'cr', coupon: 'GRATIS'}, {total: 0}],
  ['a first order', [PIZZA], {coupon: 'NUEVO', customer: 'new'}, {discount: 2}],
  ["a guest's coupon", [PIZZA], {coupon: 'INVITADO', customer: 'guest'}, {discount: 1}],
  ['an invitation', [PIZZA], {coupon: 'BEA77', customer: 'ana'}, {discount: 1}],
  ['a gift card, which leaves the delivery', [PIZZA], {gift_card: 'GF20'}, {gift_card: {amount: 20}, total: 1.5}],
  [
    'the cart rule',
    [FAMILY_PIZZA, one(230, {rule_id: 601})],
    {},
    {items: [{}, {total: 1.5, rule_id: null, applied_promos: [{type: 'Rule', id: 601}]}]},
  ],
  [
    'level 2',
    [one(1103, {quantity: 2}), PIZZA],
    {customer: 'silver'},
    {items: [{discount: 5.2}, {discount: 0}], discount: 0},
  ],
  ['one free garlic sauce at level 3', [one(242, {quantity: 2})], {customer: 'bea'}, {subtotal: 0.5, delivery: 1.5}],
  ['the free brownie at level 3', [PIZZA, one(1201), one(230)], {customer: 'bea'}, {subtotal: 20}],
  ['a brownie that would reach its own minimum', [PIZZA, one(1501), one(230)], {customer: 'bea'}, {subtotal: 22}],
  [
    'savings and surcharges',
    [{...offer(501, one(1303), one(222)), quantity: 2}],
    {},
    {
      items: [
        {
          price_saved: 5,
          group_products: [
            {subtotal: 15, total: 18},
            {subtotal: 2.5, total: 3.5},
          ],
        },
      ],
    },
  ],
])('totals %s', (_name, items, setting, expected) => {
  expect(price(items, setting)).toMatchObject(expected);
});

it('delivers free to level 3 at the weekend', () => {
  // The clock has to move before pricing, which reads the day. ana pays 1.5 on the same Sunday, so
  // the day alone isn't enough.
  jest.setSystemTime(SUNDAY);
  expect([price([PIZZA], {customer: 'bea'}).delivery, price([PIZZA], {customer: 'ana'}).delivery]).toEqual([0, 1.5]);
});

it.each<[string, Item[], Setting, number, object?]>([
  ['an unknown product', [one(1901)], {}, 1011, {message: {items: [{menuable_id: 1901}]}}],
  ["a product that the store doesn't sell", [one(230)], {store_id: 17}, 1011],
  ['a pick-up offer for delivery', [offer(511, PIZZA)], {}, 1011],
  ['a choice outside the offer', [offer(501, one(1106))], {}, 1011],
  ['points for what is no reward', [one(221, {with_loyalty: true})], {}, 1011],
  ['a quantity of 0', [one(221, {quantity: 0})], {}, 1007],
  ['the rule without a family pizza', [PIZZA, one(230, {rule_id: 601})], {}, 1072],
  ['an unknown code', [PIZZA], {coupon: 'NADA'}, 1040],
  ['a coupon below its minimum', [PIZZA], {coupon: 'MIN20'}, 1058, {metadata: {value: 20}}],
  ['a coupon for family pizzas', [PIZZA], {coupon: 'SOLOFAMILIAR'}, 1048, {metadata: {variant: 'family'}}],
  ['a first-order coupon after an order', [PIZZA], {coupon: 'NUEVO', customer: 'ana'}, 1068],
  ['a first-order coupon from a guest', [PIZZA], {coupon: 'NUEVO', customer: 'guest'}, 1160],
  ["a guest's coupon from a member", [PIZZA], {coupon: 'INVITADO', customer: 'ana'}, 1161],
  ["one's own invitation", [PIZZA], {coupon: 'ANA42', customer: 'ana'}, 1073],
  ['an invitation on a small cart in Chile', [WATER], {country: 'cl', coupon: 'ANA42'}, 1083],
  ['a coupon on offers alone', [DUO], {coupon: 'PIZZA10'}, 1071],
  ['the code of an error', [PIZZA], {coupon: 'E1151'}, 1151, {metadata: {error: 'Pepperoni-thin-medium'}}],
  ['a gift card with an offer', [DUO, PIZZA], {gift_card: 'GF20'}, 1154],
  ['an empty gift card', [PIZZA], {gift_card: 'GF0'}, 1141],
  ['the gift card of an error', [PIZZA], {gift_card: 'GFE1140'}, 1140],
])('refuses %s', (...[, items, setting, code, details]) => {
  // The rest parameter above matters: with five named parameters, Jest would pass its done
  // callback as details in the rows that have only four entries.
  expect(refusalOf(items, setting)).toMatchObject({code, ...details});
});

it('refuses a single-use coupon the second time', () => {
  const cart = cartOf([PIZZA], {coupon: 'UNAVEZ', customer: 'ana'});
  expect(priceCart(cart).discount).toBe(1);
  // Pricing doesn't record the use itself, so the case does it. The same cart must then be
  // refused.
  cart.account?.usedCoupons.push({id: 1, code: 'UNAVEZ'});
  expect(() => priceCart(cart)).toThrow('MAX_COUPON_USES_BY_USER_REACHED');
});

// The first upgrade costs 3.5 more: 3 for the size, and 0.5 because ham is 1 on a medium pizza and
// 1.5 on a family one.
it.each<[Item, object | null]>([
  [one(1101, add(HAM)), {menuable_id: 1103, size: 'family', delta_price: 3.5}],
  [one(1303), {menuable_id: 1305, crust: 'stuffed', delta_price: 1.5}],
  [
    DUO,
    {
      menuable_id: 1103,
      size: 'family',
      delta_price: 3,
      offer_group_id: 5011,
      group_product: {menuable_id: 1101, offer_group_id: 5011},
    },
  ],
  [offer(501, one(1303), WATER), null],
  [one(1101, {with_loyalty: true}), null],
  [FAMILY_PIZZA, null],
])('proposes an upgrade only where one can be taken (%#)', (item, upgrade) => {
  expect(price([item]).items[0]?.upselling_variant).toEqual(upgrade);
});

describe('suggestions', () => {
  const noPictures = () => [];

  it('folds one pizza and one drink into the duo, and keeps the other lines whole', () => {
    const wings = one(211, {side: {menuable_id: 240}});
    const optimized = optimizeCart(cartOf([one(1101, {quantity: 2, ...add(HAM)}), WATER, wings], {coupon: 'GF20'}));
    // One of the two pizzas stays on its line and the other goes into the duo, at 11 plus 1 for
    // the ham; the water's line disappears.
    expect(optimized).toMatchObject({
      items: [{quantity: 1, ...add(HAM)}, wings, {offer_id: 501, total: 12, group_products: [add(HAM), WATER]}],
      optimized_items: [{menuable_id: 1101}, {menuable_id: 221}],
    });
    // Dropping the water shifts the lines after it. The wings must get the details of their own
    // item and not pick up the pizza's ham, which toMatchObject alone would let through.
    expect(optimized.items[1]).not.toHaveProperty('ingredients');
  });

  // In turn: no drink, a pizza that isn't medium, a pizza already inside an offer, and one paid
  // with points, which isn't at full price.
  it.each([[[PIZZA]], [[FAMILY_PIZZA, WATER]], [[DUO]], [[one(1101, {with_loyalty: true}), WATER]]])(
    'finds nothing cheaper (%#)',
    items => {
      expect(optimizeCart(cartOf(items)).optimized_items).toEqual([]);
      expect(suggestivePromos(cartOf(items))).toEqual([]);
    },
  );

  it('lists the offers that the cart could become', () => {
    // Alone they cost 10 + 2.5 and in the duo 11 + 1, which saves 0.5. The cents are those of the
    // offer's base price, without the surcharge of 1.
    expect(suggestivePromos(cartOf([PIZZA, one(222)]))).toMatchObject([
      {id: 501, saving: 0.5, price: {cents: 1100}, matched_items: [{delta: 0}, {offer_group_id: 5012, delta: 1}]},
      {id: 506, discount: 15, matched_items: [{menuable_id: 1101, offer_group_id: 5061}]},
    ]);
  });

  // With the pizza of 10, the duo's 11 leaves 1 to pay. For the one of 12 the difference can't go
  // below 0. In the last cart 2201 already counts as a drink, so nothing is proposed.
  it.each<[Item[], object[]]>([
    [[PIZZA], [{remaining_price: 1, remaining_group: {matching_items: [{menuable_id: 221}]}}]],
    [[one(1301)], [{remaining_price: 0, used_groups: [{matching_items: [{menuable_id: 1301}]}]}]],
    [[PIZZA, one(2201)], []],
  ])('completes a pizza without a drink (%#)', (items, expected) => {
    expect(offerCompletions(cartOf(items), noPictures)).toMatchObject(expected);
  });

  it('offers a brownie at half price with a family pizza, where it is sold', () => {
    expect(cartRule(cartOf([FAMILY_PIZZA]))).toMatchObject({id: 601, ruleable_id: 230, price: 1.5, original_price: 3});
    // In turn: no family pizza, the brownie already in the cart, and a store that doesn't sell it.
    const others = [cartOf([PIZZA]), cartOf([FAMILY_PIZZA, one(230)]), cartOf([FAMILY_PIZZA], {store_id: 17})];
    expect(others.map(cartRule)).toEqual([null, null, null]);
  });

  it('cross-sells only what the cart lacks', () => {
    const cart = cartOf([one(210), one(2202)]);
    // The arrays must match in length, so a product that the cart already has would fail the case
    // if it were proposed.
    expect(promotedProducts(cart)).toMatchObject([{product_id: 230, discount: 20}]);
    expect(suggestiveSells(cart, noPictures)).toMatchObject([{menuable_id: 211}, {menuable_id: 230}]);
  });
});
