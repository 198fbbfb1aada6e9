import '@/config/i18n';
import {formatDelta} from '@/utils/format';
import {added, HAM, MUSHROOM, offer, ONION, PEPPERONI, pizza, product, removed} from '@test/cartLines';
import {until} from '@test/until';
import {type Shop, withCart} from '@test/withCart';

import type {CartItem} from '../cart/types';
import {findRouteByName, getCurrentRouteName} from '../nav/model';

import {getSauces} from './helpers';
import {
  knownOfferSelector,
  offerMonitorSelector,
  selectComboVariants,
  stepProductsSelector,
  stepsSelector,
} from './selectors';
import type {SuggestedPromo} from './types';

let shop: Shop;
let offers: Shop['creators']['offer'];
withCart(opened => {
  shop = opened;
  offers = opened.creators.offer;
});

beforeEach(async () => {
  await shop.control.options({latency_ms: 0});
  shop.dispatch(shop.creators.settings.setRemoteConfigValues({show_order_builder: true}));
  await shop.dispatch(shop.creators.pizza.getPizzaVariants());
  await shop.dispatch(shop.creators.pizza.getIngredients());
});

const SLOW = {delay_ms: 400};
const [DUO, TWO_FOR_ONE, OWN_COMBO] = [501, 502, 505];
const [WATER, BEER, WINGS, BROWNIE] = [221, 222, 211, 230];

const state = () => shop.getState().offer;
const route = () => getCurrentRouteName(shop.getState().nav);
const chosen = () => offerMonitorSelector(shop.getState()).map(({menuableId}) => menuableId);
const rows = (currentStep: number) => stepProductsSelector(shop.getState(), {currentStep});
const sauces = () => getSauces(shop.getState().menu.menuList);
const productsOf = (line?: CartItem) => line?.groupProducts?.map(({menuableId}) => menuableId);

const open = (offerId: number, route: 'OrderBuilder' | 'MakeYourOfferStep' = 'OrderBuilder') => {
  shop.dispatch(shop.creators.nav.navigate(route, {offerId, currentStep: 0, title: ''}));
  return shop.dispatch(offers.getOffer(offerId));
};

const edit = (cartIndex: number, onPriced?: () => void) => {
  const {offerId = 0, groupProducts} = shop.lines()[cartIndex]!;
  return shop.dispatch(offers.setOfferFromCart({cartIndex, offerId, groupProducts, onPriced}));
};

/** Doubles an ingredient that the pizza already has. */
const addExtra = (offerGroupId: number, id: number) => {
  const {ingredients: catalogue, compositions} = shop.getState().pizza;
  const extra = catalogue.find(ingredient => ingredient.id === id)!;
  const category = extra.category!;
  const before = compositions[offerGroupId]!.ingredients[category] ?? [];
  const others = before.filter(ingredient => ingredient.id !== id);
  const touched = {...extra, side: 'all' as const, quantity: others.length < before.length ? 2 : 1};
  const selection = [...others, touched];
  shop.dispatch(shop.creators.pizza.changeIngredients({isOffer: true}, offerGroupId, {category, selection, touched}));
};

/** Makes a step's choice as its screens do, and waits for the price. */
const choose = async (step: number, menuableId: number, extras: number[] = []) => {
  const entry = state().currentOffer.groups![step]!.productOfferGroups.find(item => item.menuableId === menuableId)!;
  if (entry.menuableType !== 'PizzaVariant') return shop.dispatch(offers.addCurrentStepItem(step, entry, sauces()[0]));

  await shop.dispatch(shop.creators.pizza.setCurrentOfferStepPizzaValues(step, menuableId));
  for (const id of extras) addExtra(entry.offerGroupId, id);
  return shop.dispatch(offers.addCurrentStepPizza(step, entry.offerGroupId));
};

type Choice = [menuableId: number, runningTotal: number, extras?: number[]];

