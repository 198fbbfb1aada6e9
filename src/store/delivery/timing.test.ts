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
  // tab, option, delivery store, chosen slot, active slot; goes on, delivery time
  ['qz_delivery', 'later', open, {}, slot, false, BEFORE],
  ['qz_delivery', 'later', open, past, {}, false, BEFORE],
  ['qz_delivery', 'later', closed, slot, {}, true, slot],
  ['qz_delivery', 'now', open, slot, slot, true, {}],
  ['qz_delivery', 'now', null, {}, {}, false, {}],
  ['qz_delivery', 'now', closed, slot, {}, true, slot],
  ['qz_delivery', 'now', closed, {}, slot, true, {}],
  ['in_store', 'later', null, slot, {}, true, {}],
  ['in_store', 'now', null, slot, slot, true, {}],
])('settles the time under the tab %s with "%s" (%#)', (...row) => {
  const [dispatchMethod, id, deliveryStore, scheduledDelivery, scheduledTime, goesOn, deliveryTime] = row;
  const given = {dispatchMethod, typeDeliveryTime: {id}, deliveryStore, scheduledDelivery};
  for (const [key, value] of Object.entries({...given, deliveryTime: BEFORE})) {
    store.dispatch(rawAction('@@DELIVERY/SET_DISPATCH_METHOD', key, value));
  }
  store.dispatch(rawAction('@@AUTH/SET_ACTIVE_ADDRESS', 'activeAddress', {scheduledTime}));

  expect(store.dispatch(delivery.settleDeliveryTime())).toBe(goesOn);
  expect(store.getState().delivery.deliveryTime).toEqual(deliveryTime);
});
