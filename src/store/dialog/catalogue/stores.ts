import {normalizeSchedules} from '../../delivery/schedules';
import type {DispatchMethod, Store} from '../../delivery/types';
import {type DialogDescriptor, dialogTypes} from '../types';

/** The store doesn't serve this dispatch method now. */
export const notificationStoreClosed =
  () =>
  (selectedStore: Store, deliveryType: DispatchMethod): DialogDescriptor => ({
    dialogType: dialogTypes.BUSINESS_HOURS,
    dialogContent: {schedules: normalizeSchedules(selectedStore.businessHours), deliveryType, selectedStore},
  });

/** The store is closed, but takes orders for later. */
export const futureOrderEnabled =
  () =>
  ({businessHours}: Store): DialogDescriptor => ({
    dialogType: dialogTypes.BUSINESS_HOURS,
    dialogContent: {schedules: normalizeSchedules(businessHours), futureOrder: true},
  });
