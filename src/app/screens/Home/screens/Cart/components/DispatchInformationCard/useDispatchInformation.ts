import {createSelector} from 'reselect';

import {useTimedSelector} from '@/app/useTimedSelector';
import {isDigitalDispatchSelector} from '@/store/cart/selectors';
import {
  DELIVERY_TYPES,
  DIGITAL_DISPATCH_TIME,
  getWaitMinutes,
  isDelivery,
  isHotspot,
  isPickUp,
} from '@/store/delivery/methods';
import {orderMethodSelector, orderSlotSelector} from '@/store/delivery/selectors';
import {deliveryDateTimeFormat} from '@/store/delivery/windows';
import type {RootState} from '@/store/types';

import {strings} from '../../texts';

const deliveryTypesInfoV2: Record<string, (() => string) | undefined> = {
  [DELIVERY_TYPES.QZ_DELIVERY]: strings.PINNED_DELIVERY,
  [DELIVERY_TYPES.IN_STORE]: strings.PICK_UP_STORE,
  [DELIVERY_TYPES.HOTSPOT]: strings.HOTSPOT,
  [DELIVERY_TYPES.FORNOCAR]: strings.FORNOCAR,
  [DELIVERY_TYPES.DIGITAL]: strings.DIGITAL,
  [DELIVERY_TYPES.QZ_DELIVERY_SCHEDULED]: strings.SCHEDULED_DELIVERY,
  [DELIVERY_TYPES.IN_STORE_SCHEDULED]: strings.SCHEDULED_IN_STORE,
};

interface DispatchInformation {
  title?: string;
  /** Where the order goes, or where it is picked up. */
  nameTitle?: string;
  dispatchNote?: string | null;
  /** The store that prepares the order; its address for a pick-up. */
  origin?: string;
  deliverTime?: string;
  isDigitalDispatch: boolean;
}

const formatWait = (wait?: number | string | null) =>
  typeof wait === 'number' ? strings.APROX_TIME(wait) : (wait ?? undefined);

const describeDispatch = createSelector(
  [
    orderMethodSelector,
    ({delivery}: RootState) => delivery.selectedStore,
    ({delivery}: RootState) => delivery.selectedPointDelivery.store,
    (_state: RootState, slotText?: string) => slotText,
    ({auth}: RootState) => auth.activeAddress,
    isDigitalDispatchSelector,
  ],
  (type, store, point, slotText, address, isDigitalDispatch): DispatchInformation => {
    const kind = isDigitalDispatch ? DELIVERY_TYPES.DIGITAL : type;
    const wait = formatWait(isDigitalDispatch ? DIGITAL_DISPATCH_TIME : getWaitMinutes(type, store));
    const scheduledTitle = slotText && deliveryTypesInfoV2[`${kind}_${DELIVERY_TYPES.SCHEDULED}`];

    const common = {
      title: (scheduledTitle || deliveryTypesInfoV2[kind])?.(),
      deliverTime: slotText ?? (isHotspot(type) ? undefined : wait),
      isDigitalDispatch,
    };
    if (isDigitalDispatch) return {...common, nameTitle: strings.DIGITAL_INSTRUCTIONS_V2()};
    if (isPickUp(type))
      return store ? {...common, nameTitle: strings.STORE_NAME(store.name), origin: store.textAddress} : common;

    const origin = store?.name ? strings.FROM_STORE(store.name) : undefined;
    if (!isDelivery(type)) return {...common, nameTitle: point?.name, origin};

    const nameTitle = [address.textAddress, address.apartmentDetails].filter(Boolean).join(' / ');
    return {...common, nameTitle, origin, dispatchNote: address.dispatchNote};
  },
);

/** Works out the text of the order's window each time: it changes with the clock, and not only with the state. */
export const dispatchInformationSelector = (state: RootState): DispatchInformation => {
  const slot = orderSlotSelector(state);
  return describeDispatch(state, slot && deliveryDateTimeFormat(slot, ', '));
};

/** How, where and when the customer gets the order. */
export const useDispatchInformation = () => useTimedSelector(dispatchInformationSelector);
