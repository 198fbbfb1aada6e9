import {added, halves, HAM, offer, PEPPERONI, pizza, product, removed} from '@test/cartLines';
import {type Shop, withCart} from '@test/withCart';

import type {CartItem} from '../cart/types';

const [MOZZARELLA, VEGAN_CHEESE] = [805, 806];

let shop: Shop;
let cartCheck: typeof import('./cartCheck');
withCart(
  opened => (shop = opened),
  () => (cartCheck = require('./cartCheck')),
);

const findMissing = async (line: CartItem) =>
  (await shop.dispatch(cartCheck.findMissingInLine(line))).map(({name}) => name);

beforeEach(async () => {
  await shop.dispatch(shop.creators.pizza.getIngredients());
  for (const id of [PEPPERONI, MOZZARELLA]) await shop.control.change('ingredients', id, {disabled: true});
});

it.each<[string, CartItem, string[]]>([
  ['its recipe', pizza(1101), ['Mozzarella', 'Pepperoni']],
  [
    'its recipe, if its changes came back as null',
    pizza(1101, {ingredients: null as never}),
    ['Mozzarella', 'Pepperoni'],
  ],
  [
    'neither what was taken off nor what was replaced',
    pizza(1101, {ingredients: [removed(PEPPERONI), added(VEGAN_CHEESE)]}),
    [],
  ],
  ['each once, for both halves', pizza(1011, halves([added(VEGAN_CHEESE)], [added(HAM)])), ['Pepperoni', 'Mozzarella']],
  ['the pizza of an offer', offer(501, pizza(1201), product(221)), ['Mozzarella']],
  ['nothing for a drink', product(221), []],
])('names what a line has come to lack: %s', async (_, line, names) => {
  expect((await findMissing(line)).sort()).toEqual([...names].sort());
});

it('finds nothing when the recipe fails to load', async () => {
  await shop.control.force({path: '/pizzas/110', status: 500});
  expect(await findMissing(pizza(1101))).toEqual([]);
});
