import api from '@/platform/api';

import {replaceToDeliveryType} from '../delivery/methods';
import type {StoreChoice} from '../delivery/types';

import type {RawBanner, RawMenuItem} from './types';

export const getMenu = ({storeId, dispatchMethod}: StoreChoice) =>
  api.get<RawMenuItem[]>('/prices', {store_id: storeId, dispatch_method: replaceToDeliveryType(dispatchMethod)});

export const getBanners = ({storeId, dispatchMethod}: StoreChoice) =>
  api.get<RawBanner[]>('/deal_pictures', {
    category: 'app',
    dispatch_method: replaceToDeliveryType(dispatchMethod),
    store_id: storeId,
  });
