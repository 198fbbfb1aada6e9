import {week} from '@test/businessHours';

import type {RootState} from '../types';

import {getSchedule, hasNearStoreSelector, selectDeliveryDistanceOverThreshold} from './selectors';
import type {DraftChoice} from './types';

const KM_PER_DEGREE = 111.195;

const north = (km: number) => ({latitude: -33.45 + km / KM_PER_DEGREE, longitude: -70.66});

it.each([
  ['qz_delivery', 2.9, false],
  ['qz_delivery', 3.1, true],
  ['in_store', 3.1, false],
])('with %s, a device %d km from the address counts as far away: %s', (deliveryType, km, expected) => {
  // Whoever is at home isn't far from it, wherever the store is.
  const delivery = {deliveryType, selectedStore: {coordinate: north(km - 5)}, currentCoordinates: north(km)};
  const state = {auth: {activeAddress: north(0)}, delivery};

  expect(selectDeliveryDistanceOverThreshold(state as RootState)).toBe(expected);
});

it.each([
  ['qz_delivery', [0.99, 5], true],
  ['qz_delivery', [1.01, 0.5], false],
  ['qz_delivery', [], false],
  ['in_store', [0.5], false],
])('with %s and pick-up stores at %j km, the first is within walking distance: %s', (deliveryType, kms, expected) => {
  // A store's position arrives as strings.
  const pickupStores = kms
    .map(north)
    .map(({latitude, longitude}) => ({latitude: `${latitude}`, longitude: `${longitude}`, open: true}));
  const state = {auth: {activeAddress: north(0)}, delivery: {deliveryType, pointDeliveryStores: {pickupStores}}};

  expect(hasNearStoreSelector(state as RootState)).toBe(expected);
});

it('works out the windows of a place once a minute, however often the store changes', () => {
  const noon = '12:00-23:00';
  const store = {
    futureOrdersEnabled: true,
    orderMethod: 'both',
    businessHours: week(noon, noon, noon, noon, noon, noon, noon),
  };
  const read = () => {
    const choice = {store, type: 'in_store'} as unknown as DraftChoice;
    const settings = {settings: {futureOrdersEnabled: true}, orderSettings: {maxHoursOrderDelay: 48}};
    return getSchedule({settings} as RootState, choice);
  };

  jest.useFakeTimers({now: new Date('2024-05-13T10:00')});
  const {windows} = read();
  expect(windows).not.toHaveLength(0);
  expect(read().windows).toBe(windows);
  jest.setSystemTime(new Date('2024-05-13T15:00'));
  expect(read().windows.length).toBeLessThan(windows.length);
  jest.useRealTimers();
});
