import type {Address} from '@/utils/addresses';
import {BROWNIE_ID, GARLIC_SAUCE_ID} from '@sandbox/seed/complements';
import {COUNTER_STORE_ID, POINTS_ONLY_STORE_ID} from '@sandbox/seed/stores';
import {giftCard, pizza, product} from '@test/cartLines';
import {getOpenScreens} from '@test/session';
import {until} from '@test/until';
import {type StartedApp, withFreshApp} from '@test/withApp';

import type {MissingItemsContent} from '../dialog/catalogue/cart';
import {bannersSelector, hasMenuErrorSelector, isMenuLoadingSelector} from '../menu/selectors';

import type {DispatchChoice, DispatchMethod, Store} from './types';

let {store, creators} = {} as StartedApp;
const app = withFreshApp(started => ({store, creators} = started));

const CENTRO = 11;
const ORIENTE = 14;
/** An offer that the store COUNTER_STORE_ID doesn't sell. */
const OWN_COMBO = 505;

const place = (textAddress: string, longitude: number): Address => ({
  textAddress,
  formattedAddress: `${textAddress}, Santiago`,
  latitude: -33.45,
  longitude,
  region: 'Metropolitana',
  commune: 'Santiago',
  googlePlaceId: 'place',
});
const HOME = place('Central 1', -70.66);
const EAST = place('Oriente 1', -70.58);

const choice = (id: number, type: DispatchMethod, more?: Partial<Store>): DispatchChoice => ({
  type,
  store: {id, paymentMethods: ['credit'], ...more} as Store,
});

const onApplied = jest.fn();
const change = (chosen: DispatchChoice, address = EAST) =>
  store.dispatch(creators.delivery.changeDelivery(chosen, address, {route: 'Home', onApplied}));

const openAddressScreen = () => {
  store.dispatch(creators.nav.navigate('EditAddress'));
  store.dispatch(creators.delivery.beginChoice());
};

/** Everything that has to change together. */
const inForce = () => {
  const {auth, delivery, menu, nav} = store.getState();
  return {
    store: delivery.selectedStore?.id,
    method: delivery.deliveryType,
    menu: menu.menuChoice?.storeId,
    address: auth.activeAddress.textAddress,
    isLoading: delivery.changeStoreLoading,
    screen: getOpenScreens(nav).at(-1),
  };
};
const BEFORE = {store: CENTRO, method: 'qz_delivery', menu: CENTRO, address: 'Central 1', isLoading: false};

const paths = async () => (await app.control.received()).map(({path}) => path).sort();
const cartNames = () => store.getState().cart.prices.items.map(({name}) => name);
const dialog = () => store.getState().dialog.dialogs[0]?.dialogContent;

const addToCart = (id: number) => {
  const item = store.getState().menu.menuList.find(({menuableId}) => menuableId === id)!;
  return store.dispatch(creators.cart.addCartItem(item));
};

beforeEach(async () => {
  store.dispatch(creators.nav.reset('Home'));
  await change(choice(CENTRO, 'qz_delivery'), HOME);
  store.dispatch(creators.payment.updatePaymentMethod('cash'));
  openAddressScreen();
  onApplied.mockClear();
  await app.control.forgetReceived();
});

const CATALOGUE = ['/deal_pictures', '/ingredients', '/offers/promotions', '/prices'];

it.each([
  ['address', CENTRO, 'qz_delivery', [], 'cash'],
  ['store', ORIENTE, 'qz_delivery', CATALOGUE, null],
  ['method', CENTRO, 'in_store', CATALOGUE, 'cash'],
] as const)('loads what another %s needs and applies it', async (_name, id, method, loaded, paymentMethod) => {
  await change(choice(id, method));

  expect(inForce()).toEqual({
    store: id,
    method,
    menu: id,
    address: 'Oriente 1',
    isLoading: false,
    screen: 'Home > Menu',
  });
  expect(await paths()).toEqual(loaded);
  expect(store.getState().payment.paymentMethod).toBe(paymentMethod);
  expect(onApplied).toHaveBeenCalledTimes(1);
});

it("no longer shows an offer that the new store doesn't sell", async () => {
  const offers = () => store.getState().offer.promotions.map(({id}) => id);
  expect(offers()).toContain(OWN_COMBO);

  await change(choice(COUNTER_STORE_ID, 'qz_delivery'));

  expect(offers()).not.toContain(OWN_COMBO);
});