it.each<[string, number, Choice[]]>([
  [
    'surcharges',
    DUO,
    [
      [1103, 14],
      [BEER, 15],
    ],
  ],
  [
    'a paid extra',
    DUO,
    [
      [1101, 12, [ONION]],
      [WATER, 12],
    ],
  ],
  [
    'two pizzas',
    503,
    [
      [1103, 15],
      [1203, 15],
    ],
  ],
  [
    'free extras, a sauce and an optional step',
    OWN_COMBO,
    [
      [1001, 13, [HAM, MUSHROOM, ONION]],
      [WINGS, 13],
      [BROWNIE, 15],
    ],
  ],
  [
    'an optional step left out',
    OWN_COMBO,
    [
      [1003, 15, [HAM]],
      [WINGS, 15],
    ],
  ],
  ['a discount instead of a price', 506, [[1101, 8.5]]],
])('takes an offer with %s to the cart, back to its steps and into a new order', async (_name, offerId, choices) => {
  const ids = choices.map(([menuableId]) => menuableId);
  const total = choices.at(-1)![1];
  const sentProducts = async () => (await shop.sent()).at(-1)!.items[0]!.group_products;

  await open(offerId);
  for (const [step, [menuableId, runningTotal, extras]] of choices.entries()) {
    await choose(step, menuableId, extras);
    expect(state().price).toBe(runningTotal);
  }
  expect(stepsSelector(shop.getState(), {currentStep: 0}).stepsCompleted).toBe(true);
  await shop.dispatch(offers.addOfferToCart());
  expect(shop.lines()).toMatchObject([{offerId, quantity: 1, total}]);
  expect(productsOf(shop.lines()[0])).toEqual(ids);
  expect(route()).toBe('Menu');
  const choicesSent = (await sentProducts())!.map(({name: _label, quantity: _one, ...choice}) => choice);

  await shop.dispatch(shop.cart.addCartItem(shop.lines()[0]!));
  shop.dispatch(shop.creators.menu.resetProductMakers());
  await edit(0);
  expect(state()).toMatchObject({price: total, currentOfferLoading: false});
  await shop.dispatch(offers.replaceOfferFromCart(0, {onReplaced: jest.fn()}));
  expect(shop.lines()).toMatchObject([{offerId, quantity: 2, total: 2 * total}]);
  expect(await sentProducts()).toMatchObject(choicesSent);

  const ordered = shop.lines();
  shop.dispatch(shop.cart.clearCart());
  await shop.dispatch(shop.creators.order.repeatOrder(ordered, {addToCart: true}));
  expect(shop.lines()).toMatchObject([{offerId, quantity: 2, total: 2 * total}]);
  expect(await sentProducts()).toMatchObject(choicesSent);
});

