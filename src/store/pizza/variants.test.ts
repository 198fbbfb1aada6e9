import {chosen, menuPizza} from '@test/pizzaRecords';

import type {PizzaOptionGroup} from './types';
import {
  findSingleVariantSelectedIndex,
  getAvailableVariantsFromComposition,
  getDefaultPizzaVariant,
  getPizzaVariantsWithDelta,
  getPresetPizzaVariant,
  getVariantsWithDelta,
} from './variants';

const variants = getVariantsWithDelta(menuPizza(1, 'pizza').variants);
const KEYS = {sizesKeys: ['family', 'medium'], crustsKeys: ['thin', 'traditional']};
const CHOICES = {sizes: ['medium', 'family', 'personal'], crusts: ['traditional', 'thin'], variants, ...KEYS};

const shown = ({items}: PizzaOptionGroup) => items.map(({option, delta}) => `${option} ${delta}`).join(', ');

test('a hidden variant is neither offered nor the base of the price differences', () => {
  const offered = getVariantsWithDelta([{price: 900}, {price: 100, menuable: {hidden: true}}, {price: 600}]);
  expect(offered).toEqual([
    {price: 600, delta: 0},
    {price: 900, delta: 300},
  ]);
});

test.each([
  ['medium', false, 'medium 0, family 2000', 'traditional 0'],
  // Its id is the position of "medium", which must not make it match.
  ['family', false, 'medium 0, family 2000', 'traditional 0, thin 1000'],
  ['family', true, 'medium 6000, family 8000', 'traditional 0, thin 1000'],
  ['personal', false, 'medium 0, family 2000', 'traditional 0'],
])('the choices with %s selected, full prices: %s', (size, showPriceInsteadDelta, sizes, crusts) => {
  const groups = getPizzaVariantsWithDelta({...CHOICES, selectedSizes: chosen(size), showPriceInsteadDelta});
  expect([shown(groups.sizes), shown(groups.crusts)]).toEqual([sizes, crusts]);
});

test("crusts of the same price are in the catalogue's order", () => {
  const {crusts} = getPizzaVariantsWithDelta({
    ...CHOICES,
    variants: variants.map(variant => ({...variant, delta: 0})),
    selectedSizes: chosen('family'),
  });
  expect(shown(crusts)).toBe('thin 0, traditional 0');
});

test('an ingredient, which has no key, is found by its id', () => {
  expect(findSingleVariantSelectedIndex([{id: 4}, {id: 7}], [{id: 7}])).toBe(1);
});

test.each([
  ["the country's default", {}, {}, 'family thin'],
  ["the product's own", {size: 'family', crust: 'traditional'}, {}, 'family traditional'],
  ["the cart line's", {size: 'family', crust: 'thin'}, {size: 'medium', crust: 'traditional'}, 'medium traditional'],
  ['the default, if the line has no crust', {}, {size: 'medium'}, 'family thin'],
  ["the size's first crust, if the pair isn't sold", {size: 'family', crust: 'brie'}, {}, 'family traditional'],
  ["the cheapest, if the size isn't sold", {size: 'personal', crust: 'thin'}, {}, 'medium traditional'],
])('a pizza starts with %s', (_name, product, line, expected) => {
  const settings = {defaultPizzaVariantSize: 'family', defaultPizzaVariantCrust: 'thin'};
  const {size, crust} = getDefaultPizzaVariant(
    variants,
    getPresetPizzaVariant(settings, product, line),
    KEYS.sizesKeys,
  );
  expect([...size, ...crust].map(({option}) => option).join(' ')).toBe(expected);
});

test("a size that the catalogue doesn't know isn't offered", () => {
  expect(getAvailableVariantsFromComposition(getDefaultPizzaVariant(variants, {}, ['family'])).sizes).toEqual([
    'family',
  ]);
});
