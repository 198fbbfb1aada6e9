import {createSelector, weakMapMemoize} from 'reselect';

import {hasValidAddress, type ScheduledDay, type ScheduledWindow} from '@/utils/addresses';
import {dateToShowFormat, diffDaysFromNow} from '@/utils/dates';
import {distanceBetweenLocations} from '@/utils/maps';

import {getItems, isDigitalDispatch, isDigitalDispatchSelector} from '../cart/selectors';
import type {CartItem} from '../cart/types';
import {isOnlineMethod} from '../payment/methods';
import type {RootState} from '../types';

import {
  DELIVERY_DISTANCE_THRESHOLD_KM,
  DISPATCH_METHODS,
  getDeliveryWaitTime,
  isDelivery,
  isPickUp,
  isPointDeliveryType,
} from './methods';
import {isOffered, type PlaceId, takesLaterOrders} from './rules';
import {isClosedForToday} from './schedules';
import type {
  DispatchChoice,
  DispatchMethod,
  DispatchSection,
  DraftChoice,
  PickUpPlaces,
  Store,
  StoreChoice,
} from './types';
import {
  type DayWithWindows,
  deliveryDateTimeFormat,
  formatWindow,
  getDaysRange,
  type Slot,
  toRequestedTime,
  toScheduledWindows,
} from './windows';

const NEAR_STORE_KM = 1;
const NO_PLACES: PickUpPlaces = {pickupStores: [], publicSpaces: []};

const deliveryStoreSelector = ({delivery}: RootState) => delivery.deliveryStore;

export const pickUpPlacesSelector = ({delivery: {pointDeliveryStores}}: RootState): PickUpPlaces =>
  Array.isArray(pointDeliveryStores) ? NO_PLACES : pointDeliveryStores;

export const storeChoiceSelector = ({delivery}: RootState): StoreChoice => ({
  storeId: delivery.selectedStore?.id,
  dispatchMethod: delivery.deliveryType,
});

/**
 * A store that gift cards, which are paid online, can be ordered from: the customer's own if orders are picked up there, or
 * else the nearest.
 */
export const counterSelector = (state: RootState): Store | undefined => {
  const {deliveryType, selectedStore} = state.delivery;
  const {pickupStores} = pickUpPlacesSelector(state);
  const hasCounter = isPickUp(deliveryType) || pickupStores.some(({id}) => id === selectedStore?.id);
  const stores = selectedStore && hasCounter ? [selectedStore, ...pickupStores] : pickupStores;
  return stores.find(({paymentMethods}) => paymentMethods.some(isOnlineMethod)) ?? stores[0];
};

const getOrderStore = (state: RootState, lines: readonly CartItem[]): Store | null =>
  (isDigitalDispatch(lines) && counterSelector(state)) || state.delivery.selectedStore;

/** The store that the cart is ordered from. */
export const orderStoreSelector = (state: RootState): Store | null => getOrderStore(state, getItems(state));

/**
 * Where and how these lines are ordered. Gift cards, which go by e-mail, count as a pick-up, whatever the customer has
 * chosen for the rest.
 */
export const getOrderChoice = (state: RootState, lines: readonly CartItem[]): StoreChoice =>
  isDigitalDispatch(lines)
    ? {storeId: getOrderStore(state, lines)?.id, dispatchMethod: 'in_store'}
    : storeChoiceSelector(state);

/** How the cart is ordered. Whatever concerns the order asks this; the menu goes by the customer's choice. */
export const orderMethodSelector = (state: RootState): DispatchMethod | '' =>
  getOrderChoice(state, getItems(state)).dispatchMethod;

/** How orders are fulfilled now. */
export const currentChoiceSelector = ({delivery}: RootState): DispatchChoice | undefined => {
  const {deliveryType: type, selectedStore, selectedPointDelivery} = delivery;
  const store = isPointDeliveryType(type) ? selectedPointDelivery.store : selectedStore;
  return store && type ? {store, type} : undefined;
};