describe('loading', () => {
  it('keeps the ingredient categories as the back end names them', async () => {
    await open(OWN_COMBO);
    expect(state().currentOffer).toMatchObject({
      limitFreeExtrasByCategory: {extra_cheese: 1},
      ingredientsEnabled: {extra_sauce: false},
    });
  });

  it.each([
    ['is no longer sold', () => shop.control.change('offers', DUO, {gone: true})],
    ['comes without steps', () => shop.control.force({path: `/offers/${DUO}`, body: {id: DUO}})],
  ])('fails when the offer %s', async (_name, arrange) => {
    await arrange();
    await open(DUO);
    expect(state()).toMatchObject({currentOfferLoading: false, currentOfferError: expect.any(String)});
    expect(state().currentOffer).toEqual({});
  });

  it.each<['shows' | 'hides', string, () => unknown]>([
    ['shows', 'the builder is closed', () => shop.dispatch(shop.creators.menu.resetProductMakers())],
    ['shows', 'another offer is opened', () => open(TWO_FOR_ONE)],
    ['hides', 'the method changes', () => shop.dispatch(shop.creators.delivery.setDeliveryType('in_store'))],
    ['hides', 'the store changes', () => shop.dispatch(shop.creators.delivery.setStoreFromLinkParams(12))],
    [
      'hides',
      'the offer is found to be gone',
      async () => {
        await shop.control.change('offers', DUO, {gone: true});
        await open(DUO);
      },
    ],
  ])('%s the last known steps when %s', async (outcome, _name, change) => {
    await open(DUO);
    await change();
    expect(knownOfferSelector(shop.getState(), DUO)?.id).toBe(outcome === 'shows' ? DUO : undefined);
  });

  it('shows the offer asked for last, without the choices made for another', async () => {
    await open(OWN_COMBO);
    await choose(1, WINGS);
    await shop.control.force({path: `/offers/${DUO}`, ...SLOW});
    await Promise.all([open(DUO), open(TWO_FOR_ONE)]);
    expect(state()).toMatchObject({currentOffer: {id: TWO_FOR_ONE}, price: 0, currentOfferLoading: false});
    expect(chosen()).toEqual([]);
  });

  it.each([
    ['opens on its first pizza', undefined, null],
    ['stops loading when that pizza fails', 500, 'SERVER_ERROR'],
  ])('without the order builder, %s', async (_name, status, currentOfferError) => {
    shop.dispatch(shop.creators.settings.setRemoteConfigValues({show_order_builder: false}));
    if (status) await shop.control.force({path: '/pizzas/110', status});
    await open(DUO, 'MakeYourOfferStep');
    expect(state()).toMatchObject({currentOfferLoading: false, currentOfferError});
    expect(shop.getState().pizza.compositions[5011]?.id).toBe(status ? undefined : 110);
  });

  it('finds a pizza by its variant in an order builder that was opened although its flag is off', async () => {
    shop.dispatch(shop.creators.settings.setRemoteConfigValues({show_order_builder: false}));
    await open(DUO);
    await shop.dispatch(shop.creators.pizza.setCurrentOfferStepPizzaValues(0, 1203));
    expect(shop.getState().pizza.compositions[5011]?.id).toBe(120);
  });
});

describe('the steps', () => {
  it('open one after the other', async () => {
    await open(OWN_COMBO);
    await choose(0, 1001, [HAM]);
    expect(stepsSelector(shop.getState(), {currentStep: 1})).toMatchObject({
      steps: [{isComplete: true}, {isActive: true, isComplete: false}, {isActive: false, optionalStep: true}],
      activeStep: {category: 'side'},
      stepsCompleted: false,
    });
  });

  it('show a product once, as its chosen variant, and mark alcohol', async () => {
    await open(DUO);
    expect(rows(0).map(({menuableId, variants}) => [menuableId, variants?.length])).toEqual([
      [1101, 2],
      [1201, 2],
      [1301, 2],
    ]);
    await choose(0, 1203);
    expect(rows(0)[1]).toMatchObject({name: 'Vegetariana Familiar, Tradicional', isSelected: true, deltaNumber: 3});
    expect(rows(1).flatMap(row => (row.isAlcohol ? row.menuableId : []))).toEqual([BEER]);
  });

  it('show what the chosen extras cost, and the chosen sauce', async () => {
    await open(OWN_COMBO);
    await choose(1, WINGS);
    await choose(0, 1003, [HAM, MUSHROOM, ONION]);
    expect(rows(0)[0]?.delta).toBe(formatDelta(4.5));
    expect(rows(1)).toMatchObject([{name: expect.stringContaining(` - ${sauces()[0]!.name}`), variants: sauces()}]);
    expect(offerMonitorSelector(shop.getState())).toMatchObject([
      {step: 0, price: 4.5},
      {step: 1, price: 0},
    ]);
    expect(state().price).toBe(16.5);
  });

  it.each([
    ['a second meat where one is free', OWN_COMBO, 1001, [HAM, PEPPERONI]],
    ['a double that exceeds the free extras', OWN_COMBO, 1001, [ONION, MUSHROOM, MUSHROOM]],
    ['a double extra on a specialty', DUO, 1103, [MUSHROOM, MUSHROOM]],
    ["a double of the recipe's own ingredient", DUO, 1101, [PEPPERONI]],
  ])('add up to the total with %s', async (_name, offerId, menuableId, extras) => {
    await open(offerId);
    await choose(0, menuableId, extras);
    const surcharge = state().price - state().currentOffer.price!;
    expect(surcharge).toBeGreaterThan(0);
    expect(offerMonitorSelector(shop.getState())[0]?.price).toBeCloseTo(surcharge);
  });

  it('give a side the only sauce of the menu', async () => {
    const [only, ...others] = sauces().map(({menuableId}) => menuableId);
    await Promise.all(others.map(id => shop.control.change('products', id, {gone: true})));
    await shop.dispatch(shop.creators.menu.getMenu());
    await open(OWN_COMBO);
    await shop.dispatch(offers.addCurrentStepItem(1, rows(1)[0]!));
    expect(state().selectedOfferItems.Step1?.side?.menuableId).toBe(only);
  });
});

