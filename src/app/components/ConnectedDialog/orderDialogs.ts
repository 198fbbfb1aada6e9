import {lazyDialog} from './lazyDialog';

export const OrderCreatingDialog = lazyDialog(() => import('./components/OrderCreatingDialog'));
export const OrderCreatedDialog = lazyDialog(() => import('./components/OrderCreatedDialog'));
export const CreatingOrderErrorDialog = lazyDialog(() => import('./components/CreatingOrderErrorDialog'));

/** Wherever an order is confirmed: without a connection they couldn't tell what becomes of it. */
export const preloadOrderDialogs = () => {
  OrderCreatingDialog.preload();
  OrderCreatedDialog.preload();
  CreatingOrderErrorDialog.preload();
};
