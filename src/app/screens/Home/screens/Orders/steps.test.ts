import {getOrderSteps, isOrderStatusDone, progressByStatus} from './steps';

const STEPS = ['approved', 'cooking', 'prepared', 'in_transit'];

it.each([
  ['pending_online_payment', 1, 0],
  ['kitchen_delay', 2, 1 / 3],
  ['prepared', 3, 2 / 3],
  ['ready', 4, 1],
  ['dispatch_car', 4, 1],
  ['canceled', 0, NaN],
  ['constructor', 0, NaN],
])('an order that is "%s" has reached %i steps', (status, reached, progress) => {
  expect(STEPS.filter(step => isOrderStatusDone(step, status))).toEqual(STEPS.slice(0, reached));
  expect(progressByStatus(status)).toBe(progress);
});

it.each([
  [{dispatchMethod: 'qz_delivery', hotspotId: 5}, 'approved', 'in_transit'],
  [{dispatchMethod: 'in_store', hotspotId: 5}, 'approved', 'dispatch_car'],
  [{dispatchMethod: 'in_store', forLater: true}, 'creation_scheduled', 'fulfilled'],
] as const)('the steps of %j run from "%s" to "%s"', (order, first, last) => {
  expect(getOrderSteps(order)).toEqual([first, 'cooking', 'prepared', last]);
});
