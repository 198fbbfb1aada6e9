import * as fc from 'fast-check';

import '@/config/i18n';
import {ingredientsSelector, pizzaOptionsSelector} from '@/store/pizza/builderSelectors';
import type {PizzaSide} from '@/store/pizza/types';
import {builderOf} from '@test/pizzaBuilder';
import {until} from '@test/until';
import {type Shop, withCart} from '@test/withCart';

import {getRow} from './rows';

// The rows then show plain numbers.
jest.mock('@/utils/format', () => ({...jest.requireActual('@/utils/format'), formatDelta: String}));

let shop: Shop;
withCart(opened => (shop = opened));

const PAID_OPTIONS = [802, 806];
/** Meats, vegetables, cheeses and a premium one. */
const TOPPINGS = [811, 812, 813, 821, 822, 831, 832, 841];
const edits = fc.array(
  fc.record({
    id: fc.constantFrom(...PAID_OPTIONS, ...TOPPINGS),
    portions: fc.constantFrom(0, 1, 1, 2),
    isLeft: fc.boolean(),
  }),
  {minLength: 3, maxLength: 8},
);

const openFromMenu = (id: number) => async () => {
  await shop.dispatch(shop.creators.pizza.setCurrentPizzaValues(id));
  return 0;
};

const openHalves = async () => {
  const {dispatch, creators} = shop;
  await dispatch(creators.pizza.setDefaultCustomPizzaValues(true));
  await dispatch(creators.pizza.setHalfVariantValues(110, 'left'));
  await dispatch(creators.pizza.setHalfVariantValues(120, 'right'));
  return 0;
};

const openInOffer = (offerId: number, variantId: number) => async () => {
  await shop.dispatch(shop.creators.offer.getOffer(offerId));
  await shop.dispatch(shop.creators.pizza.setCurrentOfferStepPizzaValues(0, variantId));
  return shop.getState().offer.currentOffer.groups![0]!.id;
};

const getPrice = async (index: number) => {
  const {dispatch, creators, getState} = shop;
  if (!index) return dispatch(creators.pizza.getPizzaPrice()).then(() => getState().pizza.price);
  await dispatch(creators.offer.calculateCurrentProductPrice(index));
  await until(() => !getState().offer.currentProductPriceLoading);
  return getState().offer.currentProductPrice;
};

/** The sum of the prices beside the ticked rows. */
const sumRows = (compositionId: number, side: PizzaSide) => {
  const state = shop.getState();
  const {ingredients} = state.pizza.compositions[compositionId]!;
  return [pizzaOptionsSelector, ingredientsSelector]
    .flatMap(select => select(state, {compositionId, side}))
    .flatMap(({items, category}) =>
      items.map(item => getRow(item, ingredients[category] ?? [], {enabledTooltipSide: side})),
    )
    .reduce((sum, {selected, price = 0}) => sum + (selected ? Number(price) : 0), 0);
};

it.each<[string, () => Promise<number>, PizzaSide[]]>([
  ['a pizza with a premium ingredient', openFromMenu(163), ['all']],
  ["the customer's own pizza", openFromMenu(100), ['all']],
  ['their own pizza, changed on its halves', openFromMenu(100), ['left', 'right']],
  ['a half-and-half', openHalves, ['left', 'right']],
  ['a specialty in an offer', openInOffer(501, 1101), ['all']],
  ['their own pizza in an offer with limits', openInOffer(505, 1001), ['all']],
])(
  'the rows of %s add up to what its extras cost',
  async (_name, open, sides) => {
    await shop.control.options({latency_ms: 0});
    shop.dispatch(shop.creators.settings.setRemoteConfigValues({show_order_builder: true}));
    await shop.dispatch(shop.creators.pizza.getPizzaVariants());
    await shop.dispatch(shop.creators.pizza.getIngredients());

    const property = fc.asyncProperty(edits, async plan => {
      const index = await open();
      const plain = await getPrice(index);
      const builder = builderOf(shop, index, {priceCalculationEnabled: false});
      for (const {id, portions, isLeft} of plan) {
        builder.put(id, PAID_OPTIONS.includes(id) ? 1 : portions, sides.at(isLeft ? 0 : -1));
      }
      const shown = sides.reduce((sum, side) => sum + sumRows(index, side), 0);
      const charged = (await getPrice(index)) - plain;
      // The back end lets one half use the free extras that the other has left over, which the rows don't promise.
      if (sides.length > 1) expect(shown).toBeGreaterThanOrEqual(charged);
      else expect(shown).toBe(charged);
    });
    await fc.assert(property, {seed: 13, numRuns: 25, endOnFailure: true});
  },
  30_000,
);
