import {added, MUSHROOM, pizza, product} from '@test/cartLines';
import {type Shop, withCart} from '@test/withCart';

import {appliedPromoSelector, hasPromoToAddSelector} from './applyPromo';

let shop: Shop;
withCart(opened => (shop = opened));

const [MEDIUM, WATER, BROWNIE] = [1101, 221, 230];
const withMushrooms = pizza(MEDIUM, {quantity: 2, ingredients: [added(MUSHROOM)]});
const CART = ['2x1101', '1x221', '1x1101', '1x230'];

const suggest = async () => {
  await shop.dispatch(shop.cart.getSuggestivePromo());
  shop.dispatch(shop.creators.offer.preparePromos());
  return shop.getState().offer.promosToRender;
};
const apply = async () => shop.dispatch(shop.creators.offer.applyPromo((await suggest())[0]!));
const undo = () => shop.dispatch(shop.creators.offer.undoPromo());
const applied = () => appliedPromoSelector(shop.getState());

beforeEach(() => shop.fill(withMushrooms, product(WATER), pizza(MEDIUM), product(BROWNIE)));

it('takes each unit from one line with its extras, and gives it back on undo', async () => {
  const {subtotal} = shop.getState().cart.prices;
  await apply();
  expect(shop.contents()).toEqual(['1x501', '1x1101', '1x1101', '1x230']);
  expect(shop.lines()[0]?.groupProducts?.[0]?.ingredients).toMatchObject([{id: MUSHROOM}]);
  expect(subtotal - shop.getState().cart.prices.subtotal).toBeCloseTo(applied()!.saving!);
  expect(await suggest()).toMatchObject([{offerId: 501, checked: true}]);

  await undo();
  expect(shop.contents()).toEqual(['2x1101', '1x1101', '1x230', '1x221']);
  expect(shop.getState().cart.prices.subtotal).toBe(subtotal);
  expect(await suggest()).toMatchObject([{id: 501}, {id: 506}]);
});

it('keeps the edits made between applying and undoing', async () => {
  await apply();
  await shop.dispatch(shop.cart.removeAllCartItem(shop.lines()[1]!));
  await shop.dispatch(shop.cart.addCartItem(product(WATER)));
  await shop.dispatch(shop.cart.addCartItem(shop.lines()[0]!));
  await undo();
  expect([shop.contents(), applied()]).toEqual([['1x501', '1x1101', '1x230', '2x221', '1x1101'], undefined]);
});

it('changes nothing when applying or undoing fails', async () => {
  const [promotion] = await suggest();
  await shop.force({status: 500});
  await shop.dispatch(shop.creators.offer.applyPromo(promotion!));
  expect([shop.contents(), applied()]).toEqual([CART, undefined]);

  await apply();
  await shop.force({status: 500});
  await undo();
  expect(applied()).toMatchObject({offerId: 501});
  await undo();
  expect(shop.contents()).toHaveLength(CART.length);
});

it('after a failed request, suggests only what still fits the cart', async () => {
  await suggest();
  await shop.dispatch(shop.cart.removeAllCartItem(product(WATER)));
  await shop.control.force({path: '/shopping_carts/suggestive_promos', status: 500});
  expect(await suggest()).toMatchObject([{id: 506}]);
});

it("tells the checkout of a promotion until it is applied, and not of a former cart's", async () => {
  const isTold = () => hasPromoToAddSelector(shop.getState());
  await suggest();
  expect(isTold()).toBe(true);
  await shop.fill(product(BROWNIE));
  expect(isTold()).toBe(false);

  await shop.fill(pizza(MEDIUM), product(WATER));
  await apply();
  await suggest();
  expect(isTold()).toBe(false);
  shop.dispatch(shop.cart.clearCart());
  await shop.fill(product(BROWNIE));
  expect(isTold()).toBe(false);
});

describe('with something to lose', () => {
  const total = () => shop.getState().cart.prices.total;

  it.each([
    ['a code that only a cart of offers loses', 'PIZZA10', [pizza(MEDIUM), product(WATER)], [506]],
    ['a code that stays', 'PIZZA10', [pizza(MEDIUM), product(WATER), product(BROWNIE)], [501, 506]],
    ['a gift card, which no offer goes with', 'GF20', [pizza(MEDIUM), product(WATER)], []],
    ['the free delivery', '', [pizza(MEDIUM), product(WATER), pizza(1103)], []],
  ])('suggests only what still saves, and says how much: %s', async (_what, code, lines, expected) => {
    await shop.fill(...lines);
    if (code) await shop.dispatch(shop.cart.redeemCoupon(code));
    const before = total();
    expect((await suggest()).map(({id}) => id)).toEqual(expected);

    for (const [index] of expected.entries()) {
      const promotion = (await suggest())[index]!;
      await shop.dispatch(shop.creators.offer.applyPromo(promotion));
      expect(before - total()).toBeCloseTo(promotion.saving!);
      await undo();
      expect(total()).toBe(before);
    }
  });

  it('gives a displaced code back on undo', async () => {
    await shop.control.change('coupons', 'POCO', {percent: 1});
    await shop.fill(pizza(MEDIUM), product(WATER));
    await shop.dispatch(shop.cart.redeemCoupon('POCO'));
    const before = total();
    await apply();
    expect(shop.getState().cart).toMatchObject({coupon: null, couponError: {code: 1071}});

    await undo();
    expect(shop.getState().cart).toMatchObject({coupon: 'POCO', couponError: null, prices: {total: before}});
  });
});
