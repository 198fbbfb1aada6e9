import {HAM, MUSHROOM, ONION, PEPPERONI} from '@test/cartLines';
import {builderOf} from '@test/pizzaBuilder';
import {sentLines} from '@test/priceRequests';
import {until} from '@test/until';
import {type Shop, withCart} from '@test/withCart';

import {getCurrentRouteName, getScreenKey} from '../nav/model';

const BEEF = 841;
const OLIVE = 825;

let shop: Shop;
let builder: ReturnType<typeof builderOf>;
let pizza: Shop['creators']['pizza'];

const showOrderBuilder = (isOn: boolean) =>
  shop.dispatch(shop.creators.settings.setRemoteConfigValues({show_order_builder: isOn}));

withCart(opened => {
  shop = opened;
  builder = builderOf(shop);
  pizza = shop.creators.pizza;
  showOrderBuilder(true);
});

beforeEach(() => shop.control.options({latency_ms: 0}));

const loadCatalogues = () =>
  Promise.all([shop.dispatch(pizza.getIngredients()), shop.dispatch(pizza.getPizzaVariants())]);
const slice = () => shop.getState().pizza;
const route = () => getCurrentRouteName(shop.getState().nav);
const open = (id: number) => shop.dispatch(pizza.setCurrentPizzaValues(id));
const forceRecipe = (id: number, response: object) => shop.control.force({path: `/pizzas/${id}`, ...response});
const extras = () => builder.composition().selectedIngredients?.map(({id, side}) => `${id} ${side}`);

describe('loading a pizza', () => {
  it("brings its recipe in the selected store and the back end's rule for its cheese", async () => {
    await open(130);
    expect(builder.composition()).toMatchObject({id: 130, name: 'Cuatro Quesos', unpermittedModifyCheese: true});
    expect(builder.selection().map(({id}) => id)).toEqual([801, 803, 805, 831, 832]);
    expect(await shop.control.received({path: '/pizzas/130'})).toMatchObject([{query: {store_id: '11'}}]);
  });

  it.each<[string, () => unknown, number]>([
    ['another pizza', () => open(120), 120],
    ['a new half-and-half', () => shop.dispatch(pizza.setDefaultCustomPizzaValues(true)), 100],
  ])('leaves %s alone when the response is late', async (_, openNext, id) => {
    await loadCatalogues();
    await forceRecipe(110, {delay_ms: 300});
    const onLoaded = jest.fn();
    const late = shop.dispatch(pizza.setCurrentPizzaValues(110, {onLoaded}));
    await openNext();
    expect(slice().compositionsLoading).toBe(false);
    await late;

    expect(builder.composition().id).toBe(id);
    expect(onLoaded).not.toHaveBeenCalled();
  });

  it.each([
    ['the request fails', 110, {path: '/pizzas/110', status: 500}],
    ['the response has no recipe', 110, {path: '/pizzas/110', status: 200, body: {}}],
    ["the store's ingredients can't be loaded", 110, {path: '/ingredients', status: 500}],
    ["the menu doesn't have it", 999, {path: '/pizzas/999'}],
  ])('fails, and can be tried again, when %s', async (_, id, response) => {
    await shop.control.force(response);
    expect((await open(id)).ok).toBe(false);
    expect(slice()).toMatchObject({compositionsLoading: false, compositionsError: expect.any(String)});
    expect(builder.composition()).toBeUndefined();

    await open(110);
    expect(slice().compositionsError).toBeNull();
  });

  it("starts a half-and-half only if it's sold, and loads the sizes that are still missing", async () => {
    const startHalves = () => shop.dispatch(pizza.setDefaultCustomPizzaValues(true));
    await shop.control.force({path: '/sizes_and_crusts', status: 500});
    expect((await startHalves()).ok).toBe(false);
    expect(builder.composition()).toBeUndefined();

    expect((await startHalves()).ok).toBe(true);
    expect(Object.keys(builder.composition().enabledVariants)).toContain('family');

    shop.dispatch(shop.creators.menu.replaceMenu([]));
    expect((await startHalves()).ok).toBe(false);
  });

  it('keeps nothing of the half-and-half opened before', async () => {
    await shop.dispatch(pizza.setDefaultCustomPizzaValues(true));
    await shop.dispatch(pizza.setHalfVariantValues(120, 'left'));
    await shop.dispatch(pizza.setDefaultEditPizzaValues({id: 110}));

    expect(await builder.price()).toBe(10);
    expect((await shop.sent()).at(-1)!.items).toEqual([
      {menuable_type: 'PizzaVariant', menuable_id: 1101, quantity: 1},
    ]);
  });
});

