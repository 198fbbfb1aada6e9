import type {MenuItem, MenuVariant} from '../menu/types';
import type {Promotion} from '../offer/types';
import type {IngredientChange} from '../pizza/types';

import {descriptionIntoCartItems, groupOrderItems, orderItemsToCartItems, validateCartItems} from './items';
import type {OrderItem} from './types';

const variant = (id: number, menuableId: number) => ({id, menuableId}) as MenuVariant;
const menuItems: MenuItem[] = [
  {id: 1, menuableId: 110, menuableType: 'Pizza', menuable: {}, variants: [variant(1, 1101), variant(2, 1102)]},
  {
    id: 2,
    menuableId: 120,
    menuableType: 'Pizza',
    menuable: {},
    variants: [variant(3, 1201)],
    ingredientsDisabled: true,
  },
  {id: 3, menuableId: 210, menuableType: 'Complement', menuable: {}, variants: [variant(4, 250), variant(5, 251)]},
];
const promotions = [{id: 501, variants: [{id: 501}, {id: 502}]}] as Promotion[];
const assortment = {menuItems, promotions, ingredients: [{id: 825, name: 'Aceitunas'}]};

const SOLD_OUT = 899;
const change = (id: number, action: IngredientChange['action'] = 'add') => ({ingredients: [{id, name: '', action}]});
const pizza = (menuableId: number, more?: object) => ({menuableId, menuableType: 'PizzaVariant' as const, ...more});
const halves = (right: ReturnType<typeof pizza>) => pizza(1201, {halves: {left: pizza(1101), right}});
const side = (sauce?: number): OrderItem => ({
  menuableId: 210,
  menuableType: 'Complement',
  quantity: 1,
  side: sauce ? {menuableId: sauce, menuableType: 'Complement'} : undefined,
});
const offer = (offerId: number, product: number): OrderItem => ({
  offerId,
  groupProducts: [{...pizza(product), offerGroupId: 1}],
});

it.each<[string, OrderItem, boolean]>([
  ['a pizza with an extra in stock', pizza(1101, change(825)), true],
  ['a size that is gone', pizza(1109), false],
  ['a sold-out extra', pizza(1101, change(SOLD_OUT)), false],
  ['a sold-out ingredient that was taken out', pizza(1101, change(SOLD_OUT, 'remove')), true],
  ['a sold-out extra on a pizza that is sold regardless', pizza(1201, change(SOLD_OUT)), true],
  ['two halves', halves(pizza(1102)), true],
  ['a sold-out extra on a half', halves(pizza(1201, change(SOLD_OUT))), false],
  ['a half that is gone', halves(pizza(1901)), false],
  ["a complement with a pizza's ID", {menuableId: 110, menuableType: 'Complement'}, false],
  ['a side whose sauce is gone', side(259), false],
  ['a gift card', {isGiftCard: true}, true],
  ['an offer that is a variant of another', offer(502, 1101), true],
  ['an offer that is gone', offer(509, 1101), false],
  ['an offer whose pizza is gone', offer(501, 1901), false],
  ['an offer without products', {offerId: 501}, false],
])('checks %s', (_name, line, isKept) => {
  expect(validateCartItems([line], assortment)).toEqual(
    isKept ? {cartItems: [line], missingItems: []} : {cartItems: [], missingItems: [line]},
  );
});

it('repeats lines with their own variant and description when one between them is missing', () => {
  const lines = [
    pizza(1102, {description: 'Familiar', quantity: 2}),
    pizza(1901, {description: 'Mediana'}),
    {...side(251), description: 'Con ajo'},
  ];
  expect(descriptionIntoCartItems(lines, orderItemsToCartItems(lines, assortment))).toMatchObject([
    {menuableId: 110, selectedVariantId: 2, quantity: 2, description: 'Familiar'},
    {menuableId: 210, selectedVariantId: 5, quantity: 1, description: 'Con ajo'},
  ]);
});

it('merges lines of the same product without changing the order', () => {
  const lines = [side(), pizza(1101), {...side(), quantity: 2}];
  expect(groupOrderItems(lines)).toEqual([{...side(), quantity: 3}, pizza(1101)]);
  expect(lines[0]).toEqual(side());
});

it.each<[string, OrderItem[]]>([
  ['modified pizzas', [pizza(1101, change(825)), pizza(1101), pizza(1101, change(825))]],
  ['sides with different sauces', [side(250), side(251)]],
  ['offers and gift cards', [offer(501, 1101), offer(501, 1101), {amount: 10}, {amount: 20}]],
])('keeps %s apart', (_name, lines) => {
  expect(groupOrderItems(lines)).toEqual(lines);
});
