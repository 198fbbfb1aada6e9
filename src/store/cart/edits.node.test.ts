import {added, giftCard, HAM, offer, PEPPERONI, pizza, product, removed} from '@test/cartLines';
import {until} from '@test/until';
import {ADDRESS, type Shop, withCart} from '@test/withCart';

import {getCurrentRouteName} from '../nav/model';

let shop: Shop;
withCart(opened => (shop = opened));

const WATER = product(221);
const BROWNIE = product(230);
const SLOW = {delay_ms: 700};

const state = () => shop.getState().cart;
const onMenu = (id: number) => shop.getState().menu.menuList.find(({menuableId}) => menuableId === id)!;
const add = (line = WATER) => shop.dispatch(shop.cart.addCartItem(line));
const logged = (name: string) => shop.logEvent.mock.calls.filter(([event]) => event === name);
const closeDialog = async () => {
  const [shown] = shop.getState().dialog.dialogs;
  shown!.onCloseDialog!();
  shop.dispatch(shop.creators.dialog.closeDialog(0, shown));
  await until(() => !state().pricesLoading);
};

describe('adding from the menu', () => {
  const addCola = () => shop.dispatch(shop.cart.addItemToCart({...onMenu(220), quantity: 2}));

  beforeEach(() => shop.dispatch(shop.creators.nav.navigate('Modal', {content: null})));

  it('prices the chosen variant and closes the detail', async () => {
    expect(await addCola()).toBe(true);
    expect(state().prices).toMatchObject({quantity: 2, subtotal: 3, typeProduct: 'menu'});
    expect(shop.lines()).toMatchObject([{name: 'Cola', productMenuableId: 220, total: 3, withLoyalty: false}]);
    expect(shop.getState().nav.routes).toHaveLength(1);
  });

  it('names what has just sold out, and takes it off the menu', async () => {
    await shop.control.change('products', 220, {gone: true});
    expect(await addCola()).toBe(false);
    expect(shop.message()).toMatch(/: Cola$/);
    await until(() => !onMenu(220));
  });

  it('leaves a customer who has gone on where they are', async () => {
    await shop.force(SLOW);
    const adding = addCola();
    shop.dispatch(shop.creators.nav.back());
    shop.dispatch(shop.creators.nav.navigate('CheckOrder'));
    await adding;
    expect([state().prices.quantity, getCurrentRouteName(shop.getState().nav)]).toEqual([2, 'CheckOrder']);
  });

  it('asks for a missing address, and empties the cart if none is given', async () => {
    await shop.dispatch(shop.creators.auth.setActiveAddress({}));
    await addCola();
    const {name, params} = shop.getState().nav.routes[0]!.state!.routes.at(-1)!;
    expect([name, state().prices.quantity]).toEqual(['EditAddress', 2]);
    (params!.onCloseButton as () => void)();
    expect(shop.lines()).toEqual([]);
  });

  it('marks a promoted product as added, at its discount, and stays', async () => {
    await shop.fill(pizza(1101));
    await shop.dispatch(shop.cart.getPromotedProducts());
    await shop.dispatch(shop.cart.addItemToCart(state().promotedProducts[0]!));
    expect(state().promotedProducts.map(({isAddedPromotedProduct}) => isAddedPromotedProduct)).toEqual([true, false]);
    expect(shop.lines()[1]!.discount).toBeGreaterThan(0);
    expect(shop.getState().nav.routes).toHaveLength(2);
  });
});

it('prices a cart once that opens with its first product', async () => {
  const openCart = () => void shop.dispatch(shop.cart.refreshPrices());
  await shop.dispatch(shop.cart.replaceCartItems([pizza(1103)], {injections: {withPostSuccess: openCart}}));
  await shop.dispatch(shop.cart.waitForEdits());
  expect(await shop.requests()).toHaveLength(1);
});

