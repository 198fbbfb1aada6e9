import api from '@/platform/api';

import {replaceToDeliveryType} from '../delivery/methods';
import type {DispatchMethod} from '../delivery/types';

import type {RawBanner, RawMenuItem} from './types';

interface MenuQuery {
  storeId?: number;
  dispatchMethod: DispatchMethod | '';
}

export const getMenu = ({storeId, dispatchMethod}: MenuQuery) =>
  api.get<RawMenuItem[]>('/prices', {store_id: storeId, dispatch_method: replaceToDeliveryType(dispatchMethod)});

export const getBanners = ({storeId, dispatchMethod}: MenuQuery) =>
  api.get<RawBanner[]>('/deal_pictures', {
    category: 'app',
    dispatch_method: replaceToDeliveryType(dispatchMethod),
    store_id: storeId,
  });
