import * as fc from 'fast-check';

import {added, halves, HAM, offer, ONION, pizza, product, removed} from '@test/cartLines';
import {type Shop, withCart} from '@test/withCart';

import type {CartItem} from './types';

let shop: Shop;
withCart(opened => (shop = opened));

const EDITS = Number(process.env.CART_EDITS ?? 120);
const WATER = product(221);
const wings = (menuableId: number) => product(211, {side: {menuableId, menuableType: 'Complement'}});

/** No two of them may ever merge. */
const ITEMS: CartItem[] = [
  WATER,
  wings(240),
  wings(241),
  pizza(1101),
  pizza(1101, {withLoyalty: true, pointsSpent: 300}),
  pizza(1101, {ingredients: [added(HAM)]}),
  pizza(1101, {ingredients: [removed(HAM)]}),
  pizza(1101, {...halves([added(HAM)]), ingredients: [added(ONION)]}),
  pizza(1101, halves([], [added(HAM)])),
  offer(501, pizza(1101)),
  offer(501, pizza(1101), WATER),
  offer(501, pizza(1101, halves([added(HAM)])), WATER),
  offer(501, pizza(1101, halves([removed(HAM)])), WATER),
].map((item, kind) => ({...item, message: String(kind)}));

const steps = fc.record({
  edit: fc.constantFrom('add', 'add', 'plus', 'minus', 'delete', 'replace', 'code'),
  kind: fc.nat(ITEMS.length - 1),
  position: fc.nat(99),
  code: fc.constantFrom('', 'PIZZA10', 'MIN20', 'GF20', 'UNKNOWN'),
  response: fc.constantFrom(null, null, null, null, {delay_ms: 5}, {status: 500}, {drop: true}, {error: 1011}),
  isPressedTwice: fc.boolean(),
});

type Step = typeof steps extends fc.Arbitrary<infer Value> ? Value : never;
type Model = [kind: number, quantity: number][];

/** The step's action, and the cart that it should lead to. */
const plan = ({edit, kind, position, code}: Step, model: Model) => {
  const {cart} = shop;
  const at = position % model.length;
  const line = {...shop.lines()[at], cartIndex: at};
  const item = ITEMS[kind]!;
  const change = (index: number, units: number) =>
    model
      .map(([id, quantity], i): Model[0] => [id, i === index ? quantity + units : quantity])
      .filter(([, left]) => left > 0);

  if (edit === 'add' || !model.length) {
    const twins = model.flatMap(([id], index) => (id === kind ? [index] : []));
    const twin = twins.find(index => model[index]![1] === 1) ?? twins[0];
    return {
      action: cart.addCartItem(item),
      expected: twin === undefined ? [...model, [kind, 1] as Model[0]] : change(twin, 1),
    };
  }
  const replaced = model.map(([id, quantity], index): Model[0] => [index === at ? kind : id, quantity]);
  return {
    plus: {action: cart.addCartItem(line), expected: change(at, 1)},
    minus: {action: cart.removeCartItem(line), expected: change(at, -1)},
    delete: {action: cart.removeAllCartItem(line), expected: change(at, -Infinity)},
    replace: {action: cart.replaceCartItem({...item, quantity: undefined}, {}, at), expected: replaced},
    code: {action: cart.redeemCoupon(code), expected: model},
  }[edit];
};

const summarise = (lines: readonly {message?: string; quantity?: number}[]) =>
  lines.map(({message, quantity}) => [Number(message), quantity]);

it(
  'shows the cart that was sent, with no line lost, doubled or wrongly merged, whatever the back end does',
  async () => {
    await shop.control.options({latency_ms: 0});
    let model: Model = [];
    for (const step of fc.sample(steps, {seed: 15, numRuns: EDITS})) {
      await shop.control.forgetReceived();
      if (step.response) await shop.force(step.response);
      const {action, expected} = plan(step, model);
      const [isPriced] = await Promise.all([shop.dispatch(action), step.isPressedTwice && shop.dispatch(action)]);

      expect(isPriced).toBe(!step.response || 'delay_ms' in step.response);
      if (isPriced) model = expected;
      const lastSent = (await shop.sent()).at(-1)!.items;
      expect({step, shown: summarise(shop.lines()), sent: summarise(lastSent)}).toEqual({
        step,
        shown: model,
        sent: expected,
      });
      expect(shop.getState().cart.pricesLoading).toBe(false);
    }
  },
  EDITS * 250,
);
