import type {SimpleDialogContent} from '@/store/dialog/simple';
import {findRoute, findRouteByName, getCurrentRouteName, getScreenKey} from '@/store/nav/model';
import {until} from '@test/until';
import {type Shop, withCart} from '@test/withCart';

import type {MonitorActions} from './components/OfferMonitor';

const group = (id: number, products: number[], optional_step = false) => ({
  id,
  name: `Paso ${id}`,
  optional_step,
  choices: products.map((menuable_id, index) => ({id: id * 10 + index, menuable_id, delta: index})),
});
const SIDES = group(1, [210, 212]);
const DRINKS = group(2, [221, 222]);
const DESSERTS = group(3, [230], true);

let shop: Shop;
let flow: typeof import('./flow');
withCart(
  opened => (shop = opened),
  () => (flow = require('./flow')),
);

const openBuilder = async (groups = [SIDES, DRINKS]) => {
  const {dispatch, getState, creators, control} = shop;
  await control.change('offers', 501, {groups});
  dispatch(creators.nav.navigate('OrderBuilder', {offerId: 501, currentStep: 0, title: 'Combo Duo'}));
  await dispatch(creators.offer.getOffer(501));

  const card = () => findRoute(getState().nav, getScreenKey(getState().nav))?.params?.content;
  const monitor = () => (card() as {props: {actions?: MonitorActions}} | undefined)?.props.actions;
  return {
    monitor: () => monitor()!,
    choose: (...rows: number[]) => rows.forEach(row => dispatch(flow.handleProduct(row))),
    goOn: () => dispatch(flow.handleContinue()),
    close: () => dispatch(flow.handleCloseOffer()),
    remove: (index: number) => {
      dispatch(monitor()!.handleCleanStep({index, name: 'Producto'}));
      const {message, onAcceptDialog} = getState().dialog.dialogs[0]!.dialogContent as SimpleDialogContent;
      onAcceptDialog?.();
      return message;
    },
    shown: () => {
      const name = getCurrentRouteName(getState().nav);
      if (name === 'OrderBuilder') return `step ${findRouteByName(getState().nav, name)!.params!.currentStep}`;
      return monitor() ? 'monitor' : name;
    },
    chosen: () => Object.values(getState().offer.selectedOfferItems).map(({menuableId}) => menuableId),
  };
};

const events = () => shop.logEvent.mock.calls.filter(([name]) => /_ob$|close_offer/.test(name));

it('waits on the last step after the choice that completes the offer, but not after a later one', async () => {
  const {choose, shown, chosen} = await openBuilder([DRINKS, SIDES]);

  choose(0, 0);
  expect(shown()).toBe('step 1');

  choose(1);
  expect([shown(), chosen()]).toEqual(['monitor', [221, 212]]);
});

it('removes a choice that is pressed again, and stays on its step', async () => {
  const {choose, shown, chosen} = await openBuilder();
  choose(0, 0, 0);
  expect([shown(), chosen()]).toEqual(['step 1', [210]]);
});

it('opens the monitor again once a choice removed there is replaced', async () => {
  const {choose, goOn, remove, shown, chosen} = await openBuilder();
  choose(0, 0);
  goOn();

  expect(remove(0)).toMatch(/Deberás elegir un nuevo producto/);
  expect([shown(), chosen()]).toEqual(['step 0', [221]]);

  choose(1);
  expect([shown(), chosen()]).toEqual(['monitor', [221, 212]]);
  expect(findRouteByName(shop.getState().nav, 'OrderBuilder')?.params?.isWasRemovedOnMonitor).toBe(false);
});

it('keeps the monitor open when an optional choice is removed, and asks for no other', async () => {
  const {choose, remove, shown, chosen} = await openBuilder([SIDES, DESSERTS]);
  choose(0, 0);

  expect(remove(1)).toBeUndefined();
  expect([shown(), chosen()]).toEqual(['monitor', [210]]);
});

it('lets the customer pass an optional step, and come back to the step after it', async () => {
  const {choose, goOn, shown, chosen} = await openBuilder([SIDES, DESSERTS, DRINKS]);
  const {stepsSelector} = require('@/store/offer/selectors') as typeof import('@/store/offer/selectors');
  const openable = () => stepsSelector(shop.getState(), {currentStep: 0}).steps.map(({isActive}) => isActive);
  expect(openable()).toEqual([true, false, false]);

  choose(0);
  goOn();
  expect([shown(), openable()]).toEqual(['step 2', [true, true, true]]);

  choose(0);
  goOn();
  expect([shown(), chosen()]).toEqual(['monitor', [210, 221]]);
});

it('chooses beer only within its hours and once the age is confirmed', async () => {
  const {dispatch, creators, control} = shop;
  const setHours = async (opening_alcohol_time: string | null) => {
    await control.change('settings', 'core', {opening_alcohol_time, closing_alcohol_time: '23:59'});
    await dispatch(creators.settings.getSettings());
  };
  const {choose, shown, chosen} = await openBuilder([DRINKS]);

  await setHours(null);
  choose(1);
  expect([shown(), chosen()]).toEqual(['step 0', []]);

  await setHours('00:00');
  choose(1);
  expect([shown(), chosen()]).toEqual(['Modal', []]);

  dispatch(creators.auth.setLegalAge());
  dispatch(creators.nav.back());
  choose(1);
  expect(chosen()).toEqual([222]);
});

it('prices the offer again for the monitor if its last price failed', async () => {
  const {choose, goOn} = await openBuilder([SIDES]);
  await shop.force({status: 500});
  choose(1);
  await until(() => shop.getState().offer.priceError);

  goOn();

  await until(() => shop.getState().offer.price === 12);
});

it('buys now: the checkout opens over the menu, without the builder between them', async () => {
  const {choose, goOn, monitor} = await openBuilder();
  choose(0, 0);
  goOn();

  await shop.dispatch(monitor().handleBuyNow());

  expect(shop.contents()).toEqual(['1x501']);
  expect(shop.getState().nav.routes).toMatchObject([{state: {routes: [{name: 'Home'}, {name: 'Cart'}]}}]);
  expect(
    events()
      .map(([name]) => name)
      .slice(-2),
  ).toEqual(['add_to_cart_ob', 'go_to_cart_ob']);
});

it.each(['handleAddToCart', 'handleBuyNow'] as const)("%s doesn't move a customer who has left", async button => {
  const {choose, goOn, monitor, shown} = await openBuilder();
  choose(0, 0);
  goOn();

  const adding = shop.dispatch(monitor()[button]());
  shop.dispatch(shop.creators.nav.navigate('Profile'));
  await adding;

  expect([shown(), shop.contents()]).toEqual(['Profile', ['1x501']]);
});

it('reports the step on screen when the builder is closed, once', async () => {
  const {choose, close, shown} = await openBuilder();
  choose(0);

  close();
  close();

  expect(shown()).toBe('Menu');
  expect(events()).toMatchObject([
    ['finish_ob', {totalSteps: '1/2'}],
    ['close_offer', {totalSteps: '2/2', name: 'Combo Duo', step: 'orderbuilder'}],
  ]);
});
