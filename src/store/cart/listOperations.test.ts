import * as fc from 'fast-check';

import {added, giftCard, halves, HAM, offer, ONION, pizza, product, removed} from '@test/cartLines';

import {actions} from './actionTypes';
import {itemsSerializer} from './conversions';
import {countUnits} from './helpers';
import {isSameCartItem} from './identity';
import {
  addCartItem,
  applyEdit,
  removeAllCartItem,
  removeCartItem,
  removeItemsWithRules,
  replaceCartItem,
} from './listOperations';
import type {CartItem} from './types';

const WATER = product(221);
const RULE: CartItem = {appliedPromos: [{type: 'Rule', id: 601}]};
const sauce = (menuableId: number): CartItem => ({side: {menuableId, menuableType: 'Complement', name: 'Pesto'}});
const changed = (...ingredients: ReturnType<typeof added>[]) => pizza(1101, {ingredients});
const times = (quantity: number, line: CartItem) => ({...line, quantity});

it.each<[string, CartItem, CartItem, boolean]>([
  ['changes in another order', changed(added(HAM), added(ONION)), changed(added(ONION), added(HAM)), true],
  ['an ingredient added or removed', changed(added(HAM)), changed(removed(HAM)), false],
  ['a single or a double portion', changed(added(HAM)), changed(added(HAM, 2)), false],
  ['no changes or an empty list', changed(), pizza(1101), false],
  ['a topping on either half', pizza(1101, halves([added(HAM)])), pizza(1101, halves([], [added(HAM)])), false],
  ['one id of two types', product(1), pizza(1), false],
  ['two sauces', product(211, sauce(240)), product(211, sauce(241)), false],
  ['null and absent', {...WATER, side: null, halves: null, ingredients: null} as never, WATER, true],
  ['points or money', {...WATER, withLoyalty: true, pointsSpent: 100}, WATER, false],
  ['rewards', {...WATER, withLoyalty: true, pointsSpent: 200}, {...WATER, withLoyalty: true, pointsSpent: 100}, true],
  ['a rule price or the usual one', {...WATER, ...RULE}, WATER, false],
  ['two gift cards', giftCard(1), giftCard(2), false],
  ['a gift card and an offer', giftCard(1), offer(501), false],
  ['equal offers', offer(501, changed(added(HAM)), WATER), offer(501, changed(added(HAM)), WATER), true],
  ['offers with and without a step', offer(501, pizza(1101), WATER), offer(501, pizza(1101)), false],
  ['offers that add or remove', offer(501, changed(added(HAM))), offer(501, changed(removed(HAM))), false],
  [
    'offers that differ on a half',
    offer(501, pizza(1101, halves([added(HAM)]))),
    offer(501, pizza(1101, halves([removed(HAM)]))),
    false,
  ],
])('tells whether lines are the same: %s', (_case, one, other, isSame) => {
  expect([isSameCartItem(one, other), isSameCartItem(other, one)]).toEqual([isSame, isSame]);
});

it.each<[string, CartItem, CartItem[], CartItem[]]>([
  ['raises the equal line', WATER, [product(1), WATER], [product(1), times(3, WATER)]],
  [
    'names a new line after its side',
    product(211, sauce(240)),
    [],
    [product(211, {...sauce(240), quantity: 2, variantName: 'Pesto'})],
  ],
  ['never merges a rule line', {...WATER, ruleId: 601}, [WATER], [WATER, {...times(2, WATER), ruleId: 601}]],
  ['gives a gift card no quantity', giftCard(1), [], [giftCard(1)]],
  ['takes a gift card once', giftCard(1), [giftCard(1)], [giftCard(1)]],
  [
    'finds a half-and-half pizza that was sent by halves',
    pizza(1101, {...halves([added(HAM)]), ingredients: [added(ONION)]}),
    [pizza(1101, halves([added(HAM), added(ONION)], [added(ONION)]))],
    [times(3, pizza(1101, halves([added(HAM), added(ONION)], [added(ONION)])))],
  ],
])('adding two units %s', (_case, item, lines, expected) => {
  expect(addCartItem({item, quantity: 2}, lines)).toEqual(expected);
});

