import type {ScheduledDelivery} from '@/utils/addresses';

import {isOnlineMethod} from '../payment/methods';

import {isDelivery, replaceToDeliveryType} from './methods';
import type {DeliveryDetails, DispatchMethod, DispatchSection, DraftChoice, PublicSpace, Store} from './types';
import {isUpcoming, isWithinHours, type Slot} from './windows';

type Method = DispatchMethod | '' | null;

/** Scheduled deliveries are paid in the app. Search results may not list the store's methods. */
const takesOnlinePayments = ({paymentMethods}: Store) =>
  paymentMethods.length === 0 || paymentMethods.some(isOnlineMethod);

/** Whether the store takes orders for later by this method. A point counts as the method that the back end serves it with. */
export const takesLaterOrders = (store: Store | null | undefined, method: Method): boolean =>
  store?.futureOrdersEnabled === true &&
  (!isDelivery(method) || takesOnlinePayments(store)) &&
  (store.orderMethod === 'both' || (Boolean(method) && store.orderMethod === replaceToDeliveryType(method as string)));

/** Whether the order can still be had in that window: it hasn't begun, and the store serves it by this method. */
export const isOffered = (
  slot: ScheduledDelivery | null | undefined,
  store: Store | null | undefined,
  method: Method,
): slot is Slot => isUpcoming(slot) && takesLaterOrders(store, method) && isWithinHours(slot, store);

/** The sections that can still be chosen. A closed store stays if it opens later today and takes orders for later. */
export const getOpenDispatchMethods = (sections: DispatchSection[], store?: Store | null): DispatchSection[] => {
  const canDeliver = ({open, isClosedForToday}: Store) =>
    open || (!isClosedForToday && (!store || takesLaterOrders(store, 'qz_delivery')));
  return sections
    .map(section => (section.title === 'qz_delivery' ? {...section, items: section.items.filter(canDeliver)} : section))
    .filter(({items}) => items.length > 0);
};

interface DispatchForm {
  selectedStore?: DraftChoice;
  streetNumber?: string;
  /** The text of the address is precise enough to deliver to. */
  isDeliveryAddress?: boolean;
  isDispatchNotesRequired?: boolean;
  deliveryDetails?: DeliveryDetails;
  openDispatchMethods?: readonly DispatchSection[];
  dispatchMethods?: readonly DispatchSection[];
}

/** Whether something is missing to confirm the choice. */
export const isDispatchDisabled = ({selectedStore: choice, ...form}: DispatchForm): boolean => {
  if (choice && !(choice.store && choice.type)) return true;
  if (isDelivery(choice?.type)) {
    if (!form.streetNumber && !form.isDeliveryAddress) return true;
    if (form.isDispatchNotesRequired && form.deliveryDetails?.dispatchNote === '') return true;
  }
  return !form.openDispatchMethods?.length || !form.dispatchMethods?.length;
};

/** A chosen store or point. Their ids overlap, so a point goes by its `hotspotId`. */
export type PlaceId = Partial<Pick<Store, 'id' | 'hotspotId'>>;

export const isSamePlace = ({id, hotspotId}: Store, chosen?: PlaceId | null): boolean =>
  hotspotId ? hotspotId === chosen?.hotspotId : !chosen?.hotspotId && id === chosen?.id;

/** Where the chosen store or point is in the list; the first place if it isn't there. */
export const getSelectedPickupPointIndex = (places: readonly Store[], chosen?: PlaceId | null): number =>
  Math.max(
    places.findIndex(place => isSamePlace(place, chosen)),
    0,
  );

/** A point as the store that serves it, under the point's name and address. */
export const normalizeSubStore = (store: Store, point: Omit<PublicSpace, 'stores'>): Store => ({
  ...store,
  name: point.name,
  deliveryInstructions: point.deliveryInstructions,
  textAddress: point.textAddress,
  fornocar: point.fornocar,
  isHotspot: point.isHotspot,
  hotspotId: point.id,
});

/** A section's items as they are shown and chosen. A point that no store serves can't take an order. */
export const listPlaces = (items: readonly (Store | PublicSpace)[]): Store[] =>
  items.flatMap(item =>
    'stores' in item ? item.stores.slice(0, 1).map(store => normalizeSubStore(store, item)) : item,
  );

/** How an order is collected at one of the pick-up places. */
export const getPickUpMethod = ({isHotspot, fornocar}: Store): DispatchMethod => {
  if (isHotspot) return 'hotspot';
  return fornocar ? 'fornocar' : 'in_store';
};
