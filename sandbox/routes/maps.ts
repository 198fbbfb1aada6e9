import type {FastifyPluginAsync} from 'fastify';

import type {Country} from '../country';
import {toRecord} from '../input';
import {seedPlaces, type Place} from '../seed/places';

/** Maximum distance, in degrees, for a position to resolve to a place. */
const REACH = 0.02;

const plain = (text: string) =>
  text
    .normalize('NFD')
    .replace(/\p{Diacritic}/gu, '')
    .toLowerCase();

/** Geocoding and place search, for the seeded places only. */
export const mapRoutes =
  (country: Country): FastifyPluginAsync =>
  async app => {
    const {code, values} = country;
    const places = seedPlaces(code);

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
      const [latitude, longitude] = String(toRecord(request.query).latlng).split(',').map(Number);
      const distance = (place: Place) =>
        Math.max(Math.abs(place.latitude - latitude!), Math.abs(place.longitude - longitude!));
      const [nearest] = places
        .filter(place => distance(place) <= REACH)
        .sort((one, other) => distance(one) - distance(other));
      return nearest
        ? {results: [{...toResult(nearest), place_id: nearest.id}], status: 'OK'}
        : {results: [], status: 'ZERO_RESULTS'};
    });

    app.get('/place/autocomplete/json', async request => {
      const {input = '', components} = toRecord(request.query);
      const isElsewhere = !!components && !String(components).toLowerCase().split('|').includes(`country:${code}`);
      const words = plain(String(input))
        .split(/[\s,]+/)
        .filter(Boolean);
      const found = places.filter(({text}) => words.every(word => plain(text).includes(word)));
      const predictions =
        isElsewhere || !words.length ? [] : found.map(({id, text}) => ({description: text, place_id: id}));
      return {predictions, status: predictions.length ? 'OK' : 'ZERO_RESULTS'};
    });

    app.get('/place/details/json', async request => {
      const {place_id: id, placeid: olderId} = toRecord(request.query);
      const place = places.find(entry => entry.id === (id ?? olderId));
      return place ? {result: toResult(place), status: 'OK'} : {status: 'NOT_FOUND'};
    });
  };
