import * as fc from 'fast-check';

import {camelKeys} from '@/utils/keys';

import {PIZZAS} from '../../../sandbox/seed/pizzas';
import {builderOf} from '../../../test/pizzaBuilder';
import {type Shop, withCart} from '../../../test/withCart';
import type {CartItem} from '../cart/types';

import {isReplacement} from './ingredients';
import type {IngredientChange, PizzaSide} from './types';

let shop: Shop;
withCart(opened => (shop = opened));

const RUNS = Number(process.env.PIZZA_RUNS ?? 120);
const OWN_PIZZA = 100;
const HALVES = ['left', 'right'] as const;
const BASE = [801, 803, 805];
const OPTIONS = [...BASE, 802, 804, 806];
const WELL_DONE = 861;
const TOPPINGS = [811, 812, 813, 821, 822, 824, 826, 832, 841, WELL_DONE];
/** The store has run out of the onion of pizza 140. */
const MISSING = {pizzaId: 140, id: 822};

const pizzaIds = fc.constantFrom(110, 120, 130, 140, 140, 163, 164);
const plans = fc.record({
  kind: fc.constantFrom('whole', 'changed on a half', 'half-and-half', 'own'),
  pizzaId: pizzaIds,
  halfIds: fc.tuple(fc.oneof(pizzaIds, fc.constant(OWN_PIZZA)), pizzaIds),
  variant: fc.constantFrom(['medium', 'thin'], ['family', 'traditional'], ['family', 'stuffed'], ['extra_large']),
  edits: fc.array(
    fc.record({
      id: fc.constantFrom(...OPTIONS, ...TOPPINGS, ...TOPPINGS),
      portions: fc.constantFrom(0, 1, 1, 2),
      side: fc.constantFrom<PizzaSide>('all', 'left', 'right'),
    }),
    {maxLength: 8},
  ),
  replacement: fc.constantFrom(undefined, 821, 826),
  units: fc.integer({min: 1, max: 3}),
  /** A line of a repeated order has been through the back end. */
  isRepeated: fc.boolean(),
});

type Plan = typeof plans extends fc.Arbitrary<infer Value> ? Value : never;

const build = async ({kind, pizzaId, halfIds, variant: [size, crust], edits, replacement}: Plan) => {
  const {dispatch, creators} = shop;
  const builder = builderOf(shop, 0, {priceCalculationEnabled: false});
  if (kind === 'half-and-half') {
    await dispatch(creators.pizza.setDefaultCustomPizzaValues(true));
    await dispatch(creators.pizza.setHalfVariantValues(halfIds[0], 'left'));
    await dispatch(creators.pizza.setHalfVariantValues(halfIds[1], 'right'));
  } else {
    await dispatch(creators.pizza.setCurrentPizzaValues(pizzaId, {isCustom: kind === 'own'}));
  }
  builder.setSize(size);
  if (crust) builder.setCrust(crust);

  for (const {id, portions, side} of edits) {
    const isOption = OPTIONS.includes(id);
    const quantity = isOption || (id === WELL_DONE && portions) ? 1 : portions;
    if (kind === 'half-and-half') {
      builder.put(id, quantity, side === 'all' ? 'left' : side);
    } else if (isOption || kind === 'whole') {
      builder.put(id, quantity);
    } else {
      // A topping is on the whole pizza or on one half, never both.
      for (const other of ['all', ...HALVES] as const) builder.put(id, other === side ? quantity : 0, other);
    }
  }
  if (replacement) builder.replaceMissingWith(replacement);
};

const sorted = (portions: number[]) => portions.sort((one, other) => one - other);

/** What the builder shows: on each half a pizza, and an ingredient's id for each portion of it. */
const readBuilder = () => {
  const builder = builderOf(shop);
  const {id, leftHalfId, rightHalfId, size, crust} = builder.composition();
  const halves = HALVES.map(half => {
    const pizzaId = (half === 'left' ? leftHalfId : rightHalfId) ?? id;
    const isLacking = pizzaId === MISSING.pizzaId;
    const portions = builder
      .selection()
      .filter(entry => (entry.side === half || entry.side === 'all') && !(isLacking && entry.id === MISSING.id))
      .flatMap(entry => Array<number>(entry.quantity ?? 1).fill(entry.id));
    const free = isLacking ? shop.getState().pizza.optionalIngredient.id : undefined;
    return {pizzaId, portions: sorted(portions), free};
  });
  return {size: size?.[0]?.option, crust: crust?.[0]?.option, halves};
};

/** What the kitchen makes of a line. */
const readLine = (line: CartItem) => {
  const halves = HALVES.map(half => {
    const {menuableId = 0, ingredients = []} = line.halves?.[half] ?? line;
    const pizzaId = Math.floor(menuableId / 10);
    let portions = [...BASE, ...(PIZZAS.find(({id}) => id === pizzaId)?.recipe ?? [])];
    for (const {id, action, quantity = 1} of ingredients.filter(change => !isReplacement(change))) {
      // Each paid sauce or cheese follows the base one that it displaces.
      const gone = action === 'remove' ? id : OPTIONS.includes(id) && id - 1;
      const added = action === 'add' ? Array<number>(quantity).fill(id) : [];
      portions = [...portions.filter(other => other !== gone), ...added];
    }
    return {pizzaId, portions: sorted(portions), free: ingredients.find(isReplacement)?.id};
  });
  return {size: line.size, crust: line.crust, halves};
};

/** A line, whatever the order of its changes. */
const summarise = ({menuableId, quantity, total, ingredients, halves}: CartItem) => {
  const list = (changes?: IngredientChange[]) =>
    changes?.map(change => [change.action, change.id, change.quantity, isReplacement(change)].join()).sort();
  const byHalf = halves && HALVES.map(half => [halves[half].menuableId, list(halves[half].ingredients)]);
  return {menuableId, quantity, total, changes: list(ingredients), byHalf};
};

it(
  'orders the pizza that was shown, opens it again as it was, and saves it unchanged',
  async () => {
    const {dispatch, creators, lines} = shop;
    const {pizza, cart, settings} = creators;
    await shop.control.options({latency_ms: 0});
    dispatch(settings.setRemoteConfigValues({show_order_builder: true}));
    await Promise.all([dispatch(pizza.getIngredients()), dispatch(pizza.getPizzaVariants())]);
    const getPrice = async () => {
      await dispatch(pizza.getPizzaPrice());
      return builderOf(shop).price();
    };

    const roundTrip = async (plan: Plan) => {
      dispatch(cart.clearCart());
      await build(plan);
      const shown = readBuilder();
      const price = await getPrice();
      expect(await dispatch(pizza.addPizzaToCartWithQuantity(plan.units))).toBe(true);
      const line = lines()[0]!;
      expect(readLine(line)).toEqual(shown);
      expect(line).toMatchObject({price, quantity: plan.units});

      // Another pizza is looked at in between.
      await dispatch(pizza.setCurrentPizzaValues(MISSING.pizzaId));
      builderOf(shop).replaceMissingWith(825);

      await builderOf(shop).openLine(plan.isRepeated ? (camelKeys(line) as CartItem) : line);
      expect(readBuilder()).toEqual(shown);
      expect(await getPrice()).toBe(price);
      expect(await dispatch(pizza.replacePizzaFromCart(0))).toBe(true);
      expect(lines().map(summarise)).toEqual([summarise(line)]);
    };
    await fc.assert(fc.asyncProperty(plans, roundTrip), {seed: 13, numRuns: RUNS, endOnFailure: true});
  },
  RUNS * 500,
);
