import {slotIn} from '@test/businessHours';
import {giftCard, pizza} from '@test/cartLines';
import {type Shop, withCart} from '@test/withCart';

import {couponErrorMessageSelector} from './selectors';

let shop: Shop;
withCart(opened => (shop = opened));

const state = () => shop.getState().cart;
const redeem = (code: string) => shop.dispatch(shop.cart.redeemCoupon(code));
const lastCodes = async () => {
  const {coupon, gift_card: card} = (await shop.sent()).at(-1)!;
  return [coupon, card];
};

beforeEach(() => shop.fill(pizza(1101, {quantity: 2})));

it.each([
  ['PIZZA10', ['PIZZA10', undefined], {discount: 2}],
  ['GF20', [undefined, 'GF20'], {discount: 0, giftCard: {amount: 20}}],
  ['https://example.test/qr', [undefined, undefined], {discount: 0}],
  ['X'.repeat(51), [undefined, undefined], {discount: 0}],
])('prices the cart with the code %s', async (code, sent, prices) => {
  await redeem(code);
  expect(await lastCodes()).toEqual(sent);
  expect(state()).toMatchObject({coupon: code, couponError: null, prices});
});

it('takes the code off with an empty one', async () => {
  await redeem('PIZZA10');
  await redeem('');
  expect(state().prices).toMatchObject({discount: 0, appliedPromos: []});
});

it.each(['', 'MENOS5'])('keeps the code that the prices are for when changing it to "%s" fails', async code => {
  await shop.signIn();
  await redeem('PIZZA10');
  await shop.force({status: 500});
  await redeem(code);
  const kept = {coupon: 'PIZZA10', prices: {discount: 2}};
  expect([state(), await shop.stored()]).toMatchObject([kept, kept]);
});

describe('a code changed while an edit is being priced', () => {
  const redeemDuringEdit = (code: string) =>
    Promise.all([shop.dispatch(shop.cart.addCartItem(shop.lines()[0]!)), redeem(code)]);

  it('selects the payment method that it requires', async () => {
    expect(await redeemDuringEdit('EFECTIVO')).toEqual([true, true]);
    expect([shop.contents(), shop.getState().payment.paymentMethod]).toEqual([['3x1101'], 'cash']);
  });

  it('goes back to the code that the prices are for when the edit fails', async () => {
    await redeem('PIZZA10');
    await shop.force({status: 500});
    await shop.force({status: 500});
    expect(await redeemDuringEdit('')).toEqual([false, false]);
    expect(state()).toMatchObject({coupon: 'PIZZA10', prices: {discount: 2}});
  });
});

it('drops a scanned code that could not be priced', async () => {
  shop.dispatch(shop.cart.setCouponFromQrCode('PIZZA10'));
  await shop.force({status: 500});
  await redeem('PIZZA10');
  expect(state()).toMatchObject({coupon: null, prices: {discount: 0}});
});

it('sends no code while a gift card is being bought', async () => {
  await redeem('PIZZA10');
  await shop.dispatch(shop.cart.addCartItem(giftCard(1)));
  expect(await lastCodes()).toEqual([undefined, undefined]);
  expect(state().prices.quantity).toBe(3);
});

it.each([
  ['UNKNOWN', 1040],
  ['SOLOFAMILIAR', 1048],
  ['NUEVO', 1160],
  ['GF0', 1141],
])('drops the refused code %s and keeps its error for the field, without a dialog', async (code, error) => {
  await redeem(code);
  expect(state()).toMatchObject({
    coupon: null,
    couponError: {code: error},
    pricesLoading: false,
    prices: {subtotal: 20},
  });
  expect(shop.message()).toBeUndefined();
});

it('makes the edit that costs the coupon, once, and says why until the next one', async () => {
  await redeem('MIN20');
  expect(await shop.dispatch(shop.cart.removeCartItem(shop.lines()[0]!))).toBe(true);
  expect(state()).toMatchObject({
    coupon: null,
    couponError: {metadata: {value: 20}},
    prices: {quantity: 1, discount: 0},
  });

  await shop.dispatch(shop.cart.addCartItem(shop.lines()[0]!));
  expect(state().couponError).toBeNull();
});

