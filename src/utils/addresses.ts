import {BUILD_COUNTRY, isCostaRica, isGuatemala, isPanama} from '@/config/country';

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
  /** The chosen delivery slot, only on the address that orders go to. */
  scheduledTime?: ScheduledDelivery;
}

/** The day and the window of an order for later; both are absent when it is wanted as soon as possible. */
export interface ScheduledDelivery {
  scheduledDeliveryDay?: object | null;
  scheduledDeliveryTime?: object | null;
}

/** In these countries any text is a valid address, because houses often have no number. */
export const ANY_ADDRESS_IS_VALID = isPanama || isCostaRica || isGuatemala;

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

/** The beginning of a full address: in Spain the number follows the first comma. */
export const formatAddressByCountry = (text?: string | null): string =>
  (text ?? '')
    .split(',')
    .slice(0, BUILD_COUNTRY === 'es' ? 2 : 1)
    .join('');
