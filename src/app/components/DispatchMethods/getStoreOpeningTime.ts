import {getAllStoreOpeningTime, isClosedForToday} from '@/store/delivery/schedules';
import type {Store} from '@/store/delivery/types';
import {getCurrentTime} from '@/utils/dates';

import {strings} from './texts';

/** When the store opens next; undefined if that is neither today nor tomorrow. */
export const getStoreOpeningTime = (store?: Pick<Store, 'businessHours'> | null): string | undefined => {
  const now = getCurrentTime();
  const today = isClosedForToday(store) ? undefined : getAllStoreOpeningTime(store)?.find(opening => opening > now);
  if (today) return strings.OPEN_TIME(today);

  const [tomorrow] = getAllStoreOpeningTime(store, (new Date().getDay() + 1) % 7) ?? [];
  return tomorrow && strings.OPEN_TOMORROW_TIME(tomorrow);
};