it('loads the menu and prices the cart for a store that the search had already selected', async () => {
  await addToCart(BROWNIE_ID);
  await store.dispatch(creators.delivery.getDeliveryStore(EAST));
  await app.control.forgetReceived();
  await change(choice(ORIENTE, 'qz_delivery'));
  store.dispatch(creators.delivery.endChoice());

  expect(inForce()).toMatchObject({store: ORIENTE, menu: ORIENTE});
  await until(async () => JSON.stringify(await app.control.received({method: 'POST'})).includes('"store_id":14'));
});

it('keeps the discounts that the customer has accepted', async () => {
  const undo = {variant: {deltaPrice: 3000}, undo: {deltaPrice: -3000}};
  const family = pizza(1103, {upsellingVariantUndo: undo});
  const lines = [family, product(BROWNIE_ID, {ruleId: 601}), product(BROWNIE_ID, {promoted: true})];
  await store.dispatch(creators.cart.replaceCartItems(lines));
  const {items} = store.getState().cart.prices;
  expect(items.map(({discount}) => discount)).toEqual([0, 1500, 600]);
  await change(choice(CENTRO, 'in_store'));
  await store.dispatch(creators.cart.waitForEdits());

  expect(store.getState().cart.prices).toMatchObject({items, pricedFor: {dispatchMethod: 'in_store'}});
});

it('asks about what the store of an address that has moved lacks', async () => {
  await addToCart(BROWNIE_ID);
  await app.control.change('products', BROWNIE_ID, {not_in_stores: [ORIENTE]});
  await store.dispatch(creators.auth.setActiveAddress(EAST));
  await store.dispatch(creators.delivery.checkStores(EAST));

  await until(dialog);
  expect(store.getState().dialog.dialogs[0]!.dialogType).toBe('blockedItems');
});

it('remembers the code that the new store has cost the cart, until another is applied', async () => {
  await addToCart(BROWNIE_ID);
  await store.dispatch(creators.cart.redeemCoupon('PIZZA10'));
  await change(choice(ORIENTE, 'qz_delivery'));
  await store.dispatch(creators.cart.waitForEdits());
  await addToCart(BROWNIE_ID);
  expect(store.getState().cart.prices.lostCode).toBe('PIZZA10');

  await store.dispatch(creators.cart.redeemCoupon('MENOS5'));
  expect(store.getState().cart.prices.lostCode).toBeUndefined();
});

it("doesn't take the former store's prices for those of an order when the cart couldn't be priced again", async () => {
  await addToCart(BROWNIE_ID);
  await app.control.force({method: 'POST', path: '/shopping_carts/prices', status: 500});
  await change(choice(ORIENTE, 'qz_delivery'));
  await until(dialog);
  await app.control.forgetReceived();

  await store.dispatch(creators.cart.refreshPrices());

  expect(await app.control.received({method: 'POST'})).toMatchObject([{body: {shopping_cart: {store_id: ORIENTE}}}]);
});

it('orders to a point with the method that the back end knows, and restores the point at the next start', async () => {
  const point = {hotspotId: 72, textAddress: 'Parque 1', latitude: '-33.45', longitude: '-70.74'};
  await change(choice(POINTS_ONLY_STORE_ID, 'hotspot', point));
  expect((await app.control.received({path: '/prices'}))[0]?.query).toMatchObject({dispatch_method: 'qz_delivery'});

  app.restart();
  await store.dispatch(creators.delivery.setUp());

  expect(inForce()).toMatchObject({store: POINTS_ONLY_STORE_ID, method: 'hotspot', address: 'Oriente 1'});
  expect(store.getState().delivery.selectedPointDelivery.store?.hotspotId).toBe(72);
});

it.each([
  {path: '/prices', status: 500},
  {path: '/prices', status: 200, body: {unexpected: true}},
  {path: '/ingredients', status: 204},
  {path: '/offers/promotions', drop: true},
])('changes nothing when a request ends in %j', async failure => {
  await app.control.force({...failure, times: 0});
  await change(choice(ORIENTE, 'in_store'));

  expect(inForce()).toEqual({...BEFORE, screen: 'EditAddress'});
  expect(dialog()).toMatchObject({message: 'Por favor intenta más tarde'});
  expect(onApplied).not.toHaveBeenCalled();
});

