/*
 * Finds stores and pickup points, near a position or by id. Each search reads the position from
 * the query, filters what the state holds at that moment by a radius, and sorts by distance. What
 * happens without a position is up to the handler: all stores, an error or empty lists. Two
 * special stores are left out of some searches.
 */
import type {FastifyPluginAsync} from 'fastify';

import type {Country} from '../country';
import {ApiError} from '../errors';
import {toRecord} from '../input';
import type {Point, Store} from '../records';
import {GHOST_STORE_ID, POINTS_ONLY_STORE_ID} from '../seed/stores';

/** Search radii, in degrees of latitude and longitude. */
const LISTED = 0.2;
/**
 * Much smaller than the radius for listing, so a store can be listed for a position to which it
 * doesn't deliver.
 */
const DELIVERED = 0.03;
const NEAR = 0.05;

type Located = Pick<Store | Point, 'latitude' | 'longitude'>;

interface Search {
  latitude: number;
  longitude: number;
}

const readPosition = (query: unknown): Search | undefined => {
  const {latitude, longitude} = toRecord(query);
  // Query values are text, so a coordinate of "0" is not empty and counts as given.
  if (!latitude || !longitude) return undefined;
  const position = {latitude: Number(latitude), longitude: Number(longitude)};
  // The sum is NaN if either number is, so one check covers both.
  if (Number.isNaN(position.latitude + position.longitude)) throw new ApiError(1007);
  return position;
};

/**
 * The larger difference counts, so a radius describes a square. A place 0.02 off in latitude and
 * 0.04 in longitude is 0.04 away: inside NEAR, outside DELIVERED.
 */
const distance = (place: Located, {latitude, longitude}: Search) =>
  Math.max(Math.abs(Number(place.latitude) - latitude), Math.abs(Number(place.longitude) - longitude));

/**
 * The filter makes a new array, so sorting doesn't disturb the one passed in. A place exactly at
 * the radius is included.
 */
const within = <Place extends Located>(places: Place[], position: Search, reach: number) =>
  places
    .filter(place => distance(place, position) <= reach)
    .sort((one, other) => distance(one, position) - distance(other, position));

/**
 * Looks only for an entry with delivery hours, not at whether the store is open now. The
 * points-only store is refused whatever its hours say.
 */
const delivers = ({id, business_hours: hours}: Store) =>
  id !== POINTS_ONLY_STORE_ID && hours.some(({dispatch_method: method}) => method === 'qz_delivery');

export const storeRoutes =
  (country: Country): FastifyPluginAsync =>
  async app => {
    /** The ghost store only supplies a menu, so searches leave it out. */
    const stores = () => Object.values(country.state.stores).filter(({id}) => id !== GHOST_STORE_ID);

    app.get('/stores', async request => {
      const position = readPosition(request.query);
      const found = position ? within(stores(), position, LISTED) : stores();
      // The flag goes on a copy, so the store in the state stays as it was.
      return {page: found.map(store => (store.id === POINTS_ONLY_STORE_ID ? {...store, is_hotspot: true} : store))};
    });

    app.get('/stores/delivery', async request => {
      const position = readPosition(request.query);
      // Only the nearest delivering store is taken. A request without a position ends in the same
      // error as one with no store in reach.
      const [store] = position ? within(stores().filter(delivers), position, DELIVERED) : [];
      if (!store) throw new ApiError(1005);
      return store;
    });

    app.get<{Params: {id: string}}>('/stores/:id', async request => {
      // Reads the state directly, so the ghost store, absent from the searches, can still be
      // fetched by its id.
      const store = country.state.stores[request.params.id];
      if (!store) throw new ApiError(1002);
      return store;
    });

    app.get('/pickup_places/near_me', async request => {
      const position = readPosition(request.query);
      if (!position) return {pickup_stores: [], public_spaces: []};
      const {quantity_near_stores: quantity} = toRecord(request.query);
      const pickupStores = stores().filter(({id}) => id !== POINTS_ONLY_STORE_ID);
      // Points lose their coordinates in the response and get the stores they refer to; ids of
      // unknown stores are skipped.
      const points = within(Object.values(country.state.points), position, NEAR);
      // The quantity limits the stores but not the points. If it is missing, zero or not a number,
      // the slice has no end and returns every store in reach.
      return {
        pickup_stores: within(pickupStores, position, NEAR).slice(0, Number(quantity) || undefined),
        public_spaces: points.map(({store_ids: ids, latitude, longitude, ...point}) => ({
          ...point,
          stores: ids.flatMap(id => country.state.stores[id] ?? []),
        })),
      };
    });
  };
