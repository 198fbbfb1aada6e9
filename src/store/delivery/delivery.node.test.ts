import {type Address, hasValidAddress} from '@/utils/addresses';
import {GHOST_STORE_ID} from '@sandbox/seed/stores';
import {slotIn} from '@test/businessHours';
import {product} from '@test/cartLines';
import {rawAction} from '@test/rawAction';
import {getOpenScreens, keepMember} from '@test/session';
import {until} from '@test/until';
import {type StartedApp, withFreshApp} from '@test/withApp';

import {actions} from './actions';
import {pickUpPlacesSelector} from './selectors';
import type {DispatchMethod, Store} from './types';

const load = () => ({service: require('./service') as typeof import('./service')});

let {store, creators, auth, service} = {} as StartedApp<ReturnType<typeof load>>;
const app = withFreshApp(started => ({store, creators, auth, service} = started), 'cl', load);

const CENTRO = 11;
const NORTE = 12;
const PONIENTE = 15;

/** Centro delivers here. */
const HOME = {
  textAddress: 'Huérfanos 1',
  formattedAddress: 'Huérfanos 1, Santiago',
  latitude: -33.45,
  longitude: -70.66,
  region: 'Metropolitana',
  commune: 'Santiago',
  googlePlaceId: 'place',
};
/** Near Poniente's pickup points. */
const WEST = {latitude: -33.45, longitude: -70.74};

const state = () => store.getState().delivery;
const selectedId = () => state().selectedStore?.id;
const open = () => getOpenScreens(store.getState().nav);

const setAddress = (address: Address) => store.dispatch(creators.auth.setActiveAddress(address));

const select = async (id: number, method: DispatchMethod) => {
  await store.dispatch(creators.delivery.setStore({id, paymentMethods: ['cash']} as Store));
  await store.dispatch(creators.delivery.setDeliveryType(method));
};

/** Restarts the app on a device that remembers pickup at Centro, and this address. */
const comeBack = async (address: Address) => {
  await setAddress(address);
  await service.setStore({id: CENTRO} as Store);
  await service.setDeliveryType('in_store');
  app.restart();
};

it('selects the ghost store while no address is known', async () => {
  await store.dispatch(creators.delivery.setUp());

  expect(state()).toMatchObject({selectedStore: {id: GHOST_STORE_ID}, deliveryType: 'qz_delivery'});
  expect(store.getState().auth.activeAddress).toMatchObject({textAddress: '', latitude: '-33.45'});
});

it.each([
  ['restores the store of the last visit', HOME, CENTRO],
  ['discards it when the address is no longer known', {}, GHOST_STORE_ID],
])('%s', async (_name, address, expected) => {
  await comeBack(address);
  await store.dispatch(creators.delivery.setUp());

  expect(selectedId()).toBe(expected);
});

it.each([
  ['the store of the last visit', HOME],
  ['the ghost store', {}],
])('keeps what the customer chooses before %s has loaded', async (_name, address) => {
  await comeBack(address);
  await app.control.force({path: '/stores/*', delay_ms: 500});
  const settingUp = store.dispatch(creators.delivery.setUp());
  await until(async () => (await app.control.received()).length);

  const chosen = {...HOME, textAddress: 'Norte 100'};
  await Promise.all([select(NORTE, 'in_store'), setAddress(chosen)]);
  await settingUp;

  expect(state()).toMatchObject({selectedStore: {id: NORTE}, deliveryType: 'in_store'});
  expect(store.getState().auth.activeAddress).toEqual(chosen);
});

it.each([
  ['cash', 'cash'],
  ['oneclick7', 'oneclick7'],
  ['paypal', null],
])('restores the payment method %s of the last visit as %s', async (stored, expected) => {
  await comeBack(HOME);
  store.dispatch(creators.payment.savePaymentMethod(stored));
  await store.dispatch(creators.delivery.setUp());

  expect(store.getState().payment.paymentMethod).toBe(expected);
});