it("shows the new store's menu while its banners are late, and never the former store's", async () => {
  const banners = () => bannersSelector(store.getState());
  await until(banners);
  await app.control.force({path: '/deal_pictures', delay_ms: 1000});
  await change(choice(ORIENTE, 'qz_delivery'));
  expect([inForce().menu, banners()]).toEqual([ORIENTE, undefined]);
  await until(banners);

  await app.control.force({path: '/deal_pictures', status: 500, times: 0});
  openAddressScreen();
  await change(choice(CENTRO, 'in_store'));
  expect([inForce().menu, banners()]).toEqual([CENTRO, undefined]);
});

it('changes nothing when the customer leaves before the menu arrives', async () => {
  const changing = change(choice(ORIENTE, 'in_store'));
  store.dispatch(creators.nav.back());
  await changing;

  expect(inForce()).toEqual({...BEFORE, screen: 'Home > Menu'});
});

it('lets a customer who gave up on a slow change make another at once', async () => {
  await app.control.force({path: '/prices', delay_ms: 300});
  const slow = change(choice(ORIENTE, 'qz_delivery'));
  await until(async () => (await paths()).includes('/prices'));
  store.dispatch(creators.nav.back());
  store.dispatch(creators.delivery.endChoice());

  openAddressScreen();
  await Promise.all([change(choice(CENTRO, 'in_store'), HOME), slow]);

  expect(inForce()).toEqual({...BEFORE, method: 'in_store', screen: 'Home > Menu'});
});

it.each([
  ['/prices', ORIENTE],
  ['/offers/promotions', ORIENTE],
  ['/prices', CENTRO],
])('shows the menu after a change although %s had failed before (store %i)', async (path, id) => {
  await app.control.force({path, status: 500});
  store.dispatch(creators.menu.reloadMenu());
  await until(() => !isMenuLoadingSelector(store.getState()));
  expect(hasMenuErrorSelector(store.getState())).toBe(true);
  await change(choice(id, 'qz_delivery'));

  expect(hasMenuErrorSelector(store.getState())).toBe(false);
});

it.each([
  ['a new store', ORIENTE],
  ['the store of the shown menu', CENTRO],
])("neither waits for nor shows another store's slow menu once %s is confirmed", async (_name, id) => {
  await app.control.force({path: '/prices', delay_ms: 1000});
  await store.dispatch(creators.delivery.setStore(choice(COUNTER_STORE_ID, 'qz_delivery').store));
  const slow = store.dispatch(creators.menu.getMenu());
  await until(async () => (await paths()).includes('/prices'));
  await change(choice(id, 'qz_delivery'));
  expect(isMenuLoadingSelector(store.getState())).toBe(false);

  await slow;
  expect(inForce()).toMatchObject({store: id, menu: id});
});

it('leaves the customer their own choice while there are only gift cards in the cart', async () => {
  await store.dispatch(creators.delivery.getPointDelivery(HOME.latitude!, HOME.longitude!));
  await store.dispatch(creators.cart.replaceCartItems([giftCard(1, 20_000)]));

  expect(inForce()).toMatchObject(BEFORE);
  expect(await paths()).not.toContain('/prices');
});

describe('when the new store lacks an item in the cart', () => {
  beforeEach(async () => {
    // A new guest comes from the map.
    store.dispatch(creators.nav.reset('Home'));
    store.dispatch(creators.nav.navigate('FixLocation'));
    openAddressScreen();
    await addToCart(BROWNIE_ID);
    await addToCart(GARLIC_SAUCE_ID);
    await change(choice(COUNTER_STORE_ID, 'in_store'));
  });

  it('keeps everything if the customer declines', () => {
    (dialog() as MissingItemsContent).onDeny();

    expect(inForce()).toEqual({...BEFORE, screen: 'EditAddress'});
    expect(cartNames()).toHaveLength(2);
    expect(onApplied).not.toHaveBeenCalled();
  });

  it('applies the change and keeps the other items if they accept', async () => {
    (dialog() as MissingItemsContent).onAccept();

    expect(inForce()).toMatchObject({store: COUNTER_STORE_ID, menu: COUNTER_STORE_ID, screen: 'Home > Menu'});
    expect(onApplied).toHaveBeenCalledTimes(1);
    await until(() => cartNames().length === 1);
    expect(cartNames()).not.toContain('Brownie');
  });
});
