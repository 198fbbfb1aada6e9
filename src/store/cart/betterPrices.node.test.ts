import {added, MUSHROOM, pizza, product} from '@test/cartLines';
import {until} from '@test/until';
import {type Shop, withCart} from '@test/withCart';

import type {DynamicPricesContent} from '../dialog/catalogue/orders';

let shop: Shop;
withCart(opened => (shop = opened));

const [OPTIMIZER, COMPLETIONS, RULE] = ['cart_prices_optimizer', 'offer_completions', 'cart_rule'] as const;
const [MEDIUM, FAMILY, WATER, BEER, BROWNIE] = [1101, 1103, 221, 222, 230];

const pathOf = (step: string) => `/shopping_carts/${step}`;
const search = () => shop.dispatch(shop.cart.getCartPricesOptimization());
const proposal = () => shop.getState().dialog.dialogs[0]?.dialogContent as DynamicPricesContent | undefined;
const accept = () => {
  proposal()!.onAccept();
  return shop.dispatch(shop.cart.waitForEdits());
};
const asked = async () =>
  (await shop.control.received())
    .map(({path}) => path.split('/').at(-1))
    .filter(step => [OPTIMIZER, COMPLETIONS, RULE].some(known => known === step));

/** Starts a search and does something while the optimizer's response is on its way. */
const whileSearching = async (act: () => unknown) => {
  await shop.control.force({path: pathOf(OPTIMIZER), delay_ms: 150, run: true});
  const running = search();
  await until(async () => (await asked()).length);
  await act();
  await running;
};

beforeEach(() => shop.dispatch(shop.creators.nav.navigate('Cart')));

it('folds a pizza and a drink into a combo, for the promised saving and with its extras', async () => {
  await shop.fill(pizza(MEDIUM, {quantity: 2, ingredients: [added(MUSHROOM)]}), product(WATER), product(BROWNIE));
  const before = shop.getState().cart.prices.total;
  await search();
  const {message, savedCash} = proposal()!;
  expect(message).toMatch(/descuento: .+, Agua$/);
  expect(await asked()).toEqual([OPTIMIZER]);

  await accept();
  expect(shop.contents()).toEqual(['1x1101', '1x230', '1x501']);
  expect(shop.lines()[2]?.groupProducts?.[0]?.ingredients).toMatchObject([{id: MUSHROOM}]);
  expect(before - shop.getState().cart.prices.total).toBeCloseTo(savedCash!);
});

it('completes a combo with one unit of one line, and adds the next to the same combo', async () => {
  await shop.fill(pizza(MEDIUM, {quantity: 2}), pizza(MEDIUM));
  await search();
  expect(proposal()).toMatchObject({titleMiddle: 'Agua', showPriceSaved: false});
  expect(await asked()).toEqual([OPTIMIZER, COMPLETIONS]);

  await accept();
  expect(shop.contents()).toEqual(['1x1101', '1x1101', '1x501']);
  expect(shop.lines()[2]?.variantName).toContain(shop.lines()[0]?.name);
  expect(shop.lines()[2]?.groupProducts).toMatchObject([{menuableId: WATER}, {menuableId: MEDIUM}]);

  await search();
  await accept();
  expect(shop.contents()).toEqual(['1x1101', '2x501']);
});

it('gives each of two units of one line a step of its own in the combo', async () => {
  await shop.fill(pizza(MEDIUM, {quantity: 3}));
  const water = {menuable_id: WATER, menuable_type: 'Complement'};
  const matching_items = [{menuable_id: MEDIUM, menuable_type: 'PizzaVariant'}];
  const completion = {
    offer: {id: 502, groups: [{id: 5023, product_offer_groups: [{...water, offer_group_id: 5023, menuable: {}}]}]},
    used_groups: [5021, 5022].map(id => ({offer_group: {id}, matching_items})),
    remaining_group: {group: {id: 5023}, matching_items: [water]},
    remaining_price: 1,
  };
  await shop.control.force({path: pathOf(COMPLETIONS), body: [completion]});
  await shop.control.force({path: pathOf(OPTIMIZER), body: {}});
  await search();
  await accept();

  const [left, combo] = (await shop.sent()).at(-1)!.items;
  expect(left).toMatchObject({menuable_id: MEDIUM, quantity: 1});
  expect(combo?.group_products).toMatchObject([5023, 5021, 5022].map(id => ({offer_group_id: id})));
});