it('adds to and takes from priced lines of every kind, and reports upsells and removals', async () => {
  await add(pizza(1101, {ingredients: [added(HAM)]}));
  expect(logged('upselling_show')).toHaveLength(1);
  await add(offer(501, pizza(1101, {ingredients: [removed(PEPPERONI)]}), WATER));
  await add(offer(501, pizza(1101, {ingredients: [removed(PEPPERONI)]}), WATER));
  await add(shop.lines()[0]);
  expect(shop.contents()).toEqual(['2x1101', '2x501']);

  await shop.dispatch(shop.cart.removeCartItem(shop.lines()[1]!));
  await shop.dispatch(shop.cart.removeAllCartItem(shop.lines()[0]!));
  expect(shop.contents()).toEqual(['1x501']);
  expect(logged('remove_from_cart')).toHaveLength(2);
});

it('reports the upsell of a combo when it is added, and not when the app itself prices the cart again', async () => {
  await add(offer(501, pizza(1101), WATER));
  await shop.dispatch(shop.cart.refreshPrices({always: true, isQuiet: true}));
  expect(logged('upselling_show')).toHaveLength(1);
});

it.each([
  ['one unit is removed', () => shop.cart.removeCartItem(shop.lines()[1]!), 250],
  ['its line is deleted', () => shop.cart.removeAllCartItem(shop.lines()[1]!), 350],
  ['other lines replace the cart', () => shop.cart.replaceCartItems([BROWNIE]), 350],
  ['no line is kept', () => shop.cart.replaceCartItems([]), 350],
])('gives back the points of a reward when %s', async (_case, edit, points) => {
  await shop.signIn();
  await shop.fill(WATER, product(210, {withLoyalty: true, quantity: 2}));
  expect(shop.getState().loyalties.unconfirmedPoints).toBe(150);
  await shop.dispatch(edit());
  expect(shop.getState().loyalties.unconfirmedPoints).toBe(points);
});

it('adds a suggestion for money or for points, each to its own line', async () => {
  await shop.signIn();
  await add(pizza(1101));
  await shop.dispatch(shop.cart.getSuggestions());
  const sticks = state().suggestions[0]!;
  for (const withLoyalty of [true, false, true]) {
    await shop.dispatch(shop.cart.addSuggestedItemToCart({...sticks, withLoyalty}));
  }
  expect(shop.contents()).toEqual(['1x1101', '2x210', '1x210']);
  expect(state().prices).toMatchObject({pointsSpent: 200, typeProduct: 'upselling'});
});

it('shows what each line costs now when the cart is priced again', async () => {
  await add();
  await shop.control.change('products', 221, {price: 5});
  await shop.dispatch(shop.cart.refreshPrices({always: true}));
  expect(shop.lines()).toMatchObject([{total: 5}]);
});

it('prices gift cards as a pick-up, and for home delivery again as soon as food joins them', async () => {
  await add(giftCard(1));
  await add();

  expect((await shop.sent()).map(cart => cart.dispatch_method).slice(-2)).toEqual(['in_store', 'qz_delivery']);
  expect(shop.getState().delivery.deliveryType).toBe('qz_delivery');
});

it('resets everything with the last line, but only once that is priced', async () => {
  await shop.signIn();
  await add();
  shop.dispatch(shop.cart.setTipValue(3));
  await shop.force({status: 500});
  await shop.dispatch(shop.cart.removeCartItem(WATER));
  expect([shop.contents(), state().tipValue]).toEqual([['1x221'], 3]);

  await shop.dispatch(shop.cart.removeCartItem(WATER));
  expect([shop.contents(), state().tipValue, await shop.stored()]).toEqual([[], 0, null]);
});

it.each([
  ['no connection', {drop: true}],
  ['a server error', {status: 500}],
  ['an empty response', {status: 204}],
  ['a response without the new line', {status: 200, body: {total: 1, items: []}}],
  ['a coupon error although there is no code', {error: 1040, times: 0}],
])('keeps the cart, unlocks it and says so after %s', async (_case, response) => {
  await add();
  const {prices} = state();
  await shop.force(response);
  const withPostSuccess = jest.fn();

  expect(await shop.dispatch(shop.cart.addCartItem(BROWNIE, {injections: {withPostSuccess}}))).toBe(false);
  expect(state()).toMatchObject({prices, pricesLoading: false, pricesError: null});
  expect(shop.message()).toEqual(expect.any(String));
  expect(withPostSuccess).not.toHaveBeenCalled();
});

