import {pizza} from '@test/cartLines';
import {withClock} from '@test/clock';
import {getOpenScreens} from '@test/session';
import {until} from '@test/until';
import {type Shop, withCart} from '@test/withCart';

import {timers} from '../order/timers';

const MENU = 'Home > Menu';
const COUPONS = 'MyCoupons';

let shop: Shop;
let {handleNotification} = {} as typeof import('./received');
let selligent: typeof import('@/platform/selligent');
withCart(
  opened => (shop = opened),
  () => {
    ({handleNotification} = require('./received'));
    selligent = require('@/platform/selligent');
  },
);
const clock = withClock();

const receive = (notification: unknown) => shop.dispatch(handleNotification(notification));
const open = (notification: object) => receive({id: 'one', userInteraction: true, ...notification});
const screens = () => getOpenScreens(shop.getState().nav);
const dialogs = () => shop.getState().dialog.dialogs;
const showDialog = () => shop.dispatch(shop.creators.dialog.showDialog(shop.catalogue.getDialog('couponSteps')));

/** Those that the app sends by itself after a sign-in mustn't arrive later. */
const forgetRequests = async () => {
  await clock.idle();
  await shop.control.forgetReceived();
};

/** The requests for orders that the notification has led to. */
const getRequests = async () => {
  await clock.idle();
  const calls = await shop.control.received({method: 'GET'});
  return calls.map(({path}) => path).filter(path => ['/orders', '/orders/active'].includes(path));
};

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation();
});

it.each([
  ['an order', 'member', {type: 'tracking'}, [MENU], ['/orders/active']],
  ['an order', 'nobody', {type: 'tracking'}, [MENU, COUPONS], []],
  ['a forgotten cart', 'member', {}, [MENU], []],
  ['a forgotten cart', 'nobody', {}, [MENU, COUPONS], []],
  ['an advertisement', 'member', {type: 'marketing'}, [MENU, COUPONS], []],
])(
  'closes the dialog and opens what fits: a notification about %s, opened by %s',
  async (_about, customer, notification, expectedScreens, requests) => {
    if (customer === 'member') await shop.signIn();
    shop.dispatch(shop.creators.nav.navigate(COUPONS));
    showDialog();
    await forgetRequests();

    open(notification);

    expect(dialogs()).toEqual([]);
    expect(screens()).toEqual(expectedScreens);
    expect(shop.getState().pushNotifications.readNotifications).toMatchObject([notification]);
    expect(await getRequests()).toEqual(requests);
  },
);

it('updates the orders when a notification about one arrives, and again when it is opened', async () => {
  await shop.signIn();
  shop.dispatch(shop.creators.nav.navigate(COUPONS));
  const delivered = {id: 'one', type: 'tracking', status: 'fulfilled'};
  await forgetRequests();

  receive({...delivered, id: 'other', status: 'in_transit'});
  expect(await getRequests()).toEqual(['/orders/active']);
  receive(delivered);
  expect((await getRequests()).sort()).toEqual(['/orders', '/orders/active', '/orders/active']);
  expect(screens()).toEqual([MENU, COUPONS]);

  await forgetRequests();
  open(delivered);
  expect((await getRequests()).sort()).toEqual(['/orders', '/orders/active']);
  expect(screens()).toEqual([MENU]);
  expect(shop.getState().pushNotifications.unreadNotifications).toMatchObject([{id: 'other'}]);
});

it.each(['tracking', 'marketing', undefined])(
  'leaves an order on its way alone when a notification of type %s is opened',
  async type => {
    await shop.control.options({latency_ms: 0});
    await shop.signIn();
    await shop.fill(pizza(1103));
    shop.dispatch(shop.creators.payment.updatePaymentMethod('cash'));
    shop.dispatch(shop.creators.nav.navigate('Cart'));
    await shop.dispatch(shop.creators.order.validateOrder());

    open({type});
    expect(dialogs()).toMatchObject([{dialogType: 'creatingOrder'}]);
    expect(screens()).toEqual([MENU, 'Cart']);

    clock.advance(timers.orderGeneration);
    await until(async () => (await shop.control.orders()).length);
    clock.run();
    await until(() => dialogs()[0]?.dialogType === 'orderCreated');
  },
);

it('survives malformed notifications', () => {
  const malformed = [
    null,
    'text',
    [],
    {},
    {data: null, alert: null, message: null},
    {data: 'text', userInteraction: true, id: 7, type: 7, url: 7, total_notifications: {}},
    {message: {APNS_SANDBOX: 'text'}, type: 'tracking'},
  ];
  malformed.forEach(receive);
  expect(shop.getState().pushNotifications.readNotifications).toHaveLength(1);
});

it("replaces the device's registration when the remote values ask for it, and tells the marketing service", async () => {
  await shop.signIn();
  await shop.dispatch(shop.creators.pushNotifications.register('device'));
  const sendLoginEvent = jest.spyOn(selligent, 'sendLoginEvent');
  await forgetRequests();

  shop.dispatch(shop.creators.settings.setRemoteConfigValues({forceRefreshToken: true}));
  await until(async () => (await shop.control.received()).filter(({status}) => status).length === 2);

  expect(await shop.control.received()).toMatchObject([
    {path: '/users/delete_device_token', body: {device_token: 'device'}, status: 200},
    {path: '/users/add_device_token', body: {device_token: 'device', device_type: 'android'}, status: 200},
  ]);
  const {id, email} = shop.getState().auth.currentUser!;
  expect(sendLoginEvent.mock.calls).toEqual([[{email, data: {externalId: String(id)}}]]);
});