it('sends a pizza without the ingredient that has run out, and charges nothing for its replacement', async () => {
  await shop.control.change('ingredients', PEPPERONI, {disabled: true});
  const changes = [removed(PEPPERONI), {...added(HAM), free_ingredient: true}];
  await shop.fill(offer(DUO, pizza(1101, {ingredients: changes}), product(WATER)));
  await edit(0);
  expect(offerMonitorSelector(shop.getState())[0]?.price).toBe(0);
  await shop.dispatch(offers.replaceOfferFromCart(0, {onReplaced: jest.fn()}));
  expect(shop.lines()).toMatchObject([
    {total: 11, groupProducts: [{ingredients: [{action: 'remove'}, {id: HAM}]}, {}]},
  ]);
});

describe('the running total', () => {
  beforeEach(() => open(DUO));

  it('is that of the last choice, whichever response comes last', async () => {
    const onPriced = jest.fn();
    await choose(1, BEER);
    await shop.force(SLOW);
    const late = shop.dispatch(offers.calculateOfferPrice(onPriced));
    await until(async () => (await shop.requests()).length === 2);
    await Promise.all([late, shop.dispatch(offers.cleanCurrentStep({index: 1}))]);
    expect(state()).toMatchObject({price: 11, priceLoading: false});
    expect(onPriced).toHaveBeenCalledTimes(1);
  });

  it('stays when its request fails, and the choice is kept', async () => {
    await choose(1, WATER);
    await shop.force({status: 500});
    await choose(1, BEER);
    expect(state()).toMatchObject({price: 11, priceError: 'SERVER_ERROR'});
    expect(chosen()).toEqual([BEER]);
  });

  it('is unchanged by a pizza that is being tried, which has a price of its own', async () => {
    await choose(0, 1101);
    await choose(1, BEER);
    addExtra(5011, ONION);
    await until(() => !state().currentProductPriceLoading);
    expect(state()).toMatchObject({price: 12, currentProductPrice: 13});
  });
});

it('describes the chosen pizza in the cart, not one that was only looked at', async () => {
  await open(DUO);
  await choose(0, 1101);
  const {name} = shop.getState().pizza.compositions[5011]!;
  await choose(1, WATER);
  await shop.dispatch(shop.creators.pizza.setCurrentOfferStepPizzaValues(0, 1203));
  await shop.dispatch(offers.addOfferToCart());
  expect(shop.lines()[0]?.variantName).toContain(`${name} Mediana`);
});

