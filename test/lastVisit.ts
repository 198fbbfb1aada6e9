import {COUNTRIES, type CountryCode} from '../sandbox/countries';
import {seedPlaces} from '../sandbox/seed/places';

const CENTRO = 11;

/** What the device stores of a visit that ended with a delivery address. */
export const lastVisit = (country: CountryCode = 'cl'): Record<string, string> => {
  const {id, text, latitude, longitude} = seedPlaces(country)[0]!;
  const {city} = COUNTRIES[country];
  const address = {textAddress: text, latitude, longitude, region: city, commune: city, googlePlaceId: id};
  return {
    '@Auth:address': JSON.stringify(address),
    '@Delivery:qz_store': JSON.stringify(CENTRO),
    '@Delivery:qz_delivery_type': JSON.stringify('qz_delivery'),
  };
};
