import '@/config/i18n';

import {getDeliveryWaitTime, getExternalDelivery} from './methods';
import {getOpenDispatchMethods, getSelectedPickupPointIndex, isDispatchDisabled, normalizeSubStore} from './rules';
import type {DispatchSection, PublicSpace, Store} from './types';

const store = {id: 12, deliveryWaitTime: 35, pickUpWaitTime: 15, paymentMethods: ['cash', 'webpay']} as Store;
const point: PublicSpace = {id: 12, name: 'Parque', textAddress: 'Parque 1', stores: [store]};

it.each([
  ['hotspot', '35 min aprox'],
  ['fornocar', '15 min aprox'],
])('shows the wait for %s', (method, text) => {
  expect(getDeliveryWaitTime(method, store)).toBe(text);
});

it.each([
  ['qz_delivery', 'pidepaya', true],
  ['hotspot', 'pidepaya', false],
  ['qz_delivery', 'dispatch_track', false],
])('%s through %s is a last-mile delivery: %p', (method, externalDeliveryCompany, expected) => {
  expect(getExternalDelivery(method, {externalDelivery: true, externalDeliveryCompany}).isLastMille).toBe(expected);
});

it.each([
  ['takes orders for later', {futureOrdersEnabled: true, orderMethod: 'both'}, 1],
  ['takes only pick-ups for later', {futureOrdersEnabled: true, orderMethod: 'in_store'}, 0],
  ['takes only cash', {futureOrdersEnabled: true, orderMethod: 'both', paymentMethods: ['cash'] as string[]}, 0],
  ['doesn’t say how it is paid', {futureOrdersEnabled: true, orderMethod: 'both', paymentMethods: [] as string[]}, 1],
  ['won’t open again today', {futureOrdersEnabled: true, orderMethod: 'both', isClosedForToday: true}, 0],
] as const)('offers delivery or not from a closed store that %s', (_name, fields, sections) => {
  const closed = {...store, open: false, ...fields};
  expect(getOpenDispatchMethods([{title: 'qz_delivery', items: [closed]}], closed)).toHaveLength(sections);
});

it('offers delivery from an open store, although its hours have passed by the phone’s clock', () => {
  const late = {...store, open: true, futureOrdersEnabled: true, orderMethod: 'both', isClosedForToday: true} as Store;
  expect(getOpenDispatchMethods([{title: 'qz_delivery', items: [late]}], late)).toHaveLength(1);
});

const sections: DispatchSection[] = [{title: 'qz_delivery', items: [store]}];
const form = {
  selectedStore: {type: 'qz_delivery', store},
  isDeliveryAddress: true,
  deliveryDetails: {dispatchNote: ''},
  openDispatchMethods: sections,
  dispatchMethods: sections,
} as const;

it.each([
  ['a complete delivery', {}, false],
  ['no store', {selectedStore: {type: null, store: null}}, true],
  ['a delivery without a house number', {isDeliveryAddress: false}, true],
  ['a pick-up without one', {isDeliveryAddress: false, selectedStore: {type: 'in_store', store}}, false],
  ['a required note that is empty', {isDispatchNotesRequired: true}, true],
  ['nothing open', {openDispatchMethods: []}, true],
] as const)('blocks confirming or not for %s', (_name, changes, isDisabled) => {
  expect(isDispatchDisabled({...form, ...changes})).toBe(isDisabled);
});

it.each([
  [{id: 12}, 1],
  [{id: 15, hotspotId: 12}, 2],
  [{id: 12, hotspotId: 99}, 0],
])('tells a point from a store with the same id: %j', (chosen, index) => {
  expect(
    getSelectedPickupPointIndex([{...store, id: 11}, store, normalizeSubStore({...store, id: 15}, point)], chosen),
  ).toBe(index);
});