describe('a half-and-half', () => {
  beforeEach(async () => {
    await loadCatalogues();
    await shop.dispatch(pizza.setDefaultCustomPizzaValues(true));
    await shop.dispatch(pizza.setHalfVariantValues(150, 'left'));
    await shop.dispatch(pizza.setHalfVariantValues(110, 'right'));
    builder.put(OLIVE, 1, 'left');
    builder.put(OLIVE, 1, 'right');
  });

  const toppings = (half: string) =>
    builder.selection().flatMap(({id, side, base}) => (side === half && !base ? id : []));

  it('loses the extras of a half that gets another pizza', async () => {
    await shop.dispatch(pizza.setHalfVariantValues(130, 'left'));
    expect([toppings('left'), toppings('right')]).toEqual([[831, 832], expect.arrayContaining([PEPPERONI, OLIVE])]);
    expect(extras()).toEqual([`${OLIVE} right`]);
    expect(await builder.price()).toBe(12.5);
  });

  it("empties a half whose pizza doesn't come in the new size", () => {
    builder.setSize('family');
    shop.dispatch(pizza.emptyUnavailableHalves());
    expect(builder.composition()).toMatchObject({leftHalfId: null, rightHalfId: 110, defaultIngredients: {left: []}});
    expect([toppings('left'), toppings('right').length]).toEqual([[], 2]);
  });

  it("isn't opened from the cart when one half fails to load", async () => {
    await shop.dispatch(pizza.addPizzaToCart());
    shop.dispatch(pizza.resetValues());
    await forceRecipe(110, {status: 500});
    await builder.openLine(shop.lines()[0]!);

    expect(slice().compositionsError).toBe('SERVER_ERROR');
    expect(builder.composition()).toBeUndefined();
  });
});

describe('editing', () => {
  it('gives a new size its cheapest crust', async () => {
    await open(110);
    builder.setCrust('thin');
    builder.setSize('family');
    expect(builder.composition().crust).toMatchObject([{option: 'traditional'}]);
    expect(await builder.price()).toBe(13);
  });

  it("counts extras in the order added, but neither a premium one nor the recipe's own", async () => {
    await open(110);
    for (const id of [HAM, BEEF, 802, ONION, 806]) builder.put(id);
    builder.put(PEPPERONI, 0);
    builder.put(PEPPERONI);
    builder.put(HAM, 0);
    builder.put(801);
    expect(extras()).toEqual([`${ONION} all`, '806 all']);
  });

  it("doesn't let a second portion take the place of another free extra", async () => {
    await open(100);
    for (const id of [HAM, ONION]) builder.put(id);
    builder.put(HAM, 2);
    expect(extras()).toEqual([`${ONION} all`, `${HAM} all`]);
  });
});

describe('the price', () => {
  it('never goes back to that of an earlier edit', async () => {
    await open(110);
    await shop.force({delay_ms: 300});
    const earlier = shop.dispatch(pizza.getPizzaPrice());
    await until(async () => (await shop.requests()).length);
    builder.put(HAM);
    expect(await builder.price()).toBe(11);
    await earlier;
    expect(slice().price).toBe(11);
  });

  it('of one pizza never shows for the next', async () => {
    await open(130);
    await shop.dispatch(pizza.getPizzaPrice());
    await shop.force({delay_ms: 300});
    const earlier = shop.dispatch(pizza.getPizzaPrice());
    await open(110);
    await earlier;
    expect(slice()).toMatchObject({price: 0, priceLoading: false});
  });

  it('stays when a request fails, and the error goes with the next edit', async () => {
    await open(110);
    await shop.dispatch(pizza.getPizzaPrice());
    await shop.force({status: 500});
    builder.put(HAM);
    expect([await builder.price(), slice().priceError]).toEqual([10, 'SERVER_ERROR']);
    builder.put(ONION);
    expect([await builder.price(), slice().priceError]).toEqual([12, null]);
  });

  it('leaves out what the store has run out of, before the customer is asked about it', async () => {
    await shop.control.change('ingredients', PEPPERONI, {disabled: true});
    await open(110);
    await shop.dispatch(pizza.getPizzaPrice());
    expect(await sentLines(shop.control)).toMatchObject([{ingredients: [{id: PEPPERONI, action: 'remove'}]}]);
  });

  it.each([true, false])('has no delivery charge or tax in it, with the order builder %s', async isOn => {
    showOrderBuilder(isOn);
    await open(110);
    await shop.force({status: 200, body: {subtotal: 10, total: 12}});
    await shop.dispatch(pizza.getPizzaPrice());
    expect(slice().price).toBe(10);
  });
});

