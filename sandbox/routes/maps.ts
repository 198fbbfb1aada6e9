/*
 * Imitates a geocoding service over a fixed list of seeded places, and draws map tiles. Reverse
 * geocoding, autocomplete and details read the same list, made when the plugin registers, and
 * refer to places by the same ids. Geocoding and details share one result format, built by
 * toResult. Finding nothing is reported in the status field of a normal response, whereas a bad
 * tile address throws an ApiError.
 */
import type {FastifyPluginAsync} from 'fastify';

import type {Country} from '../country';
import {ApiError} from '../errors';
import {toRecord} from '../input';
import {drawTile, TILE_ZOOMS} from '../pictures/tile';
import {addressText, seedPlaces, type Place} from '../seed/places';

/** Maximum distance, in degrees, for a position to resolve to a place. */
const REACH = 0.02;

/** A position this near to a place, but not on it, is another house of its street: a dragged pin stays where it is. */
const NEIGHBOURHOOD = {from: 0.0001, to: 0.002};

/**
 * NFD splits a letter from its accent, which the replacement then removes: "Málaga" becomes
 * "malaga". Both sides of a comparison have to pass through here.
 */
const plain = (text: string) =>
  text
    .normalize('NFD')
    .replace(/\p{Diacritic}/gu, '')
    .toLowerCase();

/** Geocoding and place search, for the seeded places only, and the map's tiles. */
export const mapRoutes =
  (country: Country): FastifyPluginAsync =>
  async app => {
    const {code, values} = country;
    const places = seedPlaces(code);

    // A place without a number gets no street_number component. The city fills both the locality
    // and the first administrative level; only the country has a short name of its own, the
    // upper-case code.
    const toResult = ({text, street, number, latitude, longitude}: Place) => {
      const component = (type: string, long: string, short = long) => ({
        long_name: long,
        short_name: short,
        types: [type],
      });
      return {
        formatted_address: text,
        geometry: {location: {lat: latitude, lng: longitude}},
        address_components: [
          ...(number ? [component('street_number', number)] : []),
          component('route', street),
          component('locality', values.city),
          component('administrative_area_level_1', values.city),
          component('country', values.name, code.toUpperCase()),
        ],
      };
    };

    app.get('/geocode/json', async request => {
      // A missing or malformed latlng gives NaN, for which no distance is within REACH, so the
      // answer is ZERO_RESULTS.
      const [latitude, longitude] = String(toRecord(request.query).latlng).split(',').map(Number);
      // The larger of the two differences counts, so the reach is a square around the place, not a
      // circle.
      const distance = (place: Place) =>
        Math.max(Math.abs(place.latitude - latitude!), Math.abs(place.longitude - longitude!));
      const [nearest] = places
        .filter(place => distance(place) <= REACH)
        .sort((one, other) => distance(one) - distance(other));
      if (!nearest) return {results: [], status: 'ZERO_RESULTS'};

      const {id, street, number: own} = nearest;
      const away = distance(nearest);
      // The seeded place itself is the answer if it has no house number, or if the position is
      // practically on it or too far for a neighbour.
      if (!own || away < NEIGHBOURHOOD.from || away > NEIGHBOURHOOD.to) {
        return {results: [{...toResult(nearest), place_id: id}], status: 'OK'};
      }
      // Each 0.0001 degrees adds two to the number, which keeps it odd or even as before: from
      // number 10, a distance of 0.0005 gives 10 + 2 * 5 = 20.
      const number = String(Number(own) + 2 * Math.round(away / NEIGHBOURHOOD.from));
      const text = addressText(code, street, number);
      // The house keeps the requested coordinates, not those of the place, so the pin doesn't
      // jump.
      const house = {id, street, number, text, latitude: latitude!, longitude: longitude!};
      return {results: [{...toResult(house), place_id: `${id}-${number}`}], status: 'OK'};
    });

    app.get<{Params: Record<'z' | 'x' | 'y', string>}>('/tiles/:z/:x/:y.svg', async ({params}, reply) => {
      const [zoom, x, y] = [Number(params.z), Number(params.x), Number(params.y)];
      if (![zoom, x, y].every(Number.isInteger) || zoom < TILE_ZOOMS.min || zoom > TILE_ZOOMS.max)
        throw new ApiError(1002);
      return reply.type('image/svg+xml').send(drawTile(zoom, x, y));
    });

    app.get('/place/autocomplete/json', async request => {
      const {input = '', components} = toRecord(request.query);
      // The components are alternatives separated by "|": with code "es", "country:CR|country:ES"
      // passes and "country:CR" alone gives no predictions. Without components there is no
      // restriction.
      const isElsewhere = !!components && !String(components).toLowerCase().split('|').includes(`country:${code}`);
      const words = plain(String(input))
        .split(/[\s,]+/)
        .filter(Boolean);
      // Every word has to occur somewhere in the address, in any order and also as part of a
      // longer word. With no words this accepts all places, so the next step checks for that.
      const found = places.filter(({text}) => words.every(word => plain(text).includes(word)));
      const predictions =
        isElsewhere || !words.length ? [] : found.map(({id, text}) => ({description: text, place_id: id}));
      return {predictions, status: predictions.length ? 'OK' : 'ZERO_RESULTS'};
    });

    app.get('/place/details/json', async request => {
      // Both spellings of the parameter are accepted; place_id wins if both are sent.
      const {place_id: id, placeid: olderId} = toRecord(request.query);
      const place = places.find(entry => entry.id === (id ?? olderId));
      return place ? {result: toResult(place), status: 'OK'} : {status: 'NOT_FOUND'};
    });
  };
