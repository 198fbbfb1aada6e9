import {
  compareTwoObjects,
  filterByProp,
  hasUndefinedValues,
  isEmptyObject,
  mergeObjects,
  sortByOrderArray,
} from './records';

it('merges at every depth, the first value that is not empty winning', () => {
  const first = {a: '', b: {c: 'x'}, e: {f: 1}};
  const second = {a: 'y', b: {c: 'z', d: 'w'}, e: 'text'};

  expect(mergeObjects([first, [second]])).toEqual({a: 'y', b: {c: 'x', d: 'w'}, e: {f: 1}});
  expect(first).toEqual({a: '', b: {c: 'x'}, e: {f: 1}});
});

it('orders and filters keys', () => {
  expect(Object.entries(sortByOrderArray({x: 1, y: 0, z: 2}, ['z', 'y', 'x']))).toEqual([
    ['z', 2],
    ['x', 1],
  ]);
  expect(Object.keys(filterByProp({x: 1, y: 0, z: 2}, ['z', 'y']))).toEqual(['y', 'z']);
  expect(filterByProp<{x: number}, 'x'>(undefined, ['x'])).toBeUndefined();
});

it.each([
  [{a: 1, b: [{c: null}]}, {b: [{c: null}], a: 1}, true],
  [{a: undefined, b: 1}, {b: 1}, true],
  [{a: null}, {}, false],
  [{a: [1, 2]}, {a: [1, 2, 3]}, false],
  [{a: 1}, {a: '1'}, false],
  [{a: {}}, {a: null}, false],
])('compares %j with %j: %s', (one, other, isSame) => {
  expect(compareTwoObjects(one, other)).toBe(isSame);
  expect(compareTwoObjects(other, one)).toBe(isSame);
});

it.each([
  [null, true],
  ['text', true],
  [0, true],
  [[], true],
  [{}, true],
  [{a: undefined}, false],
  [[0], false],
])('finds %j empty: %s', (value, isEmpty) => {
  expect(isEmptyObject(value)).toBe(isEmpty);
});

it('tells an unset value from a missing one', () => {
  expect([hasUndefinedValues({a: undefined}), hasUndefinedValues({a: null}), hasUndefinedValues({})]).toEqual([
    true,
    false,
    false,
  ]);
});
