import {PASSWORD} from '@sandbox/seed/accounts';
import {pizza} from '@test/cartLines';
import {withClock} from '@test/clock';
import {getOpenScreens} from '@test/session';
import {until} from '@test/until';
import {type Shop, withCart} from '@test/withCart';

import type {SimpleDialogContent} from '../dialog/simple';

const ENDED = /^Tu sesión ha terminado/;

let shop: Shop;
withCart(opened => (shop = opened));
const clock = withClock();

const screens = () => getOpenScreens(shop.getState().nav);
const order = () => shop.dispatch(shop.creators.order.validateOrder());
const deleteAddress = () => shop.dispatch(shop.creators.auth.deleteAddress({id: 201}));
const signInAs = (name: string) =>
  shop.dispatch(shop.creators.auth.loginOnboarding({email: `${name}@sandbox.test`, password: PASSWORD}));

beforeEach(async () => {
  await shop.signIn();
  await shop.fill(pizza(1103));
  shop.dispatch(shop.creators.payment.updatePaymentMethod('cash'));
  shop.dispatch(shop.creators.nav.navigate('Cart'));
});

it.each([
  ['ana', '/orders/active_order', ['Home > Menu', 'Cart']],
  ['ana', '/orders', ['Home > Menu', 'Cart']],
  ['bea', '/orders', ['Home > Menu']],
])('who cannot order signs in again: %s, refused by %s', async (name, path, expected) => {
  await shop.control.force({path, error: 1021, times: 0});
  await order();
  clock.run();
  await until(() => ENDED.test(shop.message() ?? ''));
  clock.slowDown();
  expect(screens()).toEqual(['Home > Menu', 'Cart']);
  expect(shop.getState().cart.loadingOrder).toBe(false);

  (shop.getState().dialog.dialogs[0]!.dialogContent as SimpleDialogContent).onAcceptDialog!();
  expect(screens().at(-1)).toBe('Login');
  await signInAs(name);
  await until(() => !screens().includes('Login') && shop.getState().auth.currentUser?.email?.startsWith(name));

  await until(() => String(screens()) === String(expected));
  expect(shop.contents()).toEqual(['1x1103']);
});

it('opens nothing unasked', async () => {
  await shop.control.force({path: '/orders/active', error: 1021, times: 0});
  await shop.dispatch(shop.creators.order.getActiveOrders({silent: true}));
  expect(shop.getState().order.activeOrdersError).toBe('SESSION_ENDED');
  expect(shop.getState().dialog.dialogs).toEqual([]);
});

it('asks nobody to sign in again whose session only could not be renewed', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  await shop.dispatch(shop.creators.auth.initialLoading(false));
  clock.advance(2 * 60 * 60 * 1000);
  await shop.control.force({service: 'identity', drop: true});
  await shop.control.force({path: '/addresses/201', error: 1021});
  await deleteAddress();
  expect(shop.message()).toMatch(/conexión/);

  await deleteAddress();
  expect(shop.getState().auth.removeAddressError).toBeNull();
});
