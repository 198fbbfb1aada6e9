import {inCountry} from '@test/inCountry';

import type {CartItem} from '../cart/types';
import type {NavigatorState, RouteState} from '../nav/model';
import type {Order} from '../order/types';

import {addedProduct, hasSameValuesByHalves} from './changes';
import {EVENTS} from './events';
import {getPromoSellingLocation, isModalLocationCheckOrder} from './locations';
import {beginCheckoutSerializer, getItem, purchaseSerializer, serializeItemForViewItem} from './serializers';

const pizza: CartItem = {
  menuableId: 1103,
  menuableType: 'PizzaVariant',
  name: 'Pepperoni',
  size: 'family',
  crust: 'thin',
  price: 500,
  quantity: 3,
  total: 1500,
};
const half = {menuableId: 1103, menuableType: 'PizzaVariant'} as const;
const combo: CartItem = {offerId: 501, offerType: 'Combo', name: 'Dúo', quantity: 1, total: 900};
const giftCard: CartItem = {isGiftCard: true, giftCardId: 7, name: 'Gift', amount: 300};
const order: Order = {id: 9, dispatchMethod: 'in_store', status: 'created', createdAt: '', totalPrice: 2700, items: []};

it.each([
  [pizza, ['1103', 'pizza', 'family-thin']],
  [{...pizza, halves: {left: half, right: half}}, ['1103', 'pizza_by_halves', 'family-thin']],
  [{...pizza, category: 'byop'}, ['1103', 'byop', 'family-thin']],
  [combo, ['501', 'offer', 'Dúo']],
  [{menuableId: 22, offerType: 'Rule', category: 'drink', variantName: '1,5 L'}, ['22', 'drink', '1,5 L']],
])('reports the ID, category and variant of line %#', (line, expected) => {
  const item = getItem(line);
  expect([item.item_id, item.item_category, item.item_variant]).toEqual(expected);
});

it.each([
  ['removeCartItem', 500, 1],
  ['removeAllCartItem', 1500, 3],
] as const)('reports what %s took out of the cart', (mode, value, quantity) => {
  expect(EVENTS.REMOVE_FROM_CART(pizza, mode)).toMatchObject({
    value,
    items: [{price: value, quantity, item_category2: 'cart'}],
  });
});

it('lists a gift card by its amount at the checkout', () => {
  expect(beginCheckoutSerializer({total: 1800, items: [pizza, giftCard], appliedPromos: []})).toMatchObject({
    coupon: '',
    items: [{item_id: '1103'}, {item_id: '7', item_category: 'giftcard', item_variant: 'gift-300', price: 300}],
  });
});

it("completes the order's lines from the cart, and doesn't take a gift card for an offer", () => {
  const items = [{menuableId: 1103, quantity: 2}, {offerId: 501}, {amount: 300}, {menuableId: 5, name: 'Salsa'}];
  const taxes = [10, 5].map(charge => ({description: 'IVA', value: 13, charge}));
  expect(purchaseSerializer([combo, pizza, giftCard], {...order, items, taxes})).toMatchObject({
    transaction_id: '9',
    tax: 15,
    items: [
      {item_variant: 'family-thin', quantity: 2},
      {item_name: 'Dúo'},
      {item_category: 'giftcard'},
      {item_id: '5', item_name: 'Salsa'},
    ],
  });
});

it.each([
  ['pa', 'USD', 'PAB'],
  ['cl', 'CLP', 'CLP'],
])('reports in the currencies of %s', (country, currency, facebookCurrency) => {
  const serializers = inCountry(country, () => require('./serializers') as typeof import('./serializers'));
  expect(serializers.addCartSerializer(pizza).currency).toBe(currency);
  expect(serializers.fbPurchaseSerializer(order).currency).toBe(facebookCurrency);
});

it('describes a viewed product by its selected variant', () => {
  const item = {menuableId: 110, menuableType: 'Pizza', menuable: {category: 'pizza'}, selectedVariantId: 2};
  const variants = [
    {id: 1, price: 100, menuable: {productName: 'Pepperoni', size: 'medium', crust: 'thin'}},
    {id: 2, price: 200, menuable: {productName: 'Pepperoni', size: 'family', crust: 'thin'}},
  ];
  expect(EVENTS.VIEW_ITEM(serializeItemForViewItem({item, variants}))).toMatchObject({
    value: 200,
    items: [{item_id: '110', item_name: 'Pepperoni', item_variant: 'family-thin', item_category2: 'menu'}],
  });
});

it('reports the same price for an upgrade and for undoing it', () => {
  const variant = {menuableId: 1104, deltaPrice: 300};
  const line = {...pizza, quantity: 2};
  const undone = {...line, upsellingVariantUndo: {variant, undo: {menuableId: 1103, deltaPrice: -300}}};
  const expected = {upgradeId: 1104, upgradePrice: 600};
  expect(EVENTS.UPSELLING_ADDED({...line, upsellingVariant: variant})).toMatchObject(expected);
  expect(EVENTS.UPSELLING_REMOVED(undone)).toMatchObject(expected);
});

it('builds event names from the route and the offer, and sends neither the route nor the type', () => {
  const offer = {name: 'Dúo', offerType: 'Combo', position: 0, variant: 'Clásica ★ 2×1'};
  expect(EVENTS.CHANGE_OFFER_VARIANT({...offer, currentRoute: 'Promotions', type: 'Offer'})).toEqual({
    ...offer,
    eventName: 'promotions_offer_clasica_2_1',
    description: expect.any(String),
    step: 'promotions',
    eventType: 'active',
  });
  expect(EVENTS.ACTIVE_ITEM({...offer, currentRoute: 'Promotions', itemType: 'Offer'}).eventName).toBe(
    'promotions_offer_0',
  );
  expect(EVENTS.ADD_ITEM_TO_CART({currentRoute: 'Home', itemType: 'pizza', name: 'Ñ'}).eventName).toBe(
    'home_pizza_n_add',
  );
});

it.each([
  [[1], [1, 1], 1],
  [[1, 1], [1, 2], 1],
  [[2], [1], -1],
  [[1, 1, 1], [1, 2], -1],
])('finds the added line when quantities go from %j to %j', (before, after, index) => {
  const [previous, lines] = [before, after].map(list => list.map(quantity => ({quantity})));
  expect(addedProduct(lines!, previous!)).toBe(lines![index]);
});

it('sees a change on either half', () => {
  const halves = (right: number) => ({left: {ingredients: [{id: 1}]}, right: {ingredients: [{id: right}]}});
  expect(hasSameValuesByHalves(halves(2), halves(2))).toBe(true);
  expect(hasSameValuesByHalves(halves(2), halves(3))).toBe(false);
  expect(hasSameValuesByHalves({}, {})).toBe(false);
});

it("doesn't take the cart's tab for the cart review", () => {
  const stack = (...routes: RouteState[]): NavigatorState => ({index: 0, routes});
  const route = (name: RouteState['name'], state?: NavigatorState): RouteState => ({key: name, name, state});
  const home = route('Home', stack(route('Menu'), route('CheckOrder')));
  const onMenu = stack(route('MainStack', stack(home)));
  const overCheckout = stack(route('MainStack', stack(home, route('Cart'))), route('CheckOrder'));

  expect([isModalLocationCheckOrder(onMenu), getPromoSellingLocation(onMenu)]).toEqual([false, 'Cart']);
  expect([isModalLocationCheckOrder(overCheckout), getPromoSellingLocation(overCheckout)]).toEqual([true, 'CheckOut']);
});