it.each<[string, CartItem, CartItem[], CartItem[]]>([
  ['lowers the quantity', times(3, WATER), [times(3, WATER)], [times(2, WATER)]],
  ['drops the last unit', WATER, [WATER], []],
  ['drops a gift card', giftCard(2), [giftCard(1), giftCard(2)], [giftCard(1)]],
  ['ignores what is not there', product(1), [WATER], [WATER]],
  ['spares an equal line with another quantity', WATER, [times(3, WATER), WATER], [times(3, WATER)]],
  [
    'takes the pressed one of two equal lines',
    {...times(2, WATER), cartIndex: 1},
    [times(2, WATER), times(2, WATER)],
    [times(2, WATER), WATER],
  ],
  ['takes one unit for an outdated record', WATER, [times(3, WATER)], [times(2, WATER)]],
])('removing a unit %s', (_case, item, lines, expected) => {
  expect(removeCartItem({item}, lines)).toEqual(expected);
});

it('replaces only the line at the index, which keeps its quantity unless one is given', () => {
  const lines = [WATER, times(3, product(1))];
  expect(replaceCartItem({item: product(2)}, lines, 1)).toEqual([WATER, times(3, product(2))]);
  expect(replaceCartItem({item: product(2), quantity: 2}, lines, 1)).toEqual([WATER, times(2, product(2))]);
  expect(replaceCartItem({item: product(2)}, lines, 2)).toEqual(lines);
});

describe('undoing a rule', () => {
  const ruled = {...WATER, ...RULE, ruleId: 601};
  const reward = {...WATER, withLoyalty: true, pointsSpent: 100};

  it.each<[string, CartItem[], CartItem[]]>([
    ['folds the line into its twin, last', [ruled, times(2, WATER), product(1)], [product(1), times(3, WATER)]],
    ["leaves the product's other lines alone", [reward, ruled, WATER], [reward, times(2, WATER)]],
    ['makes a line without a twin plain, in its place', [ruled, reward], [WATER, reward]],
    ['loses no unit', [times(2, ruled), ruled, WATER], [times(4, WATER)]],
  ])('%s', (_case, lines, expected) => {
    expect(removeItemsWithRules(lines)).toEqual(expected);
  });

  it.each([
    [actions.REMOVE_CART_ITEM, [pizza(1103), WATER]],
    [actions.REMOVE_ALL_CART_ITEM, [WATER]],
  ])('still makes the refused edit %s', (type, expected) => {
    const item = times(2, pizza(1103));
    expect(applyEdit({type: actions.REMOVE_ITEMS_WITH_RULES, refused: {type, item}}, [item, ruled])).toEqual(expected);
  });
});

describe('for any cart', () => {
  const changes = fc.subarray([added(HAM), removed(ONION), added(ONION, 2)]);
  const anyPizza = fc.oneof(
    changes.map(ingredients => changed(...ingredients)),
    fc.tuple(changes, changes).map(([left, ingredients]) => pizza(1101, {...halves(left), ingredients})),
  );
  const anyItem = fc.oneof(
    anyPizza,
    anyPizza.map(chosen => offer(501, chosen, WATER)),
    fc.constantFrom(WATER, {...WATER, ...RULE}, {...WATER, withLoyalty: true}, product(211, sauce(240))),
  );
  const anyCart = fc
    .array(fc.tuple(fc.integer({min: 1, max: 3}), anyItem), {minLength: 1})
    .map(entries =>
      itemsSerializer(entries.map(([quantity, item]) => times(quantity, item))).map(line => Object.freeze(line)),
    );
  const holds = (check: (lines: CartItem[], item: CartItem, position: number) => void) =>
    fc.assert(
      fc.property(anyCart, anyItem, fc.nat(), (lines, item, n) =>
        check(Object.freeze(lines) as CartItem[], item, n % lines.length),
      ),
      {seed: 15, numRuns: 300},
    );

  it('the same item added again makes no further line', () =>
    holds((lines, item) => {
      const once = itemsSerializer(addCartItem({item}, lines));
      const twice = addCartItem({item}, once);
      expect([twice.length, countUnits(twice)]).toEqual([once.length, countUnits(lines) + 2]);
    }));

  it('plus and then minus on a line changes nothing', () =>
    holds((lines, _item, cartIndex) => {
      const more = addCartItem({item: {...lines[cartIndex], cartIndex}}, lines);
      expect(removeCartItem({item: {...more[cartIndex], cartIndex}}, more)).toEqual(lines);
    }));

  it('deleting a line leaves all the others', () =>
    holds((lines, _item, cartIndex) => {
      const rest = lines.filter((_line, index) => index !== cartIndex);
      expect(removeAllCartItem({item: {...lines[cartIndex], cartIndex}}, lines)).toEqual(rest);
    }));

  it('undoing the rules keeps every unit and no rule', () =>
    holds(lines => {
      const plain = removeItemsWithRules(lines);
      expect([countUnits(plain), plain.some(line => line.appliedPromos)]).toEqual([countUnits(lines), false]);
    }));
});
