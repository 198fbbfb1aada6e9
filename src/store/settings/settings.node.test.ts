import type {CountryCode} from '@/config/country';
import {keepGuest, keepMember} from '@test/session';
import {until} from '@test/until';
import {type StartedApp, withApp, withFreshApp} from '@test/withApp';

const STORED = '@Settings:localSettings';

const load = () => ({
  flags: require('./flags') as typeof import('./flags'),
  remoteConfig: require('./remoteConfig') as typeof import('./remoteConfig'),
});

let {store, creators, flags, remoteConfig} = {} as StartedApp<ReturnType<typeof load>>;
const app = withFreshApp(started => ({store, creators, flags, remoteConfig} = started), 'cl', load);

const state = () => store.getState().settings;

/** Runs a test against another country's build. */
const abroad = async (country: CountryCode, test: (foreign: typeof app) => unknown) => {
  const foreign = await withApp(country, load);
  try {
    await test(foreign);
  } finally {
    await foreign.close();
  }
};

it("stores the server's settings in camelCase and keeps them when a later response is unusable", async () => {
  await app.control.change('settings', 'core', {gift_cards_amounts: [{selling_price: 18}]});
  await store.dispatch(creators.settings.getSettings());
  expect(state()).toMatchObject({settings: {giftCardsAmounts: [{sellingPrice: 18}]}});

  for (const [response, error] of [
    [{body: '"down"'}, 'UNKNOWN_ERROR'],
    [{body: ''}, 'UNKNOWN_ERROR'],
    [{status: 500}, 'SERVER_ERROR'],
  ] as const) {
    await app.control.force({path: '/core_settings', ...response});
    await store.dispatch(creators.settings.getSettings());
    expect(state()).toMatchObject({
      settings: {giftCardsAmounts: [{sellingPrice: 18}]},
      settingsLoading: false,
      settingsError: error,
    });
  }
});

it('loads later what the start could not load, and nothing else', async () => {
  await app.control.force({path: '/core_settings', drop: true});
  await store.dispatch(creators.settings.getSettings());
  await store.dispatch(creators.settings.getOrderSettings());
  await app.control.forgetReceived();

  void store.dispatch(creators.settings.reloadFailedSettings());

  await until(() => state().settings.maxAlcoholItems);
  await store.dispatch(creators.settings.reloadFailedSettings());
  expect((await app.control.received()).map(({path}) => path)).toEqual(['/core_settings']);
});

it('repeats by itself what has failed at the start, until it is there', async () => {
  await store.dispatch(creators.auth.initialLoading(false));
  await app.control.force({path: '/core_settings', status: 500, times: 2});
  void store.dispatch(creators.settings.loadSettings());
  await until(async () => {
    await store.dispatch(creators.menu.getMenu());
    return state().settings.maxAlcoholItems;
  });
  expect(await app.control.received({path: '/core_settings'})).toHaveLength(3);
});

it('remembers the local settings from one start to the next', async () => {
  const restart = async () => {
    // The actions don't await their write to the device.
    await until(async () => (await app.device.getItem(STORED)) === JSON.stringify(state().localSettings));
    app.restart();
    await store.dispatch(creators.settings.getLocalSettings());
  };

  store.dispatch(creators.settings.hideCrossSelling());
  await restart();
  expect(state().localSettings).toEqual({showUpsellingModal: true, showCrossSelling: false});

  store.dispatch(creators.settings.resetLocalSettings());
  await restart();
  expect(state().localSettings.showCrossSelling).toBe(true);
});

it.each([
  ['nothing', null, true],
  ['broken JSON', '{"showCross', true],
  ['a value that is not an object', '"text"', true],
  ['one of the settings', '{"showCrossSelling":false}', false],
])('fills in the defaults when the device holds %s', async (_, stored, showCrossSelling) => {
  if (stored !== null) await app.device.setItem(STORED, stored);

  await store.dispatch(creators.settings.getLocalSettings());

  expect(state().localSettings).toEqual({showUpsellingModal: true, showCrossSelling});
});

it.each([
  ['es', {shouldShowWebloyalty: true, shouldShowCheckoutSauces: true, shouldShowTip: false}],
  ['cl', {shouldShowCouponForGuests: true, shouldShowTip: true, showNearbyLocationTooltip: true}],
  ['gt', {shouldShowOrderBuilder: true, shouldShowPasswordless: false, shouldShowCompactCards: false}],
] as const)('has the default flags of %s', (country, expected) =>
  abroad(country, foreign => {
    for (const [flag, value] of Object.entries(expected)) {
      expect([flag, foreign.flags[flag as 'shouldShowTip']()]).toEqual([flag, value]);
    }
  }),
);

it('applies all of the remote values, or none', async () => {
  await app.control.remote({show_passwordless: true, show_tip: false, points_per_share: 75});
  await remoteConfig.firebaseRemoteConfig(store.dispatch);
  expect(state().remoteConfigValues).toMatchObject({pointsPerShare: 75, showGuestCoupon: true});
  expect([flags.shouldShowPasswordless(), flags.shouldShowTip()]).toEqual([true, false]);

  await app.control.force({service: 'remote', body: {show_passwordless: 'false', show_tip: 'yes'}});
  await remoteConfig.firebaseRemoteConfig(store.dispatch);
  expect([flags.shouldShowPasswordless(), flags.shouldShowTip()]).toEqual([true, false]);
});

it.each([
  ['prepared', 'DispatchTrack', true],
  ['in_transit', 'dispatch_track', true],
  ['delivered', 'dispatch_track', false],
  ['in_transit', 'uber_direct', false],
  ['in_transit', null, false],
])('follows an order that is %s with %s: %s', async (status, company, expected) => {
  expect(flags.shouldShowDispatchTrack(status, company)).toBe(false);

  store.dispatch(creators.settings.setRemoteConfigValues({show_dispatch_track: 'true'}));

  expect(flags.shouldShowDispatchTrack(status, company)).toBe(expected);
});

it.each([
  ['a member', keepMember, true],
  ['a guest', keepGuest, false],
  ['a visitor', undefined, false],
])('offers invitations to members only: %s', (_, keep, expected) =>
  abroad('es', async spain => {
    if (keep) {
      await keep(spain.auth.authService);
      await spain.store.dispatch(spain.creators.auth.getUserInfo());
      await until(() => spain.store.getState().auth.currentUser);
    }

    expect(spain.flags.shouldShowMemberGetMember()).toBe(expected);
  }),
);
