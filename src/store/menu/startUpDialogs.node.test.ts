import {keepMember} from '@test/session';
import {withApp} from '@test/withApp';

let app: Awaited<ReturnType<typeof withApp>>;

beforeAll(async () => {
  app = await withApp('pt');
});

afterAll(() => app.close());

beforeEach(async () => {
  await app.clear();
  await app.control.change('settings', 'core', {show_app_free_pizza_coupon_modal: true});
});

/** Starts the app, opens the menu twice at once, and returns the dialogs in the queue. */
const start = async ({member, flags = {}}: {member?: string; flags?: Record<string, string>} = {}) => {
  const {store, creators, auth} = app.restart();
  if (member) await keepMember(auth.authService, member);
  store.dispatch(creators.settings.setRemoteConfigValues({show_member_get_member: 'true', ...flags}));
  await store.dispatch(creators.settings.getSettings());
  await store.dispatch(creators.auth.initialLoading());

  await Promise.all([store.dispatch(creators.menu.getMenuModals()), store.dispatch(creators.menu.getMenuModals())]);
  return store.getState().dialog.dialogs.map(({dialogType, dialogContent}) => {
    if (dialogType !== 'simpleDialog') return dialogType;
    return (dialogContent as {shouldForceUpdate?: boolean}).shouldForceUpdate ? 'update' : 'coupon';
  });
};

it('greets a member with each dialog in order, until its limit is used up', async () => {
  await app.control.change('settings', 'core', {check_update: '99.0'});
  const ana = {member: 'ana', flags: {show_loyalty: 'true'}};

  expect(await start(ana)).toEqual(['update', 'coupon', 'shareWithFriends', 'loyaltyOldUsers']);
  expect(await start(ana)).toEqual(['update', 'coupon', 'shareWithFriends']);
  expect(await start(ana)).toEqual(['update', 'shareWithFriends']);
  expect(await start(ana)).toEqual(['update']);
  // The counters are per user, the loyalty notification per device.
  expect(await start({...ana, member: 'bea'})).toEqual(['update', 'coupon', 'shareWithFriends']);
});

it('still makes a customer update who has left the menu before the settings came, but not in the middle of an order', async () => {
  await app.control.change('settings', 'core', {check_update: '99.0'});
  const leaveFor = async (route: 'CheckOrder' | 'OnlinePayment') => {
    const {store, creators} = app.restart();
    void store.dispatch(creators.settings.getSettings());
    const shown = store.dispatch(creators.menu.getMenuModals());
    store.dispatch(creators.nav.navigate(route as 'CheckOrder'));
    await shown;
    return store.getState().dialog.dialogs;
  };

  expect(await leaveFor('CheckOrder')).toMatchObject([{dialogContent: {shouldForceUpdate: true}}]);
  expect(await leaveFor('OnlinePayment')).toEqual([]);
});

it("offers a visitor only the coupon, and doesn't count it while the store is closed", async () => {
  await app.device.setItem('@Pizza:pizzaCouponModal', '{"guestUserKey":1,"7":2}');
  await app.control.force({path: '/stores/16', body: {id: 16, menu_id: 1, business_hours: [], open: false}});
  expect(await start()).toEqual([]);

  expect(await start({flags: {show_loyalty: 'true'}})).toEqual(['coupon']);
  expect(JSON.parse(await app.device.getItem('@Pizza:pizzaCouponModal'))).toEqual({guestUserKey: 2, 7: 2});
  expect(await app.device.getItem('@Share:shareWithFriends')).toBeNull();
});