describe('adding to the cart', () => {
  beforeEach(async () => {
    await open(DUO);
    await choose(1, WATER);
    await choose(0, 1101);
  });

  it('lists the choices by step, and counts a double press once', async () => {
    await Promise.all([shop.dispatch(offers.addOfferToCart()), shop.dispatch(offers.addOfferToCart())]);
    expect(shop.contents()).toEqual(['1x501']);
    expect(productsOf(shop.lines()[0])).toEqual([1101, WATER]);
  });

  it('stays on the offer when it has been withdrawn meanwhile', async () => {
    await shop.control.change('offers', DUO, {gone: true});
    expect(await shop.dispatch(offers.addOfferToCart())).toBe(false);
    expect(route()).toBe('OrderBuilder');
    expect(shop.message()).toBeTruthy();
  });

  it('leaves a customer who has gone on where they are', async () => {
    const adding = shop.dispatch(offers.addOfferToCart());
    shop.dispatch(shop.creators.nav.navigate('Login', {}));
    await adding;
    expect(route()).toBe('Login');
  });

  it('asks for a missing address, and empties the cart if none is given', async () => {
    await shop.dispatch(shop.creators.auth.setActiveAddress({textAddress: ''}));
    await shop.dispatch(offers.addOfferToCart(true));
    const params = findRouteByName(shop.getState().nav, 'EditAddress')?.params;
    expect(params).toMatchObject({goToCart: true});
    (params?.onCloseButton as () => void)();
    expect(shop.lines()).toEqual([]);
  });
});

describe('editing a line', () => {
  const onPriced = jest.fn();

  beforeEach(async () => {
    onPriced.mockReset();
    await shop.fill(
      {...offer(TWO_FOR_ONE, pizza(1101), pizza(1201, {ingredients: [added(HAM)]})), quantity: 3},
      offer(OWN_COMBO, pizza(1001, {ingredients: [added(HAM)]}), product(WINGS), product(BROWNIE)),
      offer(OWN_COMBO, pizza(1003, {ingredients: [added(ONION)]}), product(WINGS)),
    );
  });

  it('changes only that line, and returns to the cart review', async () => {
    await edit(0);
    await choose(0, 1301);
    await shop.dispatch(offers.replaceOfferFromCart(0));
    expect(shop.contents()).toEqual(['3x502', '1x505', '1x505']);
    expect(shop.lines()[0]).toMatchObject({total: 39, groupProducts: [{menuableId: 1301}, {ingredients: [{id: HAM}]}]});
    expect(route()).toBe('Menu');
    await until(() => route() === 'CheckOrder');
  });

  it('leaves a customer who has closed the offer meanwhile in the cart review', async () => {
    const {nav} = shop.creators;
    shop.dispatch(nav.navigate('CheckOrder'));
    shop.dispatch(nav.navigate('Modal' as 'CheckOrder'));
    await edit(0);
    const saving = shop.dispatch(offers.replaceOfferFromCart(0));
    shop.dispatch(nav.back());
    await saving;
    expect(route()).toBe('CheckOrder');
  });

  it('has none of the choices of the line opened before', async () => {
    await edit(1);
    await edit(2);
    expect(chosen()).toEqual([1003, WINGS]);
    expect(state().selectedOfferItems.Step0?.ingredients).toMatchObject([{id: ONION}]);
  });

  it('is loading until its slowest pizza is there', async () => {
    await shop.control.force({path: '/pizzas/120', ...SLOW});
    const editing = edit(0, () => onPriced(chosen(), state().price));
    await until(() => chosen().length === 1);
    expect(state().currentOfferLoading).toBe(true);
    await editing;
    expect(onPriced.mock.calls).toEqual([[[1101, 1201], 13]]);
  });

  it('fails as a whole when one of its pizzas fails', async () => {
    await shop.control.force({path: '/pizzas/120', status: 500});
    await edit(0, onPriced);
    expect(onPriced).not.toHaveBeenCalled();
    expect(state()).toMatchObject({currentOfferLoading: false, currentOfferError: 'SERVER_ERROR'});
    expect(await shop.dispatch(offers.replaceOfferFromCart(0))).toBe(false);
  });

  it('goes on when only the price fails', async () => {
    await shop.force({status: 500, times: 0});
    await edit(0, onPriced);
    expect(onPriced).toHaveBeenCalledTimes(1);
  });

  it.each(['/offers/502', '/pizzas/120'])('leaves nothing behind when given up while %s is slow', async path => {
    await shop.control.force({path, ...SLOW});
    const editing = edit(0, onPriced);
    await until(async () => (await shop.control.received({path})).length);
    shop.dispatch(shop.creators.menu.resetProductMakers());
    await Promise.all([open(TWO_FOR_ONE), editing]);
    expect(chosen()).toEqual([]);
    expect(state().currentOfferLoading).toBe(false);
    expect(onPriced).not.toHaveBeenCalled();
  });

  it('replaces no other line that has moved into its place', async () => {
    await edit(0);
    await shop.dispatch(shop.cart.removeAllCartItem(shop.lines()[0]!));
    expect(await shop.dispatch(offers.replaceOfferFromCart(0))).toBe(false);
    expect(shop.contents()).toEqual(['1x505', '1x505']);
  });

  it('can fill one step at a time', async () => {
    await shop.dispatch(offers.setOfferFromCart({cartIndex: 2, offerId: OWN_COMBO}));
    expect(chosen()).toEqual([1003]);
    await shop.dispatch(offers.setOfferStepItem(2, 1));
    await shop.dispatch(offers.setOfferStepItem(2, 2));
    expect(chosen()).toEqual([1003, WINGS]);
    expect(state()).toMatchObject({price: 15, currentOfferLoading: false});
  });
});