describe('while a price is asked for', () => {
  let adding: Promise<boolean>;

  const switchToPickUp = () => {
    const {delivery, menu} = shop.creators;
    shop.dispatch(menu.replaceMenu(shop.getState().menu.menuList, {storeId: 11, dispatchMethod: 'in_store'}));
    void shop.dispatch(delivery.setDeliveryType('in_store'));
  };

  beforeEach(async () => {
    await shop.signIn();
    await add();
    await shop.force(SLOW);
    await shop.control.forgetReceived();
    const withPreFetch = () => {};
    adding = shop.dispatch(shop.cart.addCartItem(BROWNIE, {injections: {withPreFetch}}));
    await until(async () => (await shop.sent()).length > 0);
  });

  it('takes no other edit, not even after a reload of the menu', async () => {
    shop.dispatch(shop.cart.setPricesLoadingFalse());
    expect(await Promise.all([add(BROWNIE), shop.dispatch(shop.cart.removeCartItem(WATER)), adding])).toEqual([
      false,
      false,
      true,
    ]);
    expect(shop.contents()).toEqual(['1x221', '1x230']);
    expect(await shop.sent()).toHaveLength(1);
  });

  it('repeats an earlier order afterwards, behind a spinner', async () => {
    const repeating = shop.dispatch(shop.creators.order.repeatOrder([product(210)], {addToCart: true}));
    expect(shop.getState().dialog.dialogs).toMatchObject([{dialogType: 'loading'}]);
    await repeating;
    expect(shop.contents()).toEqual(['1x221', '1x230', '1x210']);
  });

  it("doesn't refill a cart that is emptied", async () => {
    shop.dispatch(shop.cart.clearCart());
    await adding;
    expect([shop.lines(), state().pricesLoading, await shop.stored()]).toEqual([[], false, null]);
  });

  it("doesn't overwrite the next cart", async () => {
    shop.dispatch(shop.cart.clearCart());
    await add(product(210));
    await adding;
    expect(shop.contents()).toEqual(['1x210']);
  });

  it("doesn't show or save the prices of a customer who logs out", async () => {
    await shop.dispatch(shop.creators.auth.clearUserSession());
    expect(await adding).toBe(false);
    expect([shop.contents(), state().pricesLoading, await shop.stored()]).toEqual([['1x221'], false, null]);
    expect(shop.message()).toBeUndefined();
  });

  it('keeps the edit when the customer switches to pick-up', async () => {
    const store = shop.getState().delivery.selectedStore!;
    await shop.dispatch(shop.creators.delivery.changeDelivery({store, type: 'in_store'}, ADDRESS));
    expect(await adding).toBe(true);
    await until(() => !state().pricesLoading);
    expect(shop.contents()).toEqual(['1x221', '1x230']);
    expect((await shop.sent()).at(-1)).toMatchObject({dispatch_method: 'in_store'});
  });

  it('reads the lines only after a deletion that is queued while it waits', async () => {
    const reading = shop.dispatch(shop.cart.waitForEdits()).then(shop.contents);
    await shop.dispatch(shop.cart.queueEdit(shop.cart.removeAllCartItem(shop.lines()[0]!)));
    expect(await reading).toEqual(['1x230']);
  });

  it('lets a change of method price the cart at once', async () => {
    switchToPickUp();
    expect(await shop.dispatch(shop.cart.replaceCartItems(shop.lines()))).toBe(true);
    await adding;
    expect([shop.contents(), state().pricesLoading]).toEqual([['1x221'], false]);
    expect((await shop.sent()).map(request => request.dispatch_method)).toEqual(['qz_delivery', 'in_store']);
  });

  it('prices the edit again for a menu that has changed', async () => {
    switchToPickUp();
    expect(await adding).toBe(true);
    expect((await shop.sent()).at(-1)).toMatchObject({dispatch_method: 'in_store'});
    expect(shop.contents()).toEqual(['1x221', '1x230']);
  });

  it('prices the edit again for a code entered meanwhile', async () => {
    await shop.dispatch(shop.cart.redeemCoupon('PIZZA10'));
    await adding;
    expect(shop.contents()).toEqual(['1x221', '1x230']);
    expect(state().prices.discount).toBeGreaterThan(0);
  });
});

