import {storage} from '@/platform/storage';

const KEY = '@Payment:paymentMethod';

/** The selected payment method, kept until the customer logs out. */
export const paymentMethodStorage = {
  setPaymentMethod: (method: string | null) => storage.set(KEY, method),
  getPaymentMethod: () => storage.get<string>(KEY),
  cleanLocalStorage: () => storage.remove(KEY),
};
