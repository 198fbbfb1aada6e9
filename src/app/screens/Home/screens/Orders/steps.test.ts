import {isOrderStatusDone, progressByStatus} from './steps';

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
