import type {Weekday} from '@/utils/dates';
import {camelKeys, snakeCase} from '@/utils/keys';

import {PAYMENT_METHODS, paymentMethodByCountry, withMealVouchers} from '../payment/methods';

import type {DispatchMethod, OpeningRange, PickUpPlaces, RawPickUpPlaces, RawStore, Store} from './types';

/** A point in a public space, also one for cars, is served during the hours of home delivery. */
const getServedMethod = (method?: DispatchMethod | '') => {
  if (!method) return undefined;
  return method === 'in_store' ? 'in_store' : 'qz_delivery';
};

type ReceivedRange = OpeningRange & {day: Weekday; dispatchMethod: string};

// `localeCompare` would load collation data during start-up, and times don't need it.
const byOpening = ({openingTime: one}: ReceivedRange, {openingTime: other}: ReceivedRange) =>
  Number(one > other) - Number(one < other);

/** The hours of each weekday, merged where one range ends as the next begins. */
const groupHours = (ranges: readonly ReceivedRange[]): Store['businessHours'] => {
  const hours: Store['businessHours'] = {
    monday: [],
    tuesday: [],
    wednesday: [],
    thursday: [],
    friday: [],
    saturday: [],
    sunday: [],
  };
  const inOrder = [...ranges].sort(byOpening);
  for (const {id, day, openingTime, closingTime} of inOrder) {
    const before = hours[day]?.find(range => range.closingTime === openingTime);
    if (before) before.closingTime = closingTime;
    else hours[day]?.push({id, openingTime, closingTime});
  }
  return hours;
};

const KNOWN_METHODS: readonly string[] = Object.values(PAYMENT_METHODS);

const listPaymentMethods = (accepted?: Record<string, boolean> | null): string[] => {
  const methods = Object.entries(accepted ?? {})
    .filter(([, isAccepted]) => isAccepted === true)
    .map(([name]) => snakeCase(paymentMethodByCountry(name)))
    .filter(method => KNOWN_METHODS.includes(method))
    .flatMap(withMealVouchers);
  const isFirst = (method: string) => method === PAYMENT_METHODS.MERCADO_PAGO;
  return [...methods.filter(isFirst), ...methods.filter(method => !isFirst(method))];
};

/**
 * The store for the given dispatch method; without one, it has the hours of all methods. A search result keeps the
 * back end's own `open` and takes only its hours from a method, `hoursOf`.
 */
export const normalizeStore = (record: RawStore, method?: DispatchMethod | '', hoursOf = method): Store => {
  const {businessHours, paymentMethods, ...store} = camelKeys(record);
  const served = getServedMethod(method);
  const shown = getServedMethod(hoursOf);
  const ranges = (businessHours ?? []).filter(({dispatchMethod}) => !shown || dispatchMethod === shown);
  const opensFor = {in_store: store.pickUpOpen, qz_delivery: store.deliveryOpen};

  return {
    ...store,
    businessHours: groupHours(ranges),
    open: store.open || (served ? opensFor[served] : store.open),
    paymentMethods: listPaymentMethods(paymentMethods),
    coordinate: {latitude: Number(store.latitude), longitude: Number(store.longitude)},
  };
};

export const normalizeHotspot = ({pickup_stores, public_spaces}: RawPickUpPlaces): PickUpPlaces => ({
  pickupStores: (pickup_stores ?? []).map(store => normalizeStore(store, '', 'in_store')),
  publicSpaces: (public_spaces ?? []).map(({stores, ...space}) => ({
    ...camelKeys(space),
    stores: (stores ?? []).map(store => normalizeStore(store, '', 'qz_delivery')),
  })),
});