it.each([
  ['visitor', () => {}],
  ['member', () => keepMember(auth.authService)],
])("keeps a link's store for a %s, however far from their address", async (_name, keepSession) => {
  await keepSession();
  await setAddress(HOME);
  await service.setStore({id: PONIENTE} as Store);
  await service.setDeliveryType('hotspot');
  await store.dispatch(creators.delivery.setStoreFromLinkParams(NORTE));
  const choice = {store: state().selectedStore!, type: 'in_store' as const};
  await store.dispatch(creators.delivery.changeDelivery(choice, HOME));

  app.restart();
  await store.dispatch(creators.auth.initialLoading());
  await store.dispatch(creators.delivery.getPointDelivery(HOME.latitude, HOME.longitude, true));
  expect(state()).toMatchObject({selectedStore: {id: NORTE}, deliveryType: 'in_store'});

  // The address screen offers it there, and nowhere else.
  const offered = () => pickUpPlacesSelector(store.getState()).pickupStores.map(({id}) => id);
  expect(offered()).toEqual(expect.arrayContaining([CENTRO, NORTE]));
  await store.dispatch(creators.delivery.findStores({...HOME, ...WEST}));
  expect(offered()).not.toContain(NORTE);
});

it.each([
  ['selects the store that delivers to a new address', 'qz_delivery', NORTE, CENTRO],
  ['selects the same store again when its payment methods have changed', 'qz_delivery', CENTRO, CENTRO],
  ['keeps the store where the order is picked up', 'in_store', NORTE, NORTE],
] as const)('%s', async (_name, method, selected, expected) => {
  await select(selected, method);
  await store.dispatch(creators.delivery.getDeliveryStore(HOME));

  expect(selectedId()).toBe(expected);
  expect(state().selectedStore === state().deliveryStore).toBe(method === 'qz_delivery');
});

it('lets the customer choose again when no store delivers to the saved address any more', async () => {
  await select(CENTRO, 'qz_delivery');
  await store.dispatch(
    creators.delivery.getDeliveryStore(
      {formattedAddress: 'Lejana 500', latitude: -32.45, longitude: -69.66},
      {validate: true},
    ),
  );

  expect(open()).toEqual(['Home > Menu']);
  expect(selectedId()).toBeUndefined();
});

it.each([
  ['qz_delivery', '/stores/delivery'],
  ['in_store', '/pickup_places/near_me'],
] as const)(
  "keeps the saved store for %s when %s can't tell whether it still serves the address",
  async (method, path) => {
    await select(CENTRO, method);
    await app.control.force({path, status: 500});
    await store.dispatch(creators.delivery.getPointDelivery(HOME.latitude, HOME.longitude, true));
    await store.dispatch(creators.delivery.getDeliveryStore(HOME, {validate: true}));

    expect(selectedId()).toBe(CENTRO);
    expect(open()).toEqual(['InitialLoading']);
  },
);

it.each([
  ['keeps a pickup store that is still nearby', 'in_store', CENTRO, undefined, HOME, true],
  ['drops a pickup store that is not', 'in_store', NORTE, undefined, HOME, false],
  ['keeps a pickup point that is still offered', 'hotspot', PONIENTE, 72, WEST, true],
  ['drops a pickup point when its store offers only others', 'hotspot', PONIENTE, 3, WEST, false],
  ['keeps a delivery store where no pickup is offered', 'qz_delivery', CENTRO, undefined, WEST, true],
] as const)('%s', async (_name, method, id, hotspotId, {latitude, longitude}, isKept) => {
  await select(id, method);
  const payload = {type: method, store: {id, hotspotId}};
  store.dispatch(rawAction(actions.SET_POINT_DELIVERY_STORES, 'selectedPointDelivery', payload));
  await store.dispatch(creators.delivery.getPointDelivery(latitude, longitude, true));

  expect(state().pointDeliveryStoresError).toBeNull();
  expect(selectedId()).toBe(isKept ? id : undefined);
  expect(open()).toEqual([isKept ? 'InitialLoading' : 'Home > Menu']);
});

const EAST = {...HOME, textAddress: 'Oriente 1', longitude: -70.58};
const ORIENTE = 14;

it('loads the menu of the store that now delivers to the saved address', async () => {
  await select(NORTE, 'qz_delivery');
  await store.dispatch(creators.delivery.getDeliveryStore(HOME, {validate: true}));

  await until(() => store.getState().menu.menuChoice?.storeId === CENTRO);
});

