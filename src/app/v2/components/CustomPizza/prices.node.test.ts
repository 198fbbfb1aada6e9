import * as fc from 'fast-check';

import '@/config/i18n';
import type {Ingredient} from '@/store/pizza/types';
import {builderOf} from '@test/pizzaBuilder';
import {type Shop, withCart} from '@test/withCart';

import {sheetPizzaSelector} from './selectors';

let shop: Shop;
let changeTopping: typeof import('./edits').changeTopping;
withCart(
  opened => (shop = opened),
  () => (changeTopping = require('./edits').changeTopping),
);

const getTiles = () => sheetPizzaSelector(shop.getState()).ingredients.flatMap(({items}) => items);
const isSelected = (id: number) =>
  builderOf(shop)
    .selection()
    .some(entry => entry.id === id);

const WHOLE = [{side: 'all', quantity: 1}, {side: 'all', quantity: 2}, {}] as const;
const HALVES = [
  {side: 'left', quantity: 1},
  {side: 'right', quantity: 1},
] as const;

/** Presses a tile, and then its tooltip or its remove badge. */
const choose = (id: number, portion: Pick<Ingredient, 'side' | 'quantity'>) => {
  const tile = getTiles().find(item => item.id === id)!;
  if (!isSelected(id)) shop.dispatch(changeTopping(tile.category!, {...tile, side: 'all', quantity: 1}, false));
  if (portion.quantity !== 2 || !tile.isSingleOnly)
    shop.dispatch(changeTopping(tile.category!, {...tile, ...portion}, true));
};

const openFromMenu = (id: number) => () => shop.dispatch(shop.creators.pizza.setDefaultEditPizzaValues({id}));

const openHalves = async () => {
  const {dispatch, creators} = shop;
  await dispatch(creators.pizza.setDefaultCustomPizzaValues(true));
  await dispatch(creators.pizza.setHalfVariantValues(110, 'left'));
  await dispatch(creators.pizza.setHalfVariantValues(120, 'right'));
};

beforeEach(async () => {
  await shop.control.options({latency_ms: 0});
  shop.dispatch(shop.creators.settings.setRemoteConfigValues({show_order_builder: true}));
  await shop.dispatch(shop.creators.pizza.getPizzaVariants());
  await shop.dispatch(shop.creators.pizza.getIngredients());
});

it.each<[string, () => Promise<unknown>, boolean]>([
  ['a specialty', openFromMenu(163), false],
  ["the customer's own pizza", openFromMenu(100), false],
  ['a specialty, changed on its halves', openFromMenu(163), true],
  ['their own pizza, changed on its halves', openFromMenu(100), true],
  ['a half-and-half', openHalves, true],
])(
  'the tiles of %s show all that its extras cost',
  async (_name, open, withHalves) => {
    const edit = fc.tuple(
      fc.constantFrom(811, 812, 821, 822, 831, 841, 842),
      fc.constantFrom<Pick<Ingredient, 'side' | 'quantity'>>(...WHOLE, ...(withHalves ? HALVES : [])),
    );
    const property = fc.asyncProperty(fc.array(edit, {minLength: 2, maxLength: 6}), async plan => {
      await open();
      const plain = await builderOf(shop).price();
      for (const [id, portion] of plan) choose(id, portion);

      const charged = (await builderOf(shop).price()) - plain;
      const shown = getTiles().reduce((sum, {id, price = 0}) => sum + (isSelected(id) ? price : 0), 0);
      expect(shop.getState().pizza.priceError).toBeFalsy();
      // The back end lets one half use the free extras that the other has left over, which the tiles don't promise.
      if (withHalves) expect(shown).toBeGreaterThanOrEqual(charged);
      else expect(shown).toBe(charged);
    });
    await fc.assert(property, {seed: 13, numRuns: 15, endOnFailure: true});
  },
  60_000,
);

it("shows no price on a free sauce or on a recipe's topping that is kept on one half", async () => {
  await openFromMenu(163)();
  choose(811, {side: 'left', quantity: 1});
  const {pizzaOptions} = sheetPizzaSelector(shop.getState());

  expect(getTiles().find(({id}) => id === 811)?.price).toBeUndefined();
  expect(pizzaOptions.flatMap(({items}) => items.filter(({delta}) => delta).map(({id}) => id))).toEqual([
    802, 804, 806,
  ]);
});

it("offers no double portion of a half's own toppings, or of a preference", async () => {
  await openHalves();

  expect(getTiles().flatMap(({id, isSingleOnly}) => (isSingleOnly ? id : []))).toEqual([811, 821, 823, 825, 861]);
});
