import store, {neighbours} from '@/store';
import type {Address} from '@/utils/addresses';

import {rawAction} from '../../../test/rawAction';
import {actions as auth} from '../auth/actions';

import {actions} from './actions';
import * as deliveryService from './service';
import type {DispatchMethod, RawStore, Store} from './types';

const {delivery} = neighbours;

const HOME: Address = {
  textAddress: 'Huérfanos 1',
  formattedAddress: 'Huérfanos 1, Santiago',
  latitude: -33.45,
  longitude: -70.66,
  region: 'Metropolitana',
  commune: 'Santiago',
  googlePlaceId: 'place',
};

const record = (id: number, cash = true): RawStore => ({
  id,
  name: `Store ${id}`,
  text_address: `Street ${id}`,
  latitude: '-33.45',
  longitude: '-70.66',
  payment_methods: {cash},
});

/** The server's responses, by path suffix; every other request fails. */
let answers: Record<string, unknown>;
/** What the customer does before the server responds. */
let meanwhile: () => void;

const redirectWithAddress = jest.fn(() => ({type: 'redirected'}));
const set = (type: string, target: string, payload: unknown) => store.dispatch(rawAction(type, target, payload));
const setActiveAddress = (address: Address) => rawAction(auth.SET_ACTIVE_ADDRESS, 'activeAddress', address);

const select = (id: number, method: DispatchMethod) => {
  set(actions.SET_STORE, 'selectedStore', {id, paymentMethods: ['cash']});
  set(actions.SET_DELIVERY_TYPE, 'deliveryType', method);
};
const selectedId = () => store.getState().delivery.selectedStore?.id;

beforeAll(() => {
  const fakes = {getActiveAddress: () => async () => {}, setActiveAddress, redirectWithAddress};
  Object.assign(neighbours, {auth: {...neighbours.auth, ...fakes}});
  jest.spyOn(globalThis, 'fetch').mockImplementation(async address => {
    meanwhile();
    const {pathname} = new URL(String(address));
    const found = Object.keys(answers).find(path => pathname.endsWith(path));
    return new Response(JSON.stringify(found ? answers[found] : {}), {status: found ? 200 : 404});
  });
});

beforeEach(() => {
  answers = {};
  meanwhile = () => {};
  redirectWithAddress.mockClear();
  set(auth.LOGOUT, 'currentUser', null);
});

it("shows the default store's menu while no address is known", async () => {
  answers['/stores/16'] = record(16);
  await store.dispatch(delivery.setUp());

  expect(store.getState().delivery).toMatchObject({selectedStore: {id: 16}, deliveryType: 'qz_delivery'});
  expect(store.getState().auth.activeAddress).toMatchObject({textAddress: '', latitude: '-33.45'});
});

it.each([
  ['takes up the store of the last visit', HOME, 7],
  ['gives it up when the address is no longer known', {}, 16],
])('%s', async (_name, address, expected) => {
  answers = {'/stores/7': record(7), '/stores/16': record(16)};
  store.dispatch(setActiveAddress(address));
  await deliveryService.setStore({id: 7} as Store);
  await deliveryService.setDeliveryType('in_store');
  await store.dispatch(delivery.setUp());

  expect(selectedId()).toBe(expected);
});

it.each([
  ['the store of the last visit', HOME],
  ['the stand-in store', {}],
])('keeps a choice made before %s has arrived', async (_name, address) => {
  answers = {'/stores/7': record(7), '/stores/16': record(16)};
  store.dispatch(setActiveAddress(address));
  await deliveryService.setStore({id: 7} as Store);
  const chosen = {...HOME, textAddress: 'Norte 100'};
  meanwhile = () => {
    select(9, 'in_store');
    store.dispatch(setActiveAddress(chosen));
  };
  await store.dispatch(delivery.setUp());

  expect(store.getState().delivery).toMatchObject({selectedStore: {id: 9}, deliveryType: 'in_store'});
  expect(store.getState().auth.activeAddress).toEqual(chosen);
});

it('keeps what a visitor has chosen when they sign in', async () => {
  answers = {'/stores/7': record(7), '/stores/16': record(16)};
  await deliveryService.setStore({id: 7} as Store);
  select(9, 'in_store');
  store.dispatch(setActiveAddress(HOME));
  await store.dispatch(delivery.setUp());

  expect(store.getState().delivery).toMatchObject({selectedStore: {id: 9}, deliveryType: 'in_store'});
  expect([await deliveryService.getStore(), await deliveryService.getDeliveryType()]).toEqual([9, 'in_store']);
});

it.each([
  ['selects the store that delivers to a new address', 'qz_delivery', record(9), 9],
  ['selects the same store again when it takes other payments', 'qz_delivery', record(7, false), 7],
  ['leaves the store where the order is picked up', 'in_store', record(9), 7],
] as const)('%s', async (_name, method, found, expected) => {
  select(7, method);
  answers['/stores/delivery'] = found;
  await store.dispatch(delivery.getDeliveryStore('Huérfanos 1', -33.45, -70.66));

  expect(selectedId()).toBe(expected);
  const {selectedStore, deliveryStore} = store.getState().delivery;
  expect(selectedStore === deliveryStore).toBe(method === 'qz_delivery');
});

it('asks for a new choice when no store delivers to the saved address any more', async () => {
  select(7, 'qz_delivery');
  await store.dispatch(delivery.getDeliveryStore('Huérfanos 1', -33.45, -70.66, null, true));

  expect(redirectWithAddress).toHaveBeenCalledTimes(1);
  expect(selectedId()).toBeUndefined();
});

it.each([
  ['in_store', {pickup_stores: [record(7)]}, true],
  ['in_store', {pickup_stores: [record(8)]}, false],
  ['hotspot', {public_spaces: [{id: 3, name: 'Plaza', text_address: 'Plaza 1', stores: [record(7)]}]}, true],
  ['hotspot', {public_spaces: [{id: 4, name: 'Parque', text_address: 'Parque 1', stores: [record(7)]}]}, false],
  ['qz_delivery', {pickup_stores: []}, true],
] as const)('checks a saved %s choice against what is offered now (%j: %p)', async (method, near, isKept) => {
  select(7, method);
  set(actions.SET_POINT_DELIVERY_STORES, 'selectedPointDelivery', {type: method, store: {id: 7, hotspotId: 3}});
  answers['/pickup_places/near_me'] = near;
  await store.dispatch(delivery.getPointDelivery(-33.45, -70.66, true));

  expect(selectedId()).toBe(isKept ? 7 : undefined);
  expect(redirectWithAddress).toHaveBeenCalledTimes(isKept ? 0 : 1);
});