/** The address that the order goes to, or the name of the store or point where it is picked up. */
export const destinationSelector = (state: RootState): string | null | undefined =>
  isDelivery(state.delivery.deliveryType)
    ? state.auth.activeAddress.textAddress
    : currentChoiceSelector(state)?.store.name;

/** Whether the selected store is known to deliver to the address. Only a home delivery needs that. */
export const isServedSelector = (state: RootState): boolean => {
  const {selectedStore} = state.delivery;
  const isFound = selectedStore !== null && selectedStore.id === state.auth.activeAddress.servedBy;
  return isFound || !isDelivery(orderMethodSelector(state));
};

/** Nothing can be ordered without a valid address and a store. A saved address may have lost its store. */
export const needsAddressSelector = ({auth, delivery}: RootState): boolean =>
  !hasValidAddress(auth.activeAddress) || !delivery.selectedStore;

/** The tabs whose search is under way. Their sections are still those of an earlier address. */
export const pendingTabsSelector = createSelector(
  [
    ({delivery}: RootState) => delivery.deliveryStoreLoading,
    ({delivery}: RootState) => delivery.pointDeliveryStoresLoading,
  ],
  (qz_delivery, in_store) => DISPATCH_METHODS.filter(tab => ({qz_delivery, in_store})[tab]),
);

/** The tabs whose search got no usable response. The back end's "no store here" is a client error, and doesn't count. */
export const failedTabsSelector = createSelector(
  [
    ({delivery}: RootState) => delivery.deliveryStoreError,
    ({delivery}: RootState) => delivery.pointDeliveryStoresError,
  ],
  (qz_delivery, in_store) => {
    const problems = {qz_delivery, in_store};
    return DISPATCH_METHODS.filter(tab => problems[tab] && problems[tab] !== 'CLIENT_ERROR');
  },
);

const deliverySectionSelector = createSelector([deliveryStoreSelector], (store): DispatchSection => ({
  title: 'qz_delivery',
  items: store ? [{...store, isClosedForToday: isClosedForToday(store)}] : [],
}));

const pickUpSectionSelector = createSelector(
  [pickUpPlacesSelector],
  ({pickupStores, publicSpaces}): DispatchSection => ({
    title: 'in_store',
    items: [...pickupStores, ...publicSpaces.map(point => ({...point, isHotspot: !point.fornocar}))],
  }),
);

/**
 * What the searches found for an address, by tab. A tab without places has no section. The end of one search leaves the
 * other's section as it is, with what the customer has chosen there.
 */
export const dispatchMethodsSelector = createSelector([deliverySectionSelector, pickUpSectionSelector], (...sections) =>
  sections.filter(({items}) => items.length > 0),
);

const currentMinute = () => Math.floor(Date.now() / 60_000);

/** The days and windows of a scheduled home delivery. They depend on the clock, so they are kept for a minute at most. */
export const deliveryBusinessHoursSelector = createSelector(
  [deliveryStoreSelector, ({settings}: RootState) => settings.orderSettings.maxHoursOrderDelay, currentMinute],
  (store, maxHoursOrderDelay) => getDaysRange(maxHoursOrderDelay, store?.businessHours, store?.deliveryWaitTime),
);

export const toScheduledDay = ({date}: DayWithWindows): ScheduledDay => {
  const id = diffDaysFromNow(date);
  return {id, name: dateToShowFormat(date), option: id, date};
};

export const deliveryDaysSelector = createSelector([deliveryBusinessHoursSelector], days => days.map(toScheduledDay));

/** The positions of the days that have a window. */
export const enabledDaysSelector = createSelector([deliveryBusinessHoursSelector], days =>
  days.flatMap(({deliveryRanges}, index) => (deliveryRanges.length > 0 ? [index] : [])),
);

/** Each day's windows as "13:30 - 13:40", by the day's id. */
export const deliveryRangesSelector = createSelector(
  [deliveryBusinessHoursSelector],
  (days): Record<number, string[]> =>
    Object.fromEntries(days.map(({date, deliveryRanges}) => [diffDaysFromNow(date), deliveryRanges.map(formatWindow)])),
);

const chosenPointIdSelector = ({delivery: {deliveryType, selectedPointDelivery}}: RootState) =>
  isPointDeliveryType(deliveryType) ? selectedPointDelivery.store?.hotspotId : undefined;

