import api from '@/platform/api';

import {replaceToDeliveryType} from '../delivery/methods';
import type {StoreChoice} from '../delivery/types';

import type {RawPromotion} from './types';

export const getPromotions = ({storeId, dispatchMethod}: StoreChoice) =>
  api.get<RawPromotion[]>('/offers/promotions', {
    store_id: storeId,
    dispatch_method: replaceToDeliveryType(dispatchMethod),
  });
