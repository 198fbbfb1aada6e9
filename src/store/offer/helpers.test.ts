import {getPriceDifference, getTotalOfferSavings, orderSelectedOfferItems} from './helpers';
import {sortStepVariants} from './stepProducts';
import type {MatchedItem, OfferProduct, SuggestedPromo} from './types';

const item = (menuableId: number, delta = 0): MatchedItem => ({
  offerGroupId: menuableId,
  menuableType: 'PizzaVariant',
  menuableId,
  delta,
});

it('lists the steps of a line in the order of their keys as strings', () => {
  const selections = orderSelectedOfferItems({Step2: item(2), Step0: item(0), Step10: item(10)});
  expect(selections.map(({menuableId}) => menuableId)).toEqual([0, 10, 2]);
});

it.each<[string, SuggestedPromo, number]>([
  ['a percentage', {discount: 20, matchedItems: [item(1), item(2)]}, 3],
  ['a price with a surcharge', {discount: 20, price: {cents: 1000}, matchedItems: [item(1), item(2, 2)]}, 3],
  ['two units of one product', {price: {cents: 1200}, matchedItems: [item(1), item(1)]}, 8],
])('works out the saving of %s, however many lines hold a product', (_name, promotion, saving) => {
  const lines = [
    {menuableId: 1, price: 0, withLoyalty: true},
    {menuableId: 1, price: 10, quantity: 3},
    {menuableId: 2, price: 5},
    {menuableId: 1, price: 10},
  ];
  expect(getPriceDifference(promotion, lines)).toBe(saving);
});

it('counts only what the offers of a cart save', () => {
  expect(getTotalOfferSavings([{offerId: 1, priceSaved: 2}, {offerId: 2}, null, {ruleId: 1, priceSaved: 9}])).toBe(2);
});

it('sorts the products of a step by surcharge, size and crust', () => {
  const product = (id: number, size: string, crust: string, delta?: number): OfferProduct => ({
    ...item(id),
    id,
    delta,
    menuable: {size, crust},
  });
  const products = [
    product(4, 'medium', 'thick', 500),
    product(3, 'large', 'thick', 0),
    product(2, 'medium', 'thin'),
    product(1, 'medium', 'thick', 0),
  ];
  expect(sortStepVariants(products, ['medium', 'large'], ['thick', 'thin']).map(({id}) => id)).toEqual([1, 2, 3, 4]);
});