it('deletes both lines that were swiped away while another edit was being priced', async () => {
  await shop.fill(pizza(1101), BROWNIE, WATER);
  const deletions = shop
    .lines()
    .slice(0, 2)
    .map(line => shop.cart.queueEdit(shop.cart.removeAllCartItem(line)));
  expect(await Promise.all([add(), ...deletions.map(deletion => shop.dispatch(deletion))])).toEqual([true, true, true]);
  expect(shop.contents()).toEqual(['2x221']);
});

describe('an edit that breaks a cart rule', () => {
  beforeEach(() => shop.fill(pizza(1103, {quantity: 2}), {...BROWNIE, ruleId: 601}, WATER));

  it('is explained, then deletes the whole line and charges the usual price', async () => {
    const [family] = shop.lines();
    await shop.dispatch(shop.cart.removeAllCartItem(family!));
    expect(shop.message()).toContain(`${family!.name} - ${family!.variantName}`);
    expect(shop.lines()).toHaveLength(3);

    await closeDialog();
    expect([shop.contents(), shop.lines()[0]!.discount]).toEqual([['1x230', '1x221'], 0]);
    expect(logged('remove_from_cart')).toHaveLength(1);
  });

  it('names the dropped product when the whole list is replaced', async () => {
    const [family, ...rest] = shop.lines();
    await shop.fill(...rest);
    expect(shop.message()).toContain(`${family!.name} - ${family!.variantName}`);
    await closeDialog();
    expect(shop.contents()).toEqual(['1x230', '1x221']);
  });

  it('still replaces the line', async () => {
    await shop.dispatch(shop.cart.replaceCartItem(pizza(1101, {quantity: undefined}), {}, 0));
    await closeDialog();
    expect(shop.contents()).toEqual(['2x1101', '1x230', '1x221']);
  });

  it('is made although the dialog is closed while a queued deletion is being priced', async () => {
    const [family, , water] = shop.lines();
    await shop.dispatch(shop.cart.removeAllCartItem(family!));
    const deleting = shop.dispatch(shop.cart.removeAllCartItem(water!));
    await Promise.all([closeDialog(), deleting]);
    await shop.dispatch(shop.cart.waitForEdits());
    expect(shop.contents()).toEqual(['1x230']);
  });

  it.each([
    ['one line', () => shop.cart.replaceCartItem(pizza(1101), {}, 1)],
    ['the whole list', () => shop.cart.replaceCartItems([WATER, BROWNIE])],
  ])('gives up replacing %s once another line has been deleted, and says so', async (_name, replace) => {
    await shop.fill(WATER, pizza(1103, {quantity: 2}), {...BROWNIE, ruleId: 601});
    await shop.force({error: 1072});
    await shop.dispatch(replace());
    await shop.dispatch(shop.cart.removeAllCartItem(shop.lines()[0]!));
    await closeDialog();
    expect(shop.contents()).toEqual(['2x1103', '1x230']);
    expect(shop.message()).toBe('Por favor intenta más tarde');
  });

  it('ends in a plain failure if it is refused again', async () => {
    await shop.force({error: 1072, times: 0});
    await add();
    shop.getState().dialog.dialogs[0]!.onCloseDialog!();
    await until(() => !shop.getState().dialog.dialogs[0]!.onCloseDialog);
    expect(await shop.sent()).toHaveLength(3);
  });
});
