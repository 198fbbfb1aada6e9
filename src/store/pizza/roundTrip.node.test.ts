import * as fc from 'fast-check';

import {camelKeys} from '@/utils/keys';
import {PIZZAS} from '@sandbox/seed/pizzas';
import {builderOf} from '@test/pizzaBuilder';
import {type Shop, withCart} from '@test/withCart';

import type {CartItem} from '../cart/types';

import {isReplacement} from './ingredients';
import {findSoldOut} from './missingIngredients';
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
const MOZZARELLA = 805;
/** What the customer takes in place of a missing ingredient of that category. It never runs out. */
const REPLACEMENTS: Record<string, number> = {meat: 814, vegetable: 827, base_cheese: 806};

const pizzaIds = fc.constantFrom(110, 120, 130, 140, 140, 163, 164);
const stock = fc.uniqueArray(fc.constantFrom(MOZZARELLA, 811, 812, 821, 823, 825, 826), {maxLength: 4});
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
  /** What the store has run out of when the pizza is built, and when it is opened from the cart. */
  soldOut: stock,
  soldOutLater: fc.oneof(fc.constant(undefined), stock),
  /** Whether each question is answered with a replacement. */
  replaces: fc.array(fc.boolean(), {minLength: 12, maxLength: 12}),
  units: fc.integer({min: 1, max: 3}),
  /** A line of a repeated order has been through the back end. */
  isRepeated: fc.boolean(),
});

type Plan = typeof plans extends fc.Arbitrary<infer Value> ? Value : never;

let soldOut: readonly number[] = [];

/** The store runs out of these, and has everything else again. */
const stockAllBut = async (ids: readonly number[]) => {
  const changed = [...ids.filter(id => !soldOut.includes(id)), ...soldOut.filter(id => !ids.includes(id))];
  for (const id of changed) await shop.control.change('ingredients', id, {disabled: ids.includes(id)});
  soldOut = ids;
};

const isInRecipe = (pizzaId: number, id: number) =>
  [...BASE, ...(PIZZAS.find(pizza => pizza.id === pizzaId)?.recipe ?? [])].includes(id);

/** Pizza 140 always lacks its onion. */
const isMissing = (pizzaId: number, id: number) =>
  isInRecipe(pizzaId, id) && (soldOut.includes(id) || (pizzaId === 140 && id === 822));

