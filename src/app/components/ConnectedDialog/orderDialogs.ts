import {lazyDialog} from './lazyDialog';

export const OrderCreatingDialog = lazyDialog(() => import('./components/OrderCreatingDialog'));
export const CreatingOrderErrorDialog = lazyDialog(() => import('./components/CreatingOrderErrorDialog'));

/** Wherever an order is confirmed: without a connection they couldn't tell what becomes of it. */
export const preloadOrderDialogs = () => {
  OrderCreatingDialog.preload();
  CreatingOrderErrorDialog.preload();
};