it("adds a rule's product at its price, asking for the rule without the code", async () => {
  await shop.fill(pizza(FAMILY));
  await shop.dispatch(shop.cart.redeemCoupon('GF20'));
  await search();
  const {price} = proposal()!;
  await accept();

  expect(shop.lines()[1]).toMatchObject({menuableId: BROWNIE, total: price, appliedPromos: [{type: 'Rule'}]});
  const codeSentTo = async (step: string) => JSON.stringify(await shop.control.received({path: pathOf(step)}));
  expect(await codeSentTo(COMPLETIONS)).toContain('"coupon":"GF20"');
  expect(await codeSentTo(RULE)).not.toContain('GF20');
});

it('sends no scanned string that is not a code', async () => {
  await shop.fill(product(WATER));
  shop.dispatch(shop.cart.setCouponFromQrCode('https://example.test/menu'));
  await search();
  expect(await asked()).toHaveLength(3);
  expect(JSON.stringify(await shop.control.received())).not.toContain('example.test');
});

it.each([
  ['there is nothing better', [product(WATER)], ''],
  ['the combo would cost more than the cart with its coupon', [pizza(MEDIUM), product(WATER)], 'MENOS5'],
  ['the combo would cost the gift card', [pizza(MEDIUM), product(WATER)], 'GF20'],
  ['a completed combo would cost the coupon', [pizza(MEDIUM)], 'PIZZA10'],
])('proposes nothing when %s', async (_name, lines, code) => {
  await shop.fill(...lines);
  await shop.dispatch(shop.cart.redeemCoupon(code));
  await search();
  expect([await asked(), proposal()]).toEqual([[OPTIMIZER, COMPLETIONS, RULE], undefined]);
});

it.each([
  ['within', '00:00', '23:59', expect.objectContaining({titleMiddle: 'Cerveza', isAlcohol: true})],
  ['outside', '', '', undefined],
])('proposes alcohol only within its hours: %s', async (_name, opening, closing, expected) => {
  await shop.control.force({
    path: '/core_settings',
    body: {opening_alcohol_time: opening, closing_alcohol_time: closing},
  });
  await shop.dispatch(shop.creators.settings.getSettings());
  await shop.fill(product(WATER));
  const rule = {id: 1, ruleable_id: BEER, ruleable_type: 'Complement', ruleable: {name: 'Cerveza'}, product: 'Cerveza'};
  await shop.control.force({path: pathOf(RULE), body: {...rule, price: 1, original_price: 2}});
  await search();
  expect([(await asked()).at(-1), proposal()]).toEqual([RULE, expected]);
});

it.each([OPTIMIZER, COMPLETIONS, RULE])('ends silently when %s fails', async step => {
  await shop.fill(pizza(FAMILY));
  await shop.control.force({path: pathOf(step), status: 500});
  await search();
  expect([(await asked()).at(-1), proposal()]).toEqual([step, undefined]);
});

describe('with a cheaper combo', () => {
  const addBrownie = () => shop.dispatch(shop.cart.addCartItem(product(BROWNIE)));
  beforeEach(() => shop.fill(pizza(MEDIUM), product(WATER)));

  it.each<[string, () => unknown]>([
    ['left', () => shop.dispatch(shop.creators.nav.back())],
    ['started to order', () => shop.dispatch(shop.cart.orderLoading())],
    ['emptied the cart', () => shop.dispatch(shop.cart.clearCart())],
  ])('shows nothing to a customer who has %s', async (_name, act) => {
    await whileSearching(act);
    expect([await asked(), proposal()]).toEqual([[OPTIMIZER], undefined]);
  });

  it('leaves another dialog open', async () => {
    await whileSearching(() => shop.dispatch(shop.creators.dialog.showDialog({dialogType: 'upsellingModal'})));
    expect(shop.getState().dialog.dialogs).toEqual([{dialogType: 'upsellingModal'}]);
  });

  it('keeps a line that was still being priced when the response arrived', async () => {
    await shop.force({delay_ms: 300, run: true});
    await whileSearching(addBrownie);
    await accept();
    expect(shop.contents()).toEqual(['1x230', '1x501']);
  });

  it('asks again when the cart has changed under the dialog', async () => {
    await search();
    const outdated = proposal();
    await addBrownie();
    await accept();
    expect(shop.contents()).toEqual(['1x1101', '1x221', '1x230']);

    await until(() => proposal() !== outdated);
    await accept();
    expect(shop.contents()).toEqual(['1x230', '1x501']);
  });
});
