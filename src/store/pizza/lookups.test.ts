import {MENU} from '@test/pizzaRecords';

import type {OfferProduct} from '../offer/types';

import {getBaseCustomPizza, getProductOfferGroup, shouldReloadPizzaComposition} from './lookups';

test.each([
  [false, 2, [2, 2]],
  [false, undefined, [3, 3]],
  [true, undefined, [3, 4]],
])('half-and-half: %s, id %s gives the pizza and the product sold %j', (isHalfAndHalf, id, expected) => {
  const {pizza, variants} = getBaseCustomPizza(isHalfAndHalf, MENU, id);
  expect([pizza.menuableId, variants[0]?.menuable?.productId]).toEqual(expected);
});

const STEP = [11, 12, 21, 22].map((menuableId): OfferProduct => ({
  id: menuableId,
  offerGroupId: 1,
  menuableId,
  menuableType: 'PizzaVariant',
  menuable: {productId: Math.floor(menuableId / 10)},
}));

test.each([
  [{}, 11],
  [{id: 2}, 21],
  [{id: 22, showOrderBuilder: true}, 22],
  [{selectedItem: {menuableId: 12}, showOrderBuilder: true}, 12],
  [{id: 2, showOrderBuilder: true}, undefined],
])("an offer's step asked for %j opens on variant %s", (lookup, menuableId) => {
  expect(getProductOfferGroup(STEP, lookup)?.menuableId).toBe(menuableId);
});

test.each([
  [STEP, 31, true],
  [STEP, 12, false],
  [[], 31, false],
])('a composition is reloaded only when it holds another pizza (%#)', (variants, menuableId, expected) => {
  expect(shouldReloadPizzaComposition({variants}, {menuableId})).toBe(expected);
});
