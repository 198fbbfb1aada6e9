import {strings} from '@/app/components/CustomHeader/texts';
import {DELIVERY_TYPES, isDelivery, isPointDeliveryType} from '@/store/delivery/methods';
import {deliveryTimeSelector, selectDeliveryDistanceOverThreshold} from '@/store/delivery/selectors';
import type {RootState} from '@/store/types';
import {hasValidAddress} from '@/utils/addresses';
import {isEmptyObject} from '@/utils/records';

const deliveryTypeInfo: Record<string, (() => string) | undefined> = {
  [DELIVERY_TYPES.IN_STORE]: strings.PICK_UP,
  [DELIVERY_TYPES.QZ_DELIVERY]: strings.DELIVERY,
  [DELIVERY_TYPES.HOTSPOT]: strings.HOTSPOT,
  [DELIVERY_TYPES.FORNOCAR]: strings.FORNOCAR,
};

/** How the order is fulfilled and, once there is an address and a store, when. */
export const getDeliveryTypeText = (state: RootState): string => {
  const label = deliveryTypeInfo[state.delivery.deliveryType]?.() ?? '';
  if (!hasValidAddress(state.auth.activeAddress)) return label;
  // No store may deliver to the address any more.
  if (!state.delivery.selectedStore) return label.replace(' ·', '');
  return `${label} ${deliveryTimeSelector(state)}`.trim();
};

export const getLocationText = ({auth: {activeAddress}, delivery}: RootState): string => {
  if (!hasValidAddress(activeAddress)) return strings.WITHOUT_LOCATION();
  if (isDelivery(delivery.deliveryType)) return activeAddress.textAddress ?? '';
  if (!delivery.selectedStore) return strings.SELECT_ADDRESS();
  if (isPointDeliveryType(delivery.deliveryType)) return delivery.selectedPointDelivery.store?.name ?? '';
  return delivery.selectedStore.name || strings.SELECT_ADDRESS();
};

export const isFarSelector = (state: RootState): boolean =>
  !isEmptyObject(state.delivery.currentCoordinates) && selectDeliveryDistanceOverThreshold(state);
