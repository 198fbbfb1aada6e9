import {buildValue} from '@/config/build';
import {getContent, googleMapsApi} from '@/platform/api';
import {path} from '@/platform/http/url';
import {storage} from '@/platform/storage';
import type {Address} from '@/utils/addresses';
import type {GeocodingResponse} from '@/utils/places';

import {replaceToDeliveryType} from './methods';
import type {DispatchChoice, DispatchMethod, RawPickUpPlaces, RawStore, Store} from './types';

export type Position = Pick<Address, 'latitude' | 'longitude'>;

const NEAR_STORES = 3;

export const getStoresList = ({latitude, longitude}: Position) =>
  getContent<{page?: RawStore[] | null}>('/stores', {latitude, longitude});

interface StoreQuery extends Position {
  id: number | string;
  dispatchMethod?: DispatchMethod | '';
  formattedAddress?: string;
}

export const getStoreById = ({id, dispatchMethod, latitude, longitude, formattedAddress}: StoreQuery) =>
  getContent<RawStore>(path`/stores/${id}`, {
    dispatch_method: replaceToDeliveryType(dispatchMethod || undefined),
    latitude,
    longitude,
    formatted_address: formattedAddress,
  });

export type DeliveryAddress = Pick<
  Address,
  'formattedAddress' | 'latitude' | 'longitude' | 'commune' | 'region' | 'textAddress'
>;

export const getDeliveryStoreByLocation = ({formattedAddress, textAddress, ...place}: DeliveryAddress) =>
  getContent<RawStore>('/stores/delivery', {
    ...place,
    formatted_address: formattedAddress,
    text_address: textAddress,
  });

export const getPointDeliveryTypeByLocation = ({latitude, longitude}: Position) =>
  getContent<RawPickUpPlaces>('/pickup_places/near_me', {latitude, longitude, quantity_near_stores: NEAR_STORES});

export const getAddressByLocation = ({latitude, longitude}: Position) =>
  googleMapsApi.get<GeocodingResponse>('geocode/json', {
    latlng: `${latitude},${longitude}`,
    key: buildValue('GOOGLE_MAPS_API_KEY'),
  });

// The customer's choice outlives a logout.
const STORE = '@Delivery:qz_store';
const DELIVERY_TYPE = '@Delivery:qz_delivery_type';
const POINT = '@Delivery:qz_hotspot_store';

export const setStore = ({id}: Store) => storage.set(STORE, id);
export const getStore = () => storage.get<number>(STORE);
export const setDeliveryType = (method: DispatchMethod) => storage.set(DELIVERY_TYPE, method);
export const getDeliveryType = () => storage.get<DispatchMethod>(DELIVERY_TYPE);
export const setPointDeliveryType = (point: Partial<DispatchChoice>) => storage.set(POINT, point);
export const getPointDeliveryType = () => storage.get<Partial<DispatchChoice>>(POINT);
