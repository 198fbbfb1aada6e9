import {lazyDialog} from './lazyDialog';

export const OrderCreatingDialog = lazyDialog(() => import('./components/OrderCreatingDialog'));
export const CreatingOrderErrorDialog = lazyDialog(() => import('./components/CreatingOrderErrorDialog'));

/** Wherever an order can be confirmed, so that the press finds them ready. */
export const preloadOrderDialogs = () => {
  OrderCreatingDialog.preload();
  CreatingOrderErrorDialog.preload();
};