/** The store or point that orders are picked up from now. */
export const pickUpPointSelector = createSelector(
  [({delivery}: RootState) => delivery.selectedStore?.id, chosenPointIdSelector],
  (id, hotspotId): PlaceId => ({id, hotspotId}),
);

/** Whether the device is far from where the order goes. Meaningless until `currentCoordinates` is known. */
export const selectDeliveryDistanceOverThreshold = ({auth, delivery}: RootState): boolean =>
  isDelivery(delivery.deliveryType) &&
  distanceBetweenLocations(auth.activeAddress, delivery.currentCoordinates) > DELIVERY_DISTANCE_THRESHOLD_KM;

/** Whether a customer who orders home delivery could walk to an open store. */
export const hasNearStoreSelector = (state: RootState): boolean => {
  const nearest = pickUpPlacesSelector(state).pickupStores.find(({open}) => open);
  if (!nearest || !isDelivery(state.delivery.deliveryType)) return false;
  return distanceBetweenLocations(nearest, state.auth.activeAddress) < NEAR_STORE_KM;
};

export const shouldShowFutureOrdersSelector = ({settings}: RootState): boolean =>
  Boolean(settings.settings.futureOrdersEnabled);

export interface Schedule {
  day?: ScheduledDay;
  windows: ScheduledWindow[];
}

/** Kept for a minute, as it depends on the clock. The address screen asks with every letter and each change of the state. */
const findSchedule = weakMapMemoize(
  (store: Store | null, type: DispatchMethod | null, maxHours: number | undefined, _minute: number): Schedule => {
    const wait = isDelivery(type) ? store?.deliveryWaitTime : (store?.pickUpWaitTime ?? 0);
    const days = getDaysRange(maxHours, store?.businessHours, wait);
    const first = days.find(({deliveryRanges}) => deliveryRanges.length > 0);
    return first ? {day: toScheduledDay(first), windows: toScheduledWindows(first)} : {windows: []};
  },
);

/** The first day for which a place still takes orders for later, with its windows. The customer doesn't choose the day. */
export const getSchedule = (state: RootState, {store, type}: DraftChoice): Schedule =>
  shouldShowFutureOrdersSelector(state) && takesLaterOrders(store, type)
    ? findSchedule(store, type, state.settings.orderSettings.maxHoursOrderDelay, currentMinute())
    : {windows: []};

/** Whether a place is closed, and can't be ordered from for later either. */
export const takesNoOrders = (state: RootState, choice: DraftChoice): boolean =>
  !choice.store?.open && getSchedule(state, choice).windows.length === 0;

/**
 * The window that the order is wanted in; none means as soon as possible. Every screen and the order itself go by it. It
 * depends on the clock, so a screen reads it with `useTimedSelector`.
 */
export const slotSelector = ({cart: {slot}, delivery}: RootState): Slot | undefined =>
  isOffered(slot, delivery.selectedStore, delivery.deliveryType) ? slot : undefined;

/** The window of the cart's order. Gift cards go out at once. */
export const orderSlotSelector = (state: RootState): Slot | undefined =>
  isDigitalDispatchSelector(state) ? undefined : slotSelector(state);

/** The start of that window as the back end takes it, or null. */
export const requestedTimeSelector = (state: RootState): string | null => {
  const slot = orderSlotSelector(state);
  return slot ? toRequestedTime(slot) : null;
};

/** Whether the store has closed, and the order isn't for later. Gift cards don't need it. */
export const isStoreClosedSelector = (state: RootState): boolean =>
  state.delivery.selectedStore?.open === false && !isDigitalDispatchSelector(state) && !slotSelector(state);

/** "Mañana, 13:30 - 13:40" for an order for later, otherwise "35 min aprox". */
export const deliveryTimeSelector = (state: RootState): string => {
  const slot = slotSelector(state);
  return slot
    ? deliveryDateTimeFormat(slot, ', ')
    : getDeliveryWaitTime(state.delivery.deliveryType, state.delivery.selectedStore);
};