describe('a replacement for a missing ingredient', () => {
  beforeEach(async () => {
    await shop.control.change('ingredients', PEPPERONI, {disabled: true});
    await open(110);
    builder.answerMissing(() => HAM);
    await shop.dispatch(pizza.addPizzaToCart());
  });

  it("doesn't merge with the same ingredient paid for", async () => {
    await open(110);
    builder.put(HAM);
    await shop.dispatch(pizza.addPizzaToCart());
    expect(shop.lines().map(({total}) => total)).toEqual([10, 11]);
  });

  it('gives way to the ingredient once that is back', async () => {
    await shop.control.change('ingredients', PEPPERONI, {disabled: false});
    await builder.openLine(shop.lines()[0]!);
    await shop.dispatch(pizza.replacePizzaFromCart(0));
    expect(shop.lines()).toMatchObject([{total: 10}]);
    expect(shop.lines()[0]).not.toHaveProperty('ingredients');
  });
});

it("asks about an extra on one half when the other half's pizza turns out to lack it", async () => {
  await shop.control.change('ingredients', PEPPERONI, {disabled: true});
  await shop.dispatch(pizza.setDefaultCustomPizzaValues(true));
  await shop.dispatch(pizza.setHalfVariantValues(120, 'left'));
  for (const id of [PEPPERONI, HAM]) builder.put(id, 1, 'left');
  await shop.dispatch(pizza.setHalfVariantValues(110, 'right'));
  builder.answerMissing(() => undefined);
  await shop.dispatch(pizza.addPizzaToCart());

  const {left, right} = shop.lines()[0]!.halves!;
  expect(left.ingredients).toMatchObject([{id: HAM, action: 'add'}]);
  expect(right.ingredients).toMatchObject([{id: PEPPERONI, action: 'remove'}]);
});

it('asks about both halves when an ingredient runs out between the choice of one and the other', async () => {
  await shop.dispatch(pizza.setDefaultCustomPizzaValues(true));
  await shop.dispatch(pizza.setHalfVariantValues(167, 'left'));
  await shop.control.change('ingredients', PEPPERONI, {disabled: true});
  await shop.dispatch(pizza.setHalfVariantValues(110, 'right'));
  builder.answerMissing(({side}) => (side === 'left' ? HAM : undefined));
  await shop.dispatch(pizza.addPizzaToCart());

  const removal = {id: PEPPERONI, action: 'remove'};
  const {left, right} = shop.lines()[0]!.halves!;
  expect(left.ingredients).toMatchObject([removal, {id: HAM, free_ingredient: true}]);
  expect(right.ingredients).toMatchObject([removal]);
});

