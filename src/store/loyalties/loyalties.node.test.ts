import {PASSWORD} from '@sandbox/seed/accounts';
import {until} from '@test/until';
import {type StartedApp, withFreshApp} from '@test/withApp';

let {store, creators} = {} as StartedApp;
const app = withFreshApp(started => ({store, creators} = started));

const state = () => store.getState().loyalties;
const standing = () => [state().unconfirmedPoints, state().loyalties.closestToRedeem?.points];

/** Ana has 350 points; the rewards cost 100, 300 and 500. */
const signInWithRewards = async () => {
  await store.dispatch(creators.delivery.setUp());
  await store.dispatch(creators.auth.login({email: 'ana@sandbox.test', password: PASSWORD}));
  await until(() => store.getState().auth.currentUser);
  await store.dispatch(creators.loyalties.getLoyalties());
  return state().loyalties.loyaltiesList[0]!;
};

it('takes the points of redeemed rewards, and gives them back when they leave the cart', async () => {
  const reward = await signInWithRewards();
  expect(standing()).toEqual([350, 500]);

  await store.dispatch(creators.loyalties.redeemLoyalty({...reward, quantity: 3}));
  const {items} = store.getState().cart.prices;
  expect(items).toMatchObject([{quantity: 1, withLoyalty: true, pointsSpent: 100}]);
  expect(standing()).toEqual([250, 300]);

  await store.dispatch(creators.loyalties.redeemLoyalty(reward));
  expect(store.getState().cart.prices.items).toMatchObject([{quantity: 2, pointsSpent: 200}]);
  expect(standing()).toEqual([150, 300]);

  await store.dispatch(creators.cart.removeAllCartItem(items[0]!));
  expect(standing()).toEqual([350, 500]);
});

it('keeps the points and the rewards when the back end fails', async () => {
  const reward = await signInWithRewards();
  await app.control.force({status: 500, times: 0});

  await store.dispatch(creators.loyalties.redeemLoyalty(reward));
  await store.dispatch(creators.loyalties.getLoyalties());

  expect(standing()).toEqual([350, 500]);
  expect(state().loyaltiesError).toBe('SERVER_ERROR');
});

it("doesn't put back older points when the rewards arrive late", async () => {
  const reward = await signInWithRewards();
  await app.control.force({path: '/loyalties', delay_ms: 1000});

  const loading = store.dispatch(creators.loyalties.getLoyalties());
  await store.dispatch(creators.loyalties.redeemLoyalty(reward));
  expect(state().loyaltiesLoading).toBe(true);
  await loading;

  expect(standing()).toEqual([250, 300]);
});

it('finds the next reward again when the balance arrives after the rewards', async () => {
  await signInWithRewards();
  await app.control.change('users', store.getState().auth.currentUser!.id, {total_points: 120});

  await store.dispatch(creators.auth.getUserInfo());

  expect(standing()).toEqual([120, 300]);
});

it('names the member, but no visitor, when it asks for the levels', async () => {
  await store.dispatch(creators.loyalties.getLoyaltyLevels());
  await signInWithRewards();
  await store.dispatch(creators.loyalties.getLoyaltyLevels());

  const calls = await app.control.received({path: '/loyalty_levels'});
  expect(calls.map(({headers}) => headers['x-userid'])).toEqual([
    undefined,
    store.getState().auth.currentUser!.externalId,
  ]);
  expect(state().loyaltyLevels.map(({minPoints}) => minPoints)).toEqual([0, 1000, 3000]);
});