it('keeps only the hours of the method that a store was found for', async () => {
  await store.dispatch(creators.delivery.findStores(HOME));

  expect(state().deliveryStore?.businessHours.monday).toHaveLength(1);
  expect(state().pointDeliveryStores).toHaveProperty('pickupStores.0.businessHours.monday.length', 1);
});

it.each(['/stores/delivery', '/pickup_places/near_me'])(
  'shows the places of the latest address when an earlier search responds later: %s',
  async path => {
    await app.control.force({path, delay_ms: 300, times: 1});
    const earlier = store.dispatch(creators.delivery.findStores(EAST));
    await until(async () => (await app.control.received()).length === 2);
    await Promise.all([store.dispatch(creators.delivery.findStores(HOME)), earlier]);

    expect(state()).toMatchObject({deliveryStore: {id: CENTRO}, deliveryStoreLoading: false});
    expect(pickUpPlacesSelector(store.getState()).pickupStores[0]?.id).toBe(CENTRO);
  },
);

it('goes back to the former store and time when the address screen is left, whatever still arrives', async () => {
  await select(CENTRO, 'qz_delivery');
  store.dispatch(creators.delivery.beginChoice());
  await store.dispatch(creators.delivery.findStores(EAST));
  store.dispatch(creators.delivery.setSlot(slotIn(2)));
  expect(selectedId()).toBe(ORIENTE);

  const pending = store.dispatch(creators.delivery.findStores(EAST));
  store.dispatch(creators.delivery.discardChoice());
  await pending;

  expect(state()).toMatchObject({selectedStore: {id: CENTRO}, scheduledDelivery: {}});
});

it.each([
  ['is open', CENTRO, false, 'Cart'],
  ['has closed', NORTE, false, 'EditAddress'],
  ['has closed, with the order scheduled', NORTE, true, 'Cart'],
  ['is gone', 999, false, 'EditAddress'],
])('continues from the cart when the store %s', async (_name, id, isScheduled, screen) => {
  await select(id, 'qz_delivery');
  await setAddress({...HOME, servedBy: id});
  if (isScheduled) store.dispatch(creators.cart.schedule(slotIn(2)));
  await store.dispatch(creators.delivery.confirmOpenStore());

  expect(open().at(-1)).toBe(screen);
});

it('opens the address screen with the store as it is now, after it has closed', async () => {
  await store.dispatch(creators.delivery.setStoreFromLinkParams(CENTRO));
  await app.control.change('stores', CENTRO, {open: false, delivery_open: false, pick_up_open: false});
  await store.dispatch(creators.delivery.confirmOpenStore());

  expect([open().at(-1), state().selectedStore?.open]).toEqual(['EditAddress', false]);
});

it.each([
  ['qz_delivery', HOME, undefined, 'qz_delivery'],
  ['in_store', HOME, undefined, 'in_store'],
  ['hotspot', HOME, undefined, 'in_store'],
  ['qz_delivery', HOME, 'in_store', 'in_store'],
  // The default store's method isn't the customer's.
  ['in_store', {}, undefined, 'qz_delivery'],
] as const)(
  'opens the address screen, with %s in force for %j, on the tab %s: %s',
  async (...[method, address, tab, shown]) => {
    await select(CENTRO, method);
    await setAddress(address);
    const other = shown === 'in_store' ? 'qz_delivery' : 'in_store';
    store.dispatch(creators.delivery.setDispatchMethod(address === HOME ? other : shown));
    store.dispatch(creators.delivery.beginChoice(tab));

    expect(state().dispatchMethod).toBe(shown);
  },
);

describe('checking the store before the checkout', () => {
  const confirm = () => store.dispatch(creators.delivery.confirmOpenStore());
  beforeEach(async () => {
    await select(CENTRO, 'qz_delivery');
    await setAddress({...HOME, servedBy: CENTRO});
    store.dispatch(creators.nav.navigate('CheckOrder'));
  });

  it('says that the request has failed, and stays on the review', async () => {
    await app.control.force({path: `/stores/${CENTRO}`, status: 500});
    await confirm();

    expect(open()).not.toContain('Cart');
    expect(store.getState().dialog.dialogs).toHaveLength(1);
  });

  it.each([
    ['closed the review', () => store.dispatch(creators.nav.back())],
    ['edited the cart', () => store.dispatch(creators.cart.replaceCartItems([product(221)]))],
  ])("doesn't move a customer who has %s meanwhile", async (_name, act) => {
    await Promise.all([confirm(), act()]);

    expect(open()).not.toContain('Cart');
  });
});

