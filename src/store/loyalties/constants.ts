import {inBuildCountry} from '@/config/country';

export const LOYALTY_LEVELS = {GUEST: 0, BRONZE: 1, SILVER: 2, GOLD: 3} as const;

/** The confirmed points from which a member sees the points card in the menu. */
export const MIN_POINTS = 5;

export const MAX_PERCENTAGE_LEVEL = 100;

export const FREE_DELIVERY_KEY = 'freeDeliveryDays';

/** `points` are earned for every `price` spent online. For texts only: the back end awards the points. */
export const PRICES = inBuildCountry({
  cl: {points: 1, price: 1000},
  cr: {points: 1, price: 1000},
  es: {points: 10, price: 1},
  pt: {points: 10, price: 1},
  pa: {points: 10, price: 1},
  gt: {points: 1, price: 1},
});
