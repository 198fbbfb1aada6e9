import '@/config/i18n';

import type {CheckboxItem} from '@/app/components/CustomCheckboxList/selection';

import {getRow, type RowRules} from './rows';

const ham = {id: 1, name: 'Jamón', category: 'meat', priceModifier: true, delta: 900};
const onion = {id: 2, name: 'Cebolla', category: 'vegetable', isDefaultIngredient: true, defaultIngredientDelta: 900};
const tomato = {id: 3, name: 'Tomate', category: 'base_sauce', isDefaultIngredient: true};
const family = {id: 0, name: 'Familiar', option: 'family', delta: 0};

const toppings: RowRules = {multiOption: true, enabledTooltip: true, enabledTooltipSide: 'left'};
const on = (item: CheckboxItem, quantity = 1): CheckboxItem[] => [{...item, side: 'left', quantity}];

type Case = [name: string, item: CheckboxItem, selection: CheckboxItem[], rules: RowRules, row: object];

it.each<Case>([
  ['an extra', ham, [], toppings, {name: 'Jamón', price: '+ $ 900', selected: false, portion: undefined}],
  ['a double extra', ham, on(ham, 2), toppings, {price: '+ $ 1.800', selected: true, portion: 2}],
  ['an extra of the other half', ham, [{...ham, side: 'right', quantity: 2}], toppings, {selected: false}],
  ['an extra that has become free', {...ham, delta: undefined}, on(ham, 2), toppings, {price: undefined}],
  ["a recipe's ingredient", onion, on(onion), toppings, {price: undefined, portion: 1}],
  ["a recipe's ingredient, doubled", onion, on(onion, 2), toppings, {price: '+ $ 900'}],
  ['one that may not be doubled', onion, on(onion), {...toppings, singleDefaults: true}, {portion: undefined}],
  ['one that is not for halves', {...ham, unavailableForHalves: true}, on(ham), toppings, {portion: undefined}],
  ['a paid option', ham, [], {}, {name: 'Jamón*'}],
  ['the cheapest size', family, [], {}, {price: undefined}],
  ['a size with its price', {...family, delta: 9990}, [], {showPriceInsteadDelta: true}, {price: '$ 9.990'}],
  ['a size chosen in another list', family, [{...family, id: 4}], {}, {selected: true}],
  ['a size in the place of the chosen one', family, [{...family, option: 'medium'}], {}, {selected: false}],
])('shows %s', (_name, item, selection, rules, row) => {
  expect(getRow(item, selection, rules)).toMatchObject(row);
});

const free = {isLocked: false, disabled: false, paused: false};
const locked = {isLocked: true, disabled: true, selected: false};
const full = {...toppings, reachedMaxIngredients: true};
const disabled = {...toppings, disabled: true};
const withoutBase = {...toppings, disableByBaseSelection: true};

it.each<Case>([
  ['one more than the maximum', ham, [], full, {isLocked: false, disabled: true}],
  ['a chosen one at the maximum', ham, on(ham), full, free],
  ['an option at the maximum', tomato, [], {...full, multiOption: false}, free],
  ['an extra without a base', ham, [], withoutBase, {isLocked: false, disabled: true}],
  ['a chosen one without a base', ham, on(ham), withoutBase, {selected: true, disabled: false, paused: true}],
  ['an extra of a disabled list', ham, on(ham), disabled, locked],
  ["the recipe's topping in a disabled list", onion, on(onion), disabled, free],
  ["the recipe's sauce in a disabled list", tomato, on(tomato), disabled, locked],
  ['a preselected one', ham, on({...ham, preselected: true}), toppings, locked],
  ['a size when none is enabled', family, [family], {enabledItems: []}, locked],
])('decides whether %s can be pressed', (_name, item, selection, rules, row) => {
  expect(getRow(item, selection, rules)).toMatchObject(row);
});
