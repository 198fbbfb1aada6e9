import {isCentralAmerica, isSpain} from '@/config/country';

export type AddressKind = 'home' | 'work' | 'couple' | 'other';

/** A saved address is one of these kinds, and there is at most one of each. */
export const ADDRESS_TYPES = {HOME: 'home', WORK: 'work', COUPLE: 'couple', OTHER: 'other'} as const satisfies Record<
  string,
  AddressKind
>;

/** Degrees. They are strings when the record came unconverted from the back end or from a link. */
export type Degrees = number | string;

/** A delivery address. A saved one, a place found on the map and the one that orders go to each fill some of the fields. */
export interface Address {
  /** Only on an address saved in the back end. */
  id?: number;
  /** The line the customer reads; it also tells addresses apart. */
  textAddress?: string | null;
  /** The short line of a place found on the map. */
  address?: string;
  /** The full address, as the geocoder formats it. */
  formattedAddress?: string;
  latitude?: Degrees | null;
  longitude?: Degrees | null;
  streetNumber?: string;
  hasStreetNumber?: boolean;
  region?: string | null;
  commune?: string | null;
  googlePlaceId?: string | null;
  kind?: AddressKind;
  /** Floor, flat or office. */
  apartmentDetails?: string | null;
  /** A note for the courier. */
  dispatchNote?: string | null;
  /** The id of the member who chose it, only on the address that orders go to. It stays on the device after they sign out. */
  memberId?: number;
  /** The e-mail of a guest who has ordered there or signed out, by which they are known if they become a member. */
  guestEmail?: string;
  /** Set while the address is that of a store, which a link has chosen for a customer who hasn't given one. */
  storeId?: number;
  /** The store that was found to deliver there, or 0 if none was, only on the address that orders go to. */
  servedBy?: number;
  /** The store that a link has chosen for orders from this address, however far away it is. */
  linkedStoreId?: number;
}

export interface ScheduledDay {
  /** Days from today. */
  id: number;
  /** "Hoy", "Mañana" or "Dom 19/05". */
  name: string;
  /** The same as `id`. */
  option: number;
  date: Date;
}

/** Like business hours, these hold the store's wall-clock time in their UTC hour and minute. */
export interface DeliveryWindow {
  startTime: Date;
  endTime: Date;
}

export interface ScheduledWindow extends DeliveryWindow {
  /** "13:30 - 13:40" */
  format: string;
  /** Its position in the day's list when it was chosen. */
  index: number;
}

/** The day and the window of an order for later; both are absent when it is wanted as soon as possible. */
export interface ScheduledDelivery {
  scheduledDeliveryDay?: ScheduledDay | null;
  scheduledDeliveryTime?: ScheduledWindow | null;
}

/** In these countries any text is a valid address, because houses often have no number. */
export const ANY_ADDRESS_IS_VALID = isCentralAmerica;

const isDegrees = (value: unknown) => typeof value === 'string' || (typeof value === 'number' && !Number.isNaN(value));

/** Whether an order can be delivered there. */
export const hasValidAddress = (address?: Address | null): boolean => {
  const {textAddress, latitude, longitude, region, commune, googlePlaceId} = address ?? {};
  return (
    typeof textAddress === 'string' &&
    textAddress.trim() !== '' &&
    isDegrees(latitude) &&
    isDegrees(longitude) &&
    [region, commune, googlePlaceId].every(value => typeof value === 'string')
  );
};

/** Whether it is also the customer's, and not a store's that stands in for it. */
export const isOwnAddress = (address?: Address | null): boolean => hasValidAddress(address) && !address?.storeId;

export const hasValidScheduledTime = (
  slot?: ScheduledDelivery | null,
): slot is {scheduledDeliveryDay: ScheduledDay; scheduledDeliveryTime: ScheduledWindow} =>
  Boolean(slot?.scheduledDeliveryDay && slot.scheduledDeliveryTime);

export const isSameAddress = (one?: Address | null, other?: Address | null): boolean =>
  one?.latitude === other?.latitude && one?.longitude === other?.longitude && one?.textAddress === other?.textAddress;

/** Whether it can be put on a map. The geocoder reports success even when it has found nothing. */
export const hasCoordinates = (
  address?: Address | null,
): address is Address & {latitude: Degrees; longitude: Degrees} =>
  isDegrees(address?.latitude) && isDegrees(address?.longitude);

/** The line to show: a place found on the map has `address`, a saved one only `textAddress`. */
export const getAddressText = (address?: Address | null): string => address?.address || address?.textAddress || '';

/** The beginning of a full address: in Spain the number follows the first comma. */
export const formatAddressByCountry = (text?: string | null): string =>
  (text ?? '')
    .split(',')
    .slice(0, isSpain ? 2 : 1)
    .join('');
