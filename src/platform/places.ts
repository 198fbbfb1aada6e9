import {buildValue} from '@/config/build';
import {BUILD_COUNTRY} from '@/config/country';
import type {Place} from '@/utils/places';

import {googleMapsApi} from './api';

export interface Prediction {
  description: string;
  place_id: string;
}

export const placesConfig = {
  query: {key: buildValue('GOOGLE_MAPS_API_KEY'), language: 'es', components: `country:${BUILD_COUNTRY}`},
  placesDetailsQuery: {fields: 'geometry,formatted_address,address_components'},
  /** Milliseconds without typing before a search starts. */
  debounce: 400,
  minLength: 4,
};

/** The places that match a text; none if the request fails. */
export const getPredictions = async (input: string): Promise<Prediction[]> => {
  const query = {input, ...placesConfig.query};
  const response = await googleMapsApi.get<{predictions?: Prediction[]}>('place/autocomplete/json', query);
  return (response.ok && response.data?.predictions) || [];
};

/** Null if the request fails. The service also refuses with a success that has no result. */
export const getPlaceDetails = async ({place_id}: Prediction): Promise<Place | null> => {
  const query = {place_id, key: placesConfig.query.key, ...placesConfig.placesDetailsQuery};
  const response = await googleMapsApi.get<{result?: Place}>('place/details/json', query);
  return (response.ok && response.data?.result) || null;
};