it("doesn't drop a new code for the late refusal of the one before", async () => {
  await shop.force({delay_ms: 100});
  await Promise.all([redeem('UNKNOWN'), redeem('PIZZA10')]);
  expect(state()).toMatchObject({coupon: 'PIZZA10', couponError: null, prices: {discount: 2}});
});

it.each([
  ['cash', 'credit', 'cash'],
  ['ingenico', 'ingenico7', 'ingenico7'],
  ['barter', 'cash', 'cash'],
])('a coupon for %s changes the payment method from %s to %s', async (required, before, after) => {
  await shop.control.change('coupons', 'EFECTIVO', {payment_method: required});
  shop.dispatch(shop.creators.payment.updatePaymentMethod(before));
  await redeem('EFECTIVO');
  expect(shop.getState().payment.paymentMethod).toBe(after);
});

it.each<[string, string, () => unknown]>([
  ['wanted later', 'cash', () => shop.dispatch(shop.cart.schedule(slotIn(2)))],
  ['handed over to a car', 'cash', () => shop.dispatch(shop.creators.delivery.setDeliveryType('fornocar'))],
  ['from a store without that method', 'sinpe_movil', () => {}],
])("takes off a coupon whose payment method can't pay an order %s, and says so", async (_which, required, arrange) => {
  await arrange();
  await shop.control.change('coupons', 'EFECTIVO', {payment_method: required});
  shop.dispatch(shop.creators.payment.updatePaymentMethod('ingenico'));
  await redeem('EFECTIVO');

  expect(state()).toMatchObject({coupon: null, prices: {discount: 0, appliedPromos: []}});
  expect(couponErrorMessageSelector(shop.getState())).toMatch(/exige un método de pago que este pedido no admite/);
  expect(shop.getState().payment.paymentMethod).toBe('ingenico');
});

it('takes off a coupon for cash once the order is wanted later', async () => {
  await redeem('EFECTIVO');
  shop.dispatch(shop.cart.schedule(slotIn(2)));
  await shop.dispatch(shop.cart.refreshPrices());

  expect(state()).toMatchObject({coupon: null, prices: {appliedPromos: []}});
});

it('takes cash at a public point with a coupon that requires it', async () => {
  await shop.dispatch(shop.creators.delivery.setDeliveryType('hotspot'));
  await redeem('EFECTIVO');

  expect(state()).toMatchObject({coupon: 'EFECTIVO', couponError: null});
});

it('marks a suggestion as alcohol when the menu does', async () => {
  const body = [222, 230].map(id => ({id, menuable_id: id, menuable_type: 'Complement'}));
  await shop.control.force({path: '/shopping_carts/suggestive_sells', body});
  await shop.dispatch(shop.cart.getSuggestions());
  expect(state().suggestions.map(({menuable}) => menuable.isAlcohol)).toEqual([true, false]);
});

it('names the customer for prices, but neither them nor the code for suggestions', async () => {
  await shop.signIn('guest');
  await redeem('PIZZA10');
  await shop.dispatch(shop.cart.getSuggestions());

  const customers = (await shop.requests()).map(({headers}) => headers['x-userid']);
  expect([...new Set(customers)]).toEqual([undefined, shop.getState().auth.currentUser!.externalId]);
  const [request] = await shop.control.received({path: '/shopping_carts/suggestive_sells'});
  expect([request!.headers['x-userid'], JSON.stringify(request!.body).includes('PIZZA10')]).toEqual([undefined, false]);
  expect(state().suggestions.map(({isEnabled, variants}) => [isEnabled, variants.length > 0])).toEqual([
    [true, false],
    [true, true],
    [true, false],
    [true, false],
  ]);
});
