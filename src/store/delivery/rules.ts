import type {Address} from '@/utils/addresses';

import {isDelivery, isPointDeliveryType} from './methods';
import type {DeliveryDetails, DispatchChoice, DispatchSection, DraftChoice, PublicSpace, Store} from './types';

/** Whether the store takes home deliveries for later. */
export const showFutureOrder = (store?: Partial<Store> | null): boolean =>
  store?.futureOrdersEnabled === true && (store.orderMethod === 'both' || isDelivery(store.orderMethod));

/** The sections that can still be chosen. A closed store stays if it opens later today and takes orders for later. */
export const getOpenDispatchMethods = (sections: DispatchSection[], store?: Store | null): DispatchSection[] => {
  const canDeliver = ({open, isClosedForToday}: Store) => (store && !showFutureOrder(store) ? open : !isClosedForToday);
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

export const isPublicSpace = (place: Store | PublicSpace): place is PublicSpace => 'stores' in place;

/** A chosen store or point. Their ids overlap, so a point goes by its `hotspotId`. */
export type PlaceId = Partial<Pick<Store, 'id' | 'hotspotId'>>;

export const isSamePlace = (place: Store | PublicSpace, chosen?: PlaceId | null): boolean =>
  isPublicSpace(place) ? place.id === chosen?.hotspotId : !chosen?.hotspotId && place.id === chosen?.id;

/** Where the chosen store or point is in the list; the first place if it isn't there. */
export const getSelectedPickupPointIndex = (
  places: readonly (Store | PublicSpace)[],
  chosen?: PlaceId | null,
): number =>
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

/** Where the order goes: to the customer's address, or to the point that they chose near it. */
export const getOrderAddress = ({type, store}: DispatchChoice, place: Address): Address => {
  if (!isPointDeliveryType(type)) return place;
  const {address, formattedAddress, streetNumber, hasStreetNumber, googlePlaceId, region, commune} = place;
  return {
    ...store,
    ...{address, formattedAddress, streetNumber, hasStreetNumber, googlePlaceId, region, commune},
    apartmentDetails: '',
    dispatchNote: '',
    scheduledTime: place.scheduledTime,
  };
};
