import {ENABLE_GF_TIP} from '@/config/country';

interface Amounts {
  /** What a gift card pays. */
  covered?: number;
  discount?: number;
  total: number;
  delivery?: number;
}

/** Whether nothing is left to pay, so that there is no payment to add a tip to. Some builds take a tip all the same. */
export const hasTotalDiscount = ({covered, discount, total, delivery}: Amounts): boolean => {
  if (ENABLE_GF_TIP) return false;
  const isCovered = covered !== undefined && delivery !== undefined && covered >= total + delivery;
  return isCovered || (discount !== undefined && discount >= total && !delivery);
};
