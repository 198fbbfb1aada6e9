import type {Address} from './addresses';

export type Point = Pick<Address, 'latitude' | 'longitude'>;

/** The span of a map, in degrees. */
export const LATITUDE_DELTA = 0.003;
export const LONGITUDE_DELTA = 0.003;

/** Metres. */
const EARTH_RADIUS = 6371000;

/** iOS can open a URL of this scheme only if the Google Maps app is installed. */
export const IOS_GOOGLE_SCHEMA = 'comgooglemapsurl:';

/** The region a map shows around a point, and where its pin goes. */
export const formatLocation = ({latitude, longitude}: Point) => {
  const coordinate = {latitude: Number(latitude ?? 0), longitude: Number(longitude ?? 0)};
  return {region: {...coordinate, latitudeDelta: LATITUDE_DELTA, longitudeDelta: LONGITUDE_DELTA}, coordinate};
};

const toRadians = (degrees: number) => (degrees * Math.PI) / 180;

/** The great-circle distance in kilometres. A missing latitude or longitude counts as 0. */
export const distanceBetweenLocations = (one: Point, other: Point): number => {
  const from = formatLocation(one).coordinate;
  const to = formatLocation(other).coordinate;
  const haversine =
    Math.sin(toRadians(to.latitude - from.latitude) / 2) ** 2 +
    Math.cos(toRadians(from.latitude)) *
      Math.cos(toRadians(to.latitude)) *
      Math.sin(toRadians(to.longitude - from.longitude) / 2) ** 2;
  return (EARTH_RADIUS * 2 * Math.atan2(Math.sqrt(haversine), Math.sqrt(1 - haversine))) / 1000;
};

/** A point, or an address as text. */
export type Place = Point | string;

const toParam = (name: string, place?: Place | null) => {
  if (typeof place === 'string') return `${name}=${encodeURIComponent(place)}`;
  return place && `${name}=${place.latitude},${place.longitude}`;
};

/** The query that asks a maps app for directions. */
export const buildCoordsParams = (from?: Place | null, to?: Place | null): string =>
  [toParam('saddr', from), toParam('daddr', to)].filter(Boolean).join('&');

export const buildGoogleMapsFromToUrl = (from?: Place | null, to?: Place | null): string =>
  `https://maps.google.com/maps?${buildCoordsParams(from, to)}`;

export const buildAppleMapsFromToUrl = (from?: Place | null, to?: Place | null): string =>
  `https://maps.apple.com/?${buildCoordsParams(from, to)}`;