describe("refreshing the store's payment methods", () => {
  const refresh = () => store.dispatch(creators.delivery.updateStorePayments());

  beforeEach(async () => {
    await select(CENTRO, 'qz_delivery');
    await setAddress(HOME);
  });

  it('takes those that the store accepts at the address now, and leaves the chosen one', async () => {
    store.dispatch(creators.payment.updatePaymentMethod('cash'));
    await app.control.change('stores', CENTRO, {payment_methods: {cash: false, web_online: true}});
    await refresh();

    expect(await app.control.received({path: `/stores/${CENTRO}`})).toMatchObject([
      {query: {dispatch_method: 'qz_delivery', latitude: '-33.45', formatted_address: HOME.formattedAddress}},
    ]);
    expect(state().selectedStore?.paymentMethods).toContain('webpay');
    expect(state().selectedStore?.paymentMethods).not.toContain('cash');
    expect(store.getState().payment.paymentMethod).toBe('cash');
  });

  it.each([500, 204])('keeps the store as it is after a %i', async status => {
    const before = state().selectedStore;
    await app.control.force({path: '/stores/*', status});
    await refresh();

    expect(state().selectedStore).toBe(before);
  });

  it("doesn't bring the store back once another is selected", async () => {
    await Promise.all([refresh(), select(NORTE, 'in_store')]);

    expect(selectedId()).toBe(NORTE);
  });
});

it("lets a customer order at a link's store, with or without an address of their own", async () => {
  const follow = (id: number) => store.dispatch(creators.delivery.setStoreFromLinkParams(id));
  const {auth} = store.getState();
  await follow(CENTRO);
  await follow(NORTE);
  const {activeAddress, recentAddresses} = store.getState().auth;
  expect(hasValidAddress(activeAddress)).toBe(true);
  expect(activeAddress.textAddress).toBe(state().selectedStore?.textAddress);
  expect(recentAddresses).toEqual(auth.recentAddresses);

  await setAddress({...HOME, apartmentDetails: '4B'});
  await follow(CENTRO);
  expect(store.getState().auth.activeAddress).toMatchObject({...HOME, apartmentDetails: '4B'});
});

it("asks about what the link's store doesn't sell", async () => {
  await select(CENTRO, 'in_store');
  await store.dispatch(creators.cart.replaceCartItems([product(221), product(230)]));
  await app.control.change('products', 230, {not_in_stores: [NORTE]});
  await store.dispatch(creators.delivery.setStoreFromLinkParams(NORTE));
  await until(() => store.getState().dialog.dialogs.length);

  expect(store.getState().dialog.dialogs).toMatchObject([
    {dialogType: 'blockedItems', dialogContent: {missingItems: [{menuableId: 230}]}},
  ]);
});

it("doesn't let a late link undo what was chosen meanwhile", async () => {
  await select(NORTE, 'qz_delivery');
  await app.control.force({path: '/stores/*', delay_ms: 200});
  const followed = store.dispatch(creators.delivery.setStoreFromLinkParams(NORTE));
  await select(CENTRO, 'qz_delivery');
  await followed;

  expect(state()).toMatchObject({selectedStore: {id: CENTRO}, deliveryType: 'qz_delivery'});
});

it.each([
  [404, 'La tienda no existe'],
  [500, 'Se ha producido un error en el servidor'],
])("tells a customer whose link's store responds with %i: %s", async (status, message) => {
  await app.control.force({path: '/stores/*', status});
  await store.dispatch(creators.delivery.setStoreFromLinkParams(CENTRO));

  expect(store.getState().dialog.dialogs[0]?.dialogContent).toMatchObject({message});
});

it('reports a position without an address as a failure', async () => {
  await app.control.force({service: 'maps', status: 200, body: {results: []}});
  await store.dispatch(creators.delivery.getAddressByLocation(HOME, {openMap: true, keep: true}));

  expect(store.getState().auth).toMatchObject({loginAddress: null, temporaryAddress: null});
  expect(store.getState().dialog.dialogs).toHaveLength(1);
  expect(open()).toEqual(['InitialLoading']);
});
