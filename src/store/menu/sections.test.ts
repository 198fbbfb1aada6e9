import '@/config/i18n';

import {menuItem, menuVariant, promotion} from '@test/menuRecords';

import {flattenMenu, hasHiddenProducts} from './lookups';
import {findSection, sectionsMenu} from './sections';

const menu = [
  menuItem(1, {category: 'sauce'}),
  menuItem(2, {category: 'specialty'}, {menuableType: 'Pizza'}),
  menuItem(3, {category: 'byop'}, {menuableType: 'Pizza'}),
  menuItem(4, {category: 'premium'}, {menuableType: 'Pizza'}),
  menuItem(5, {category: 'drink'}, {hidden: true, variants: [menuVariant(51, 900)]}),
  menuItem(6, {category: 'drink', productHide: true}),
  menuItem(7, {category: 'drink'}),
  menuItem(8, {category: 'drink'}, {variants: [menuVariant(81, 900, {hidden: true})]}),
];
const promotions = [promotion(31), promotion(32, {hidden: true})];
const sections = sectionsMenu(promotions, menu);

it('lists home, the promotions and the categories that have products', () => {
  expect(sections.map(({title}) => title)).toEqual(['Inicio', 'Promociones', 'Pizzas', 'Bebidas', 'Extras']);
  expect(sectionsMenu([], null)).toHaveLength(2);
});

it.each([
  ['home', []],
  ['promotions', [31]],
  ['pizza', [1002, 1004]],
  ['drink', [1007]],
  ['dessert', undefined],
])('shows only what is on offer in the section "%s"', (identifier, ids) => {
  expect(findSection(sections, identifier)?.data[0]!.map(({id}) => id)).toEqual(ids);
});

it.each([
  ['a visible product', {menuableId: 7, menuableType: 'Complement'}, true],
  ['a hidden product', {menuableId: 6, menuableType: 'Complement'}, false],
  ['a variant of a hidden entry', {menuableId: 51, menuableType: 'ComplementVariant'}, false],
  ['a pizza that shares its number with a hidden drink', {menuableId: 6, menuableType: 'Pizza'}, true],
  ['a hidden promotion', {offerId: 32, offerType: 'Offer'}, false],
] as const)('tells whether an order with %s is free of hidden products', (_name, line, expected) => {
  expect(hasHiddenProducts([line], menu, promotions)).toBe(expected);
});

it('indexes entries and variants by type and product id', () => {
  expect(flattenMenu(menu)).toMatchObject({Pizza2: {data: {id: 1002}}, ComplementVariant51: {data: {price: 900}}});
});
