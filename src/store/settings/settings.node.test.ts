import AsyncStorage from '@react-native-async-storage/async-storage';

import {inCountry} from '../../../test/inCountry';
import {rawAction} from '../../../test/rawAction';

const STORED = '@Settings:localSettings';

/** Simulates an app start: reloads the modules and keeps the device's storage. */
const start = (country = 'cl') =>
  inCountry(country, () => {
    jest.doMock('@react-native-async-storage/async-storage', () => AsyncStorage);
    const {default: store, neighbours} = require('..') as typeof import('..');
    const flags = require('./flags') as typeof import('./flags');
    const {firebaseRemoteConfig} = require('./remoteConfig') as typeof import('./remoteConfig');
    return {store, settings: neighbours.settings, flags, firebaseRemoteConfig};
  });

/** Saving the settings is not awaited. */
const written = () => new Promise(resolve => setImmediate(resolve));

const answers: Record<string, string> = {};

beforeEach(async () => {
  await AsyncStorage.clear();
  for (const path of Object.keys(answers)) delete answers[path];
  jest.spyOn(globalThis, 'fetch').mockImplementation(async address => {
    const text = answers[String(address).replace(/^.*\/(?=[^/])/, '')];
    return new Response(text ?? '{}', {status: text === undefined ? 500 : 200});
  });
});

it("stores the server's settings in camelCase and keeps them when a later response is invalid", async () => {
  const {store, settings} = start();
  answers.core_settings = '{"gift_cards_amounts": [{"selling_price": 18}]}';
  await store.dispatch(settings.getSettings());
  expect(store.getState().settings).toMatchObject({settings: {giftCardsAmounts: [{sellingPrice: 18}]}});

  for (const [answer, error] of [
    ['"down"', 'UNKNOWN_ERROR'],
    ['', 'UNKNOWN_ERROR'],
    [undefined, 'SERVER_ERROR'],
  ] as const) {
    if (answer === undefined) delete answers.core_settings;
    else answers.core_settings = answer;
    await store.dispatch(settings.getSettings());
    expect(store.getState().settings).toMatchObject({
      settings: {giftCardsAmounts: [{sellingPrice: 18}]},
      settingsLoading: false,
      settingsError: error,
    });
  }
});

it('remembers the local settings from one start to the next', async () => {
  const first = start();
  first.store.dispatch(first.settings.hideCrossSelling());
  await written();

  const second = start();
  await second.store.dispatch(second.settings.getLocalSettings());
  expect(second.store.getState().settings.localSettings).toEqual({showUpsellingModal: true, showCrossSelling: false});

  second.store.dispatch(second.settings.resetLocalSettings());
  await written();
  const third = start();
  await third.store.dispatch(third.settings.getLocalSettings());
  expect(third.store.getState().settings.localSettings.showCrossSelling).toBe(true);
});

it.each([
  ['nothing', null, true],
  ['a broken text', '{"showCross', true],
  ['no record', '"text"', true],
  ['one of the settings', '{"showCrossSelling":false}', false],
])('completes %s on the device with the defaults', async (_, stored, showCrossSelling) => {
  if (stored !== null) await AsyncStorage.setItem(STORED, stored);
  const {store, settings} = start();

  await store.dispatch(settings.getLocalSettings());

  expect(store.getState().settings.localSettings).toEqual({showUpsellingModal: true, showCrossSelling});
});

it.each([
  ['es', {shouldShowWebloyalty: true, shouldShowCheckoutSauces: true, shouldShowTip: false}],
  ['cl', {shouldShowCouponForGuests: true, shouldShowTip: true, showNearbyLocationTooltip: true}],
  ['gt', {shouldShowOrderBuilder: true, shouldShowPasswordless: false, shouldShowCompactCards: false}],
] as const)('shows what the country %s has by default', (country, expected) => {
  const {flags} = start(country);

  for (const [flag, value] of Object.entries(expected)) {
    expect([flag, flags[flag as 'shouldShowTip']()]).toEqual([flag, value]);
  }
});

it('applies all of the remote values or none', async () => {
  const {store, flags, firebaseRemoteConfig} = start();
  answers.remote = '{"show_passwordless": "true", "show_tip": "false", "points_per_share": "75"}';
  await firebaseRemoteConfig(store.dispatch);
  expect(store.getState().settings.remoteConfigValues).toMatchObject({pointsPerShare: 75, showGuestCoupon: true});
  expect([flags.shouldShowPasswordless(), flags.shouldShowTip()]).toEqual([true, false]);

  answers.remote = '{"show_passwordless": "false", "show_tip": "yes"}';
  await firebaseRemoteConfig(store.dispatch);
  expect([flags.shouldShowPasswordless(), flags.shouldShowTip()]).toEqual([true, false]);
});

it.each([
  ['prepared', 'DispatchTrack', true],
  ['in_transit', 'dispatch_track', true],
  ['delivered', 'dispatch_track', false],
  ['in_transit', 'uber_direct', false],
  ['in_transit', null, false],
])('follows an order that is %s with %s: %s', async (status, company, expected) => {
  const {store, settings, flags} = start();
  expect(flags.shouldShowDispatchTrack(status, company)).toBe(false);

  store.dispatch(settings.setRemoteConfigValues({show_dispatch_track: 'true'}));

  expect(flags.shouldShowDispatchTrack(status, company)).toBe(expected);
});

it.each([
  ['a member', {externalId: '7'}, true],
  ['a guest', {externalId: 'guest-7'}, false],
  ['nobody', null, false],
])('invites friends for %s: %s', (_, user, expected) => {
  const {store, flags} = start('es');
  store.dispatch(rawAction('@@AUTH/USER_INFO_SUCCESS', 'currentUser', user));

  expect(flags.shouldShowMemberGetMember()).toBe(expected);
});
