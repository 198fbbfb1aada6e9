import type {CartItem} from '@/store/cart/types';
import {added, halves, HAM, offer, pizza, product} from '@test/cartLines';
import {until} from '@test/until';
import {type Shop, withCart} from '@test/withCart';

let shop: Shop;
let toggleUpsell: typeof import('./toggleUpsell').toggleUpsell;
withCart(
  opened => (shop = opened),
  () => (toggleUpsell = require('./toggleUpsell').toggleUpsell),
);
beforeEach(async () => {
  require('@/config/i18n');
  const {pizza: pizzas, offer: offers} = shop.creators;
  await shop.dispatch(pizzas.getIngredients());
  await shop.dispatch(pizzas.getPizzaVariants());
  await shop.dispatch(offers.getPromotions());
});

const line = (index = 0) => shop.lines()[index]!;
const toggle = (index = 0) => shop.dispatch(toggleUpsell(line(index), index));
const label = () => (require('./upselling') as typeof import('./upselling')).getUpsellingLabel(line());
const events = () => shop.logEvent.mock.calls.flat().filter(value => /^upselling_(added|removed)$/.test(String(value)));
const whatIsSold = ({menuableId, quantity, total, ingredients, groupProducts}: CartItem) => ({
  ids: groupProducts?.map(chosen => chosen.menuableId) ?? [menuableId],
  changes: (groupProducts?.[0]?.ingredients ?? ingredients ?? []).map(({id, action}) => `${action} ${id}`),
  quantity,
  total,
});

const withHam = {ingredients: [added(HAM)]};

it.each([
  ['a size', pizza(1101, {...withHam, quantity: 3}), [1103], /^Convertiste .* Familiar $/],
  ['a crust', pizza(1303), [1305], /^Mejoraste tu pizza a /],
  ['a size in a combo', {...offer(501, pizza(1101, withHam), product(221)), quantity: 2}, [1103, 221], /^Convertiste/],
])('takes %s at the price shown, and undoes it', async (_name, item, ids, taken) => {
  await shop.fill(item);
  const before = whatIsSold(line());
  const surcharge = line().upsellingVariant!.deltaPrice! * before.quantity!;

  await toggle();
  expect(whatIsSold(line())).toEqual({...before, ids, total: expect.closeTo(before.total! + surcharge)});
  expect(label()).toMatch(taken);

  // The way back outlasts other edits.
  await shop.dispatch(shop.cart.addCartItem(product(221)));
  await toggle();
  expect(whatIsSold(line())).toEqual(before);
  expect(label()).not.toMatch(taken);
  expect(events()).toEqual(['upselling_added', 'upselling_removed']);
  expect(shop.getState().offer.selectedOfferItems).toEqual({});
});

it.each([
  ['a pizza', pizza(1101)],
  ['a combo', offer(501, pizza(1101), product(221))],
])('leaves %s as it is and says so when its recipe fails to load', async (_name, item) => {
  await shop.fill(item);
  const before = line();
  await shop.control.force({path: '/pizzas/110', status: 500});
  await toggle();

  expect(shop.lines()).toEqual([before]);
  expect(shop.message()).toBeTruthy();
});

it('keeps an added ingredient that has run out, and tells the customer', async () => {
  await shop.fill(pizza(1101, withHam));
  const before = line();
  shop.dispatch(shop.creators.pizza.replaceIngredients([]));
  await toggle();

  expect(shop.lines()).toEqual([before]);
  expect(shop.getState().dialog.dialogs).toHaveLength(1);
});

it.each([
  ['the line above it', 0, ['1x1103', '1x222']],
  ['the line itself', 1, ['1x221', '1x222']],
])('replaces no other line when %s is deleted while the recipe loads', async (_name, deleted, contents) => {
  await shop.fill(product(221), pizza(1101), product(222));
  await shop.control.force({path: '/pizzas/110', delay_ms: 200});
  const toggling = toggle(1);
  await until(() => shop.getState().pizza.compositionsLoading);
  await Promise.all([toggling, shop.dispatch(shop.cart.removeAllCartItem(line(deleted)))]);
  expect(shop.contents()).toEqual(contents);
});

describe('a half-and-half', () => {
  const {left, right} = halves([added(HAM)]).halves;
  const both = {left, right: {...right, menuableId: 1201}};
  const upgrade = (upsellingVariant: CartItem['upsellingVariant']) =>
    shop.dispatch(toggleUpsell({...line(), upsellingVariant}, 0));

  beforeEach(() => shop.fill(pizza(1011, {halves: both})));

  it('keeps both halves and their toppings in the bigger size, and back', async () => {
    await upgrade({menuableId: 1013, size: 'family'});
    expect(line()).toMatchObject({
      menuableId: 1013,
      halves: {left: {menuableId: 1103, ingredients: [{id: HAM}]}, right: {menuableId: 1203}},
    });

    await toggle();
    expect(line()).toMatchObject({
      menuableId: 1011,
      halves: {left: {menuableId: 1101, ingredients: [{id: HAM}]}, right: {menuableId: 1201}},
    });
  });

  it("stays as it is, and says so, when a half doesn't come in that size", async () => {
    await shop.fill(pizza(1011, {halves: {left, right: {...right, menuableId: 1501}}}));
    const before = line();
    await upgrade({menuableId: 1013, size: 'family'});

    expect((await shop.sent()).map(({items}) => items[0]?.menuable_id)).not.toContain(1013);
    expect(shop.lines()).toEqual([before]);
    expect(shop.message()).toBeTruthy();
  });
});

it('says so when the step to upgrade is no longer in the combo', async () => {
  await shop.fill(offer(501, pizza(1101), product(221)));
  const before = line();
  const upsellingVariant = {...before.upsellingVariant, groupProduct: {menuableId: 1101, offerGroupId: 5019}};
  await shop.dispatch(toggleUpsell({...before, upsellingVariant}, 0));

  expect(shop.lines()).toEqual([before]);
  expect(shop.message()).toBeTruthy();
});

it('is still taken when a deletion queues up behind the edit that it waits for', async () => {
  await shop.fill(product(221), pizza(1101), product(222));
  const remove = (index: number) => shop.dispatch(shop.cart.queueEdit(shop.cart.removeAllCartItem(line(index))));
  await shop.control.force({path: '/pizzas/110', delay_ms: 100});
  await shop.force({delay_ms: 600});
  const toggling = toggle(1);
  await until(() => shop.getState().pizza.compositionsLoading);
  const first = remove(0);
  await until(() => !shop.getState().pizza.compositionsLoading);
  await Promise.all([toggling, first, remove(2)]);
  expect(shop.contents()).toEqual(['1x1103']);
});
