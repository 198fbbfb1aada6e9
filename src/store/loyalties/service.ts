import api, {headers} from '@/platform/api';
import {storage} from '@/platform/storage';

import type {RawLoyalty, RawLoyaltyLevel} from './types';

const OLD_USERS_DIALOG_KEY = '@LoyaltySettings:loyaltyOldUsersDialogWasShown';

export const getLoyalties = (storeId?: number) => api.get<RawLoyalty[]>('/loyalties', {store_id: storeId});

export const getLoyaltyLevels = (externalId?: string) =>
  api.get<RawLoyaltyLevel[]>(
    '/loyalty_levels',
    undefined,
    externalId ? {headers: {[headers.X_USERID]: externalId}} : {},
  );

/** Kept per installation, so it survives a logout. */
export const getOldUsersDialogWasShown = () => storage.get<boolean>(OLD_USERS_DIALOG_KEY);

export const setOldUsersDialogWasShown = (wasShown: boolean) => storage.set(OLD_USERS_DIALOG_KEY, wasShown);
