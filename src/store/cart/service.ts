import {storage} from '@/platform/storage';

import type {RootState} from '../types';

const KEY = '@Cart:cart';

/** Keeps the cart on the device. The error of a refused coupon isn't worth keeping. */
export const setCart = ({couponError: _couponError, ...cart}: RootState['cart']) => storage.set(KEY, cart);

export const removeCart = () => storage.remove(KEY);
