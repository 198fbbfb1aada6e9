import {normalizeSchedules, type Schedule} from '../../delivery/schedules';
import type {DispatchMethod, Store} from '../../delivery/types';
import {type DialogDescriptor, dialogTypes} from '../types';

export type BusinessHoursContent = {
  schedules: Schedule[];
  /** The store is closed, but takes orders for later. */
  futureOrder?: boolean;
  /** The dispatch method whose hours are listed. */
  deliveryType?: DispatchMethod;
  selectedStore?: Pick<Store, 'pickUpOpen' | 'deliveryOpen'>;
};

/** The store doesn't serve this dispatch method now. */
export const notificationStoreClosed =
  () =>
  (selectedStore: Store, deliveryType: DispatchMethod): DialogDescriptor<BusinessHoursContent> => ({
    dialogType: dialogTypes.BUSINESS_HOURS,
    dialogContent: {schedules: normalizeSchedules(selectedStore.businessHours), deliveryType, selectedStore},
  });

/** The store is closed, but takes orders for later. */
export const futureOrderEnabled =
  () =>
  ({businessHours}: Store): DialogDescriptor<BusinessHoursContent> => ({
    dialogType: dialogTypes.BUSINESS_HOURS,
    dialogContent: {schedules: normalizeSchedules(businessHours), futureOrder: true},
  });
