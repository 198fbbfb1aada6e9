import type {PizzaSide} from '@/store/pizza/types';

import {
  getSelectedItem,
  getSelectedItems,
  getSelectedItemsWithTooltip,
  getSingleOptionSelectedItems,
  isItemDisabled,
} from './selection';

/** "1 left" is item 1 on the left half. */
const read = (text: string) => {
  const [id, side] = text.split(' ');
  return {id: Number(id), side: side as PizzaSide};
};
const write = (selection: readonly {id: number; side?: PizzaSide}[]) => selection.map(({id, side}) => `${id} ${side}`);

it.each<[string[], string, PizzaSide | undefined, string[]]>([
  [['1 all'], '2 all', undefined, ['2 all']],
  [['3 right', '1 left'], '2 left', 'left', ['3 right', '2 left']],
  [['3 right'], '2 left', 'left', ['3 right', '2 left']],
])('allows one choice per side: %j and then %s', (selection, pressed, side, expected) => {
  expect(write(getSingleOptionSelectedItems(side, false, read(pressed), selection.map(read)))).toEqual(expected);
});

it('tells an item on one half from the same on the other, in a list with a side', () => {
  const selection = ['1 left', '1 right', '2 right'].map(read);

  expect(getSelectedItem(selection, {id: 2}, 'left')).toBeUndefined();
  expect(getSelectedItem(selection, {id: 2})).toBe(selection[2]);
  expect(write(getSelectedItems(selection, {id: 1}, 'right'))).toEqual(['1 left', '2 right']);
  expect(write(getSelectedItems(selection, {id: 1}))).toEqual(['2 right']);
  expect(write(getSelectedItemsWithTooltip(selection, read('2 left')))).toEqual(['1 left', '1 right', '2 left']);
});

it('enables ingredients by category and id, and everything else by its key', () => {
  const olive = {id: 1, category: 'vegetables'};
  expect(isItemDisabled([olive], {...olive, option: 'olive'})).toBe(false);
  expect(isItemDisabled([olive], {...olive, category: 'sauce'})).toBe(true);
  expect(isItemDisabled(['home', 'work'], {id: 1, option: 'work'})).toBe(false);
  expect(isItemDisabled(['home', 'work'], {id: 1, option: 'couple'})).toBe(true);
});