it('keeps the chosen variant of a promotion', async () => {
  await shop.dispatch(offers.getPromotions());
  shop.dispatch(offers.changePromotionVariant(TWO_FOR_ONE, 503));
  expect(selectComboVariants(shop.getState(), {item: {id: TWO_FOR_ONE}})?.id).toBe(503);
  expect(selectComboVariants(shop.getState(), {item: {id: DUO}})).toBeUndefined();
});

describe('a suggested promotion', () => {
  const {offerId, offerType, groupProducts} = offer(DUO, pizza(1101), product(WATER));
  const promotion: SuggestedPromo = {offerId, offerType, groupProducts, name: 'Combo Duo', saving: 1, checked: true};
  const apply = () => {
    const [first, second, ...kept] = shop.lines();
    const lines = [{offerId, offerType, groupProducts, quantity: 1}, ...kept];
    return shop.dispatch(offers.addPromoSellingOfferToCart(promotion, [first!, second!], lines));
  };
  const isApplied = () => 'offerId' in state().selectedPromo || Boolean(state().replacedItems?.length);

  beforeEach(() => shop.fill(pizza(1101), product(WATER), product(BROWNIE)));

  it.each([
    ['is removed', () => shop.dispatch(shop.cart.removeAllCartItem(shop.lines()[0]!))],
    ['goes with the whole cart', () => shop.dispatch(shop.cart.clearCart())],
  ])('counts as applied until its line %s', async (_name, remove) => {
    await apply();
    await shop.dispatch(shop.cart.addCartItem(product(BROWNIE)));
    expect(shop.contents()).toEqual(['1x501', '2x230']);
    expect(state()).toMatchObject({selectedPromo: promotion, replacedItems: [{menuableId: 1101}, {menuableId: WATER}]});
    await remove();
    expect(isApplied()).toBe(false);
  });

  it('shows its own saving, or else the one worked out from the cart', () => {
    const suggestion = {discount: 50, matchedItems: groupProducts?.slice(0, 1)};
    shop.dispatch(
      offers.setPromosToRender([
        {...suggestion, saving: 2},
        {...suggestion, saving: 0},
      ]),
    );
    expect(state().promosToRender.map(({saving}) => saving)).toEqual([2, 5]);
  });

  it('is not applied when the cart cannot be priced with it', async () => {
    await shop.force({status: 500});
    expect(await apply()).toBe(false);
    expect(isApplied()).toBe(false);
    expect(shop.lines()).toHaveLength(3);
  });
});
