import '@/config/i18n';
import type {Picture} from '@/store/menu/types';
import type {Ingredient, PizzaSide, PizzaVariant} from '@/store/pizza/types';
import DefaultPizza from '@drawings/make_your_own_pizza.svg';

import {placeBubble} from './components/Ingredients/components/IngredientCheckboxList/components/IngredientCheckbox/PortionTooltip';
import {getPriceLine} from './components/VariantSelector/variants';
import {changeSelection} from './edits';
import {getPizzaImage, transformPizzaVariants} from './utils';

const ham = (side?: PizzaSide): Ingredient => ({id: 1, name: 'Jamón', category: 'meat', side});
const bacon: Ingredient = {id: 2, name: 'Tocino', category: 'meat', side: 'all'};

it.each([
  ['puts a new topping first', [bacon], ham('all'), false, [ham('all'), bacon]],
  ['moves a topping to a half', [bacon, ham('all')], ham('left'), true, [bacon, ham('left')]],
  [
    'orders what was on both halves only once',
    [ham('left'), bacon, ham('right')],
    ham('all'),
    true,
    [ham('all'), bacon],
  ],
  ['removes a topping from both halves', [ham('left'), bacon, ham('right')], ham(), true, [bacon]],
])('%s', (_name, selection, record, wasSelected, expected) => {
  expect(changeSelection(selection, {record, wasSelected})).toEqual(expected);
});

it("keeps a half's own topping by halves when it goes on the whole pizza", () => {
  const change = {record: ham('all'), wasSelected: true, recipes: {left: [ham('left')]}};

  expect(changeSelection([ham('left')], change)).toEqual([ham('left'), ham('right')]);
});

it.each([
  [{delta: 500}, /^\+ \D*500/],
  [{delta: -500}, /^[^+]*-\D*500/],
  [{price: 900}, /^[^+]*900/],
  [{delta: 500, price: 900}, /^$/],
  [{delta: 0}, /^$/],
])('shows the price of a capsule with %j', (amounts, expected) => {
  expect(getPriceLine({id: 1, name: '', ...amounts}) ?? '').toMatch(expected);
});

it.each([
  [659, 'right'],
  [660, 'left'],
])('keeps the tooltip within a narrow column of a wide window after a press at %d', (touchX, side) => {
  const tile = {x: 116, y: 600, width: 84, height: 84, layer: {x: 500, y: 0, width: 320, height: 640}};

  const {placement, bubble} = placeBubble(tile, 4, touchX);

  expect(placement).toBe(side);
  expect(bubble.left).toBeGreaterThan(0);
  expect(bubble.left).toBeLessThan(200);
  expect(bubble.top).toBeLessThan(460);
});

it('finds a variant by size and crust, and the later of two', () => {
  const variants = ['thin', 'traditional', 'thin'].map(
    (crust, menuableId) => ({menuableId, menuable: {size: 'family', crust}}) as PizzaVariant,
  );

  expect(transformPizzaVariants(variants)).toEqual({family: {thin: variants[2], traditional: variants[1]}});
});

it('shows the large app photo, or else an illustration', () => {
  const picture = (category: string, large: string) => ({category, thumbnails: {large}}) as Picture;

  expect(getPizzaImage({pictures: [picture('photo', 'a'), picture('photo_app', 'b')]})).toEqual({uri: 'b'});
  expect(getPizzaImage({pictures: [picture('photo_app', '')]})).toBe(DefaultPizza);
});
