import api from '@/platform/api';

import {replaceToDeliveryType} from '../delivery/methods';
import type {DispatchMethod} from '../delivery/types';

import type {RawPromotion} from './types';

interface PromotionsQuery {
  storeId?: number;
  dispatchMethod: DispatchMethod | '';
}

export const getPromotions = ({storeId, dispatchMethod}: PromotionsQuery) =>
  api.get<RawPromotion[]>('/offers/promotions', {
    store_id: storeId,
    dispatch_method: replaceToDeliveryType(dispatchMethod),
  });
