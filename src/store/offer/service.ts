import {getContent} from '@/platform/api';

import {replaceToDeliveryType} from '../delivery/methods';
import type {StoreChoice} from '../delivery/types';
import {prefetchable} from '../prefetchable';

import type {RawOffer, RawPromotion} from './types';

export const getPromotions = prefetchable(({storeId, dispatchMethod}: StoreChoice) =>
  getContent<RawPromotion[]>('/offers/promotions', {
    store_id: storeId,
    dispatch_method: replaceToDeliveryType(dispatchMethod),
  }),
);

export interface OfferRequest extends StoreChoice {
  offerId: number;
}

export const getOfferById = prefetchable(({offerId, storeId, dispatchMethod}: OfferRequest) =>
  getContent<RawOffer>(`/offers/${encodeURIComponent(offerId)}`, {
    store_id: storeId,
    dispatch_method: replaceToDeliveryType(dispatchMethod),
  }),
);
