import '@/config/i18n';
import store from '@/store';

import {rawAction} from '../../../test/rawAction';

import delivery from './actions';

const DAY_MS = 86_400_000;
const slotIn = (days: number) => ({
  scheduledDeliveryDay: {date: new Date(Date.now() + days * DAY_MS)},
  scheduledDeliveryTime: {startTime: new Date('2000-01-01T13:30Z')},
});
const [slot, past] = [slotIn(2), slotIn(-2)];
const [open, closed] = [{open: true}, {open: false}];
const BEFORE = 'before';

it.each([
  // tab, option, delivery store, chosen slot, active slot; goes on, delivery time, requested time
  ['qz_delivery', 'later', open, {}, slot, false, BEFORE, BEFORE],
  ['qz_delivery', 'later', open, past, {}, false, BEFORE, BEFORE],
  ['qz_delivery', 'later', closed, slot, {}, true, slot, BEFORE],
  ['qz_delivery', 'now', open, slot, slot, true, {}, null],
  ['qz_delivery', 'now', null, {}, {}, false, {}, BEFORE],
  ['qz_delivery', 'now', closed, slot, {}, true, slot, BEFORE],
  ['qz_delivery', 'now', closed, {}, slot, true, {}, BEFORE],
  ['in_store', 'later', null, slot, {}, true, {}, BEFORE],
  ['in_store', 'now', null, slot, slot, true, {}, null],
])('settles the time under the tab %s with "%s" (%#)', (...row) => {
  const [dispatchMethod, id, deliveryStore, scheduledDelivery, scheduledTime, goesOn, deliveryTime, requestedTime] =
    row;
  const given = {dispatchMethod, typeDeliveryTime: {id}, deliveryStore, scheduledDelivery};
  for (const [key, value] of Object.entries({...given, deliveryTime: BEFORE, requestedTime: BEFORE})) {
    store.dispatch(rawAction('@@DELIVERY/SET_DISPATCH_METHOD', key, value));
  }
  store.dispatch(rawAction('@@AUTH/SET_ACTIVE_ADDRESS', 'activeAddress', {scheduledTime}));

  expect(store.dispatch(delivery.settleDeliveryTime())).toBe(goesOn);
  expect(store.getState().delivery.deliveryTime).toEqual(deliveryTime);
  expect(store.getState().delivery.requestedTime).toBe(requestedTime);
});
