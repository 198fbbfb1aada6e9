/*
 * Covers a navigation that starts inside the store update that ends the previous transition. The
 * flag must turn true again for the second transition and then fall back to false, or the price
 * buttons would stay disabled.
 */
import {openApp} from '../test/phone/app';
import {until} from '../test/until';

it('enables the price buttons again when a card opens just as the last transition ends', async () => {
  const {store} = await openApp();
  const {default: nav} = require('@/store/nav/actions') as typeof import('@/store/nav/actions');
  const isTransitioning = () => store.getState().nav.isTransitioning;
  store.dispatch(nav.navigate('CheckOrder'));

  // Before React has rendered the end of the first transition.
  await new Promise<void>(resolve => {
    // Unsubscribing before the dispatch keeps this listener from starting another navigation
    // later.
    const unsubscribe = store.subscribe(() => {
      if (isTransitioning()) return;
      unsubscribe();
      store.dispatch(nav.navigate('PromoCouponEntry'));
      resolve();
    });
  });

  expect(isTransitioning()).toBe(true);
  await until(() => !isTransitioning());
});