const build = async ({kind, pizzaId, halfIds, variant: [size, crust], edits}: Plan) => {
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

  const hidden = findSoldOut(builder.composition().defaultIngredients).map(({id}) => id);
  for (const {id, portions, side} of edits.filter(edit => !hidden.includes(edit.id))) {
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
};

/** A half as the kitchen should make it: an ingredient's id for each portion, and the free replacements. */
interface Half {
  pizzaId: number;
  portions: number[];
  free: number[];
}

const toHalf = (pizzaId: number, portions: number[], free: number[]): Half => ({
  pizzaId,
  portions: [...portions].sort((one, other) => one - other),
  free: [...free].sort((one, other) => one - other),
});

const readBuilder = (): Half[] => {
  const builder = builderOf(shop);
  const {id, leftHalfId, rightHalfId, optionalIngredients: answers = []} = builder.composition();
  return HALVES.map(half => {
    const on = <Entry extends {side?: PizzaSide}>(entries: Entry[]) =>
      entries.filter(({side}) => side === half || side === 'all');
    const portions = on(builder.selection())
      .filter(entry => !answers.some(answer => answer.id === entry.id && answer.side === entry.side))
      .flatMap(entry => Array<number>(entry.quantity ?? 1).fill(entry.id));
    const free = on(answers).flatMap(({replacement}) => replacement?.id ?? []);
    return toHalf((half === 'left' ? leftHalfId : rightHalfId) ?? id!, portions, free);
  });
};

const readLine = (line: CartItem): Half[] =>
  HALVES.map(half => {
    const {menuableId = 0, ingredients = []} = line.halves?.[half] ?? line;
    const pizzaId = Math.floor(menuableId / 10);
    let portions = [...BASE, ...(PIZZAS.find(({id}) => id === pizzaId)?.recipe ?? [])];
    for (const {id, action, quantity = 1} of ingredients.filter(change => !isReplacement(change))) {
      // Each paid sauce or cheese follows the base one that it displaces.
      const gone = action === 'remove' ? id : OPTIONS.includes(id) && id - 1;
      const added = action === 'add' ? Array<number>(quantity).fill(id) : [];
      portions = [...portions.filter(other => other !== gone), ...added];
    }
    return toHalf(
      pizzaId,
      portions,
      ingredients.filter(isReplacement).map(({id}) => id),
    );
  });

/** What the customer has taken in place of a missing ingredient, or nothing, by half and ingredient. */
type Answers = Map<string, number | undefined>;

/** Checks that the customer is asked about all that is missing and nothing else. Returns the halves as they then want them. */
const answer = (halves: Half[], answers: Answers, replaces: boolean[]): Half[] => {
  const asked: string[] = [];
  const wanted = [...replaces];
  builderOf(shop).answerMissing(({id, side, category = ''}) => {
    const concerned = HALVES.flatMap((half, index) => (side === half || side === 'all' ? index : []));
    // An extra can only be left out.
    const isOwn = isInRecipe(halves[concerned[0]!]!.pizzaId, id);
    const replacement = wanted.pop() && isOwn ? REPLACEMENTS[category] : undefined;
    for (const index of concerned) {
      asked.push(`${index} ${id}`);
      answers.set(`${index} ${id}`, replacement);
    }
    return replacement;
  });

  const missing = halves.flatMap(({portions}, index) =>
    [...new Set(portions)].flatMap(id => (halves.some(({pizzaId}) => isMissing(pizzaId, id)) ? `${index} ${id}` : [])),
  );
  expect(asked.sort()).toEqual(missing.sort());
  return halves.map(({pizzaId, portions, free}, index) =>
    toHalf(
      pizzaId,
      portions.filter(id => !asked.includes(`${index} ${id}`)),
      [...free, ...asked.flatMap(key => (key.startsWith(`${index} `) ? (answers.get(key) ?? []) : []))],
    ),
  );
};

/** An ingredient that is back takes its replacement's place again. One that was left out stays out, except for the cheese. */
const restock = (halves: Half[], answers: Answers): Half[] =>
  halves.map(({pizzaId, portions, free}, index) => {
    const back = [...answers].flatMap(([key, replacement]) => {
      const [half, id] = key.split(' ').map(Number) as [number, number];
      const isBack = half === index && isInRecipe(pizzaId, id) && !isMissing(pizzaId, id);
      return isBack && (replacement || id === MOZZARELLA) ? {id, replacement} : [];
    });
    const kept = [...free];
    for (const {replacement} of back) if (replacement) kept.splice(kept.indexOf(replacement), 1);
    return toHalf(pizzaId, [...portions, ...back.map(({id}) => id)], kept);
  });

/** A line, whatever the order of its changes. */
const summarise = ({menuableId, quantity, total, ingredients, halves}: CartItem) => {
  const list = (changes?: IngredientChange[]) =>
    changes?.map(change => [change.action, change.id, change.quantity, isReplacement(change)].join()).sort();
  const byHalf = halves && HALVES.map(half => [halves[half].menuableId, list(halves[half].ingredients)]);
  return {menuableId, quantity, total, changes: list(ingredients), byHalf};
};

it(
  'orders the pizza that was chosen, also while ingredients run out and come back, and opens it again as it was',
  async () => {
    const {dispatch, creators, lines} = shop;
    const {pizza, cart} = creators;
    await shop.control.options({latency_ms: 0});
    await Promise.all([dispatch(pizza.getIngredients()), dispatch(pizza.getPizzaVariants())]);
    const getPrice = async () => {
      await dispatch(pizza.getPizzaPrice());
      return builderOf(shop).price();
    };

    const roundTrip = async (plan: Plan) => {
      dispatch(cart.clearCart());
      await stockAllBut(plan.soldOut);
      await build(plan);
      const answers: Answers = new Map();
      const price = await getPrice();
      const {size, crust} = builderOf(shop).composition();
      const wanted = answer(readBuilder(), answers, plan.replaces);
      expect(await dispatch(pizza.addPizzaToCartWithQuantity(plan.units))).toBe(true);
      const line = lines()[0]!;
      expect(readLine(line)).toEqual(wanted);
      expect(line).toMatchObject({price, quantity: plan.units, size: size?.[0]?.option, crust: crust?.[0]?.option});

      // Another pizza is looked at in between.
      await dispatch(pizza.setCurrentPizzaValues(140));
      builderOf(shop).answerMissing(() => 825);

      await stockAllBut(plan.soldOutLater ?? plan.soldOut);
      await builderOf(shop).openLine(plan.isRepeated ? (camelKeys(line) as CartItem) : line);
      const reopened = restock(wanted, answers);
      expect(readBuilder()).toEqual(reopened);
      const wantedNow = answer(reopened, answers, plan.replaces);
      const newPrice = await getPrice();
      expect(await dispatch(pizza.replacePizzaFromCart(0))).toBe(true);
      expect(readLine(lines()[0]!)).toEqual(wantedNow);
      expect(lines()[0]).toMatchObject({price: newPrice, quantity: plan.units});
      if (!plan.soldOutLater) expect(lines().map(summarise)).toEqual([summarise(line)]);
    };
    await fc.assert(fc.asyncProperty(plans, roundTrip), {seed: 13, numRuns: RUNS, endOnFailure: true});
  },
  RUNS * 500,
);