describe('handing a pizza to the cart', () => {
  const navigate = (name: 'CheckOrder' | 'Modal') => shop.dispatch(shop.creators.nav.navigate(name as 'CheckOrder'));

  beforeEach(async () => {
    await open(110);
    navigate('Modal');
  });

  it('keeps the builder open until the cart has been priced', async () => {
    await shop.force({status: 500});
    expect(await shop.dispatch(pizza.addPizzaToCart())).toBe(false);
    expect(route()).toBe('Modal');

    await Promise.all([shop.dispatch(pizza.addPizzaToCart()), shop.dispatch(pizza.addPizzaToCart())]);
    expect([route(), shop.contents()]).toEqual(['Menu', ['1x1101']]);
  });

  it('describes it by its ingredients, and no other pizza by them', async () => {
    for (const id of [110, 120]) {
      await shop.control.change('products', id, {variants: {[`${id}1`]: {name: ''}}});
    }
    builder.put(HAM);
    await shop.dispatch(pizza.addPizzaToCart());
    const fromMenu = {menuableType: 'PizzaVariant', menuableId: 1201, size: 'medium', crust: 'traditional'} as const;
    await shop.dispatch(shop.cart.addCartItem(fromMenu));
    expect(shop.lines().map(({variantName}) => variantName)).toEqual([
      expect.stringMatching(/^Mediana, Tradicional\.\n.*Pepperoni, Jamón/),
      'Mediana, Tradicional',
    ]);
  });

  it('returns to the cart review as it was left after a change, with the quantity kept', async () => {
    await shop.dispatch(pizza.addPizzaToCartWithQuantity(3));
    navigate('CheckOrder');
    const review = getScreenKey(shop.getState().nav);
    navigate('Modal');
    builder.setSize('family');
    await shop.dispatch(pizza.replacePizzaFromCart(0));
    expect([getScreenKey(shop.getState().nav), shop.contents()]).toEqual([review, ['3x1103']]);
  });

  it("doesn't move a customer who has closed the builder meanwhile", async () => {
    await shop.dispatch(pizza.addPizzaToCart());
    navigate('Modal');
    const saving = shop.dispatch(pizza.replacePizzaFromCart(0, {quantity: 2}));
    shop.dispatch(shop.creators.nav.popToTop());
    await saving;
    expect([route(), shop.contents()]).toEqual(['Menu', ['2x1101']]);
  });
});

describe('in an offer', () => {
  const offerState = () => shop.getState().offer;
  const groupId = (step: number) => offerState().currentOffer.groups![step]!.id;
  const openStep = async (step: number, variantId: number) => {
    await shop.dispatch(pizza.setCurrentOfferStepPizzaValues(step, variantId));
    return builderOf(shop, groupId(step), {isOffer: true, currentStep: step});
  };

  it.each([
    ['only prices the changed pizza with the order builder', true, 1103, {currentProductPrice: 15.5}, undefined],
    ["makes the changed pizza the step's choice without it", false, 110, {price: 15.5}, 1103],
  ])('%s', async (_, isOn, id, prices, chosen) => {
    showOrderBuilder(isOn);
    await shop.dispatch(shop.creators.offer.getOffer(501));
    const step = await openStep(0, id);
    if (!isOn) step.setSize('family');
    step.put(HAM);
    await until(() => !offerState().priceLoading && !offerState().currentProductPriceLoading);

    expect(offerState()).toMatchObject(prices);
    expect(offerState().selectedOfferItems.Step0?.menuableId).toBe(chosen);
  });

  it('opens each pizza of a cart line with its own changes and its own replacement', async () => {
    const {dispatch, creators} = shop;
    await shop.control.change('ingredients', MUSHROOM, {disabled: true});
    await dispatch(creators.offer.getOffer(502));
    for (const [step, replacement] of [ONION, 824].entries()) {
      const stepBuilder = await openStep(step, 1201);
      stepBuilder.put(HAM, step + 1);
      stepBuilder.answerMissing(() => replacement);
      await dispatch(creators.offer.addCurrentStepPizza(step, groupId(step)));
    }
    const chosen = offerState().selectedOfferItems;
    await dispatch(creators.offer.addOfferToCart());
    const {total, groupProducts} = shop.lines()[0]!;
    expect(total).toBe(15);

    (await openStep(0, 1101)).put(BEEF);
    await dispatch(creators.offer.setOfferFromCart({cartIndex: 0, offerId: 502, groupProducts}));
    expect(offerState().selectedOfferItems).toEqual(chosen);
    expect(offerState().price).toBe(15);
  });

  it('opens two pizzas of an offer at once, although both have to load the catalogues', async () => {
    await shop.dispatch(shop.creators.offer.getOffer(502));
    const loads = [0, 1].map(step => shop.dispatch(pizza.setCurrentOfferStepPizzaValues(step, 1201)));
    expect((await Promise.all(loads)).map(({ok}) => ok)).toEqual([true, true]);
  });

  it('drops a pizza that arrives after the offer was closed', async () => {
    await shop.dispatch(shop.creators.offer.getOffer(501));
    const loading = shop.dispatch(pizza.setCurrentOfferStepPizzaValues(0, 1101));
    shop.dispatch(shop.creators.offer.clearOffers());
    await loading;
    expect(slice().compositions).toEqual({});
  });
});
