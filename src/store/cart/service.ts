import {storage} from '@/platform/storage';

import type {RootState} from '../types';

const KEY = '@Cart:cart';

/** Saves the cart on the device, without the error of a rejected coupon. */
export const setCart = ({couponError: _couponError, ...cart}: RootState['cart']) => storage.set(KEY, cart);

export const removeCart = () => storage.remove(KEY);
