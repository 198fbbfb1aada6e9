import {buildValue} from '@/config/build';

import {type Address, ANY_ADDRESS_IS_VALID, formatAddressByCountry} from './addresses';
import {camelKeys} from './keys';

interface PlaceComponent {
  long_name: string;
  short_name: string;
  types: string[];
}

/** A place as the geocoder returns it. */
export interface Place {
  place_id?: string;
  formatted_address?: string;
  geometry?: {location: {lat: number; lng: number}};
  address_components?: PlaceComponent[];
}

export interface GeocodingResponse {
  results?: Place[];
}

/** Where the search finds places without a number, each counts as having one. */
export const USE_PLACES_ADDRESS: boolean = JSON.parse(buildValue('USE_PLACES_ADDRESS'));

const SUBLOCALITIES = ['sublocality', ...[1, 2, 3, 4, 5].map(level => `sublocality_level_${level}`)];
const AREAS = [1, 2, 3, 4, 5].map(level => `administrative_area_level_${level}`);

/** The address of a place: one chosen in the search, with its details, or a result of the geocoder, which is both. */
export const getAddressDetails = (place: Place = {}, details: Place = place): Address => {
  const {formattedAddress, geometry, addressComponents = []} = camelKeys(details);
  const find = (type: string) => addressComponents.find(({types}) => types.includes(type))?.longName;
  const findFirst = (types: readonly string[]) => types.map(find).find(Boolean);

  const streetNumber = find('street_number');
  const region = findFirst(AREAS) ?? find('country');
  return {
    address: formatAddressByCountry(formattedAddress),
    formattedAddress,
    latitude: geometry?.location.lat,
    longitude: geometry?.location.lng,
    streetNumber,
    hasStreetNumber: USE_PLACES_ADDRESS || Boolean(streetNumber),
    commune: findFirst(['locality', ...SUBLOCALITIES]) ?? region,
    region,
    googlePlaceId: place.place_id,
  };
};

/** The address at a position on the map. */
export const getAddressOfPosition = (response?: GeocodingResponse | null): Address => {
  const details = getAddressDetails(response?.results?.[0]);
  const shown = ANY_ADDRESS_IS_VALID ? details.formattedAddress : details.address;
  return {...details, address: shown, textAddress: shown};
};
