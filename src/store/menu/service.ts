import {getContent} from '@/platform/api';
import {storage} from '@/platform/storage';
import {isRecord} from '@/utils/records';

import {replaceToDeliveryType} from '../delivery/methods';
import type {StoreChoice} from '../delivery/types';
import {getPromotions} from '../offer/service';
import {prefetchable} from '../prefetchable';

import type {RawBanner, RawMenuItem} from './types';

export const getMenu = prefetchable(({storeId, dispatchMethod}: StoreChoice) =>
  getContent<RawMenuItem[]>('/prices', {store_id: storeId, dispatch_method: replaceToDeliveryType(dispatchMethod)}),
);

export const getBanners = prefetchable(({storeId, dispatchMethod}: StoreChoice) =>
  getContent<RawBanner[]>('/deal_pictures', {
    category: 'app',
    dispatch_method: replaceToDeliveryType(dispatchMethod),
    store_id: storeId,
  }),
);

/** Requests what the Menu tab waits for, then its banners. */
export const prefetchMenu = (choice: StoreChoice) => {
  for (const request of [getMenu, getPromotions, getBanners]) request.prefetch(choice);
};

/** How often each user of the device has been shown a dialog. */
const createCounter = (key: string) => ({
  /** Counts one more showing, unless the user has reached the limit. Resolves to whether it did. */
  take: async (userKey: string, limit: number): Promise<boolean> => {
    const stored = await storage.get<Record<string, number>>(key);
    const counts = isRecord(stored) ? stored : {};
    const count = Number(counts[userKey]) || 0;
    if (count >= limit) return false;
    await storage.set(key, {...counts, [userKey]: count + 1});
    return true;
  },
});

export const pizzaCouponCounter = createCounter('@Pizza:pizzaCouponModal');
export const shareWithFriendsCounter = createCounter('@Share:shareWithFriends');
