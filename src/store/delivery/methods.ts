import {strings} from '@/config/texts/app';

import type {DispatchMethod, DispatchTab, Store} from './types';

export const DELIVERY_TYPES = {
  QZ_DELIVERY: 'qz_delivery',
  IN_STORE: 'in_store',
  HOTSPOT: 'hotspot',
  FORNOCAR: 'fornocar',
  // The rest only tell how an order is displayed.
  DIGITAL: 'digital',
  SCHEDULED: 'scheduled',
  QZ_DELIVERY_SCHEDULED: 'qz_delivery_scheduled',
  IN_STORE_SCHEDULED: 'in_store_scheduled',
} as const;

/** The tabs of the address screens, from left to right. */
export const DISPATCH_METHODS: readonly DispatchTab[] = [DELIVERY_TYPES.QZ_DELIVERY, DELIVERY_TYPES.IN_STORE];

/** The ids of the two options for when an order is wanted. */
export const NOW = 'now';
export const LATER = 'later';

/** The minutes shown for an order of gift cards only. */
export const DIGITAL_DISPATCH_TIME = 5;

/** Further than this from the address, the customer may be ordering to the wrong one. */
export const DELIVERY_DISTANCE_THRESHOLD_KM = 3;

/** Third-party couriers that deliver for a store. */
export const EXTERNAL_DELIVERY_TYPES = {
  DEELIVERS: 'deelivers',
  PIDEPAYA: 'pidepaya',
  PEDIDOS_YA: 'pedidos_ya',
  TWO_GO: 'two_go',
  UBER_DIRECT: 'uber_direct',
  DISPATCH_TRACK: 'dispatch_track',
} as const;

/** Why a store saved on an earlier visit is discarded. */
export const REASON_CHANGE_STORE = {
  noStore: 'no_store',
  noPickupStore: 'no_pickup_store',
  noDeliveryStore: 'no_delivery_store',
  setDeliveryStore: 'set_delivery_store',
} as const;

type MethodKey = string | null | undefined;

export const isDelivery = (method: MethodKey): boolean => method === DELIVERY_TYPES.QZ_DELIVERY;
export const isPickUp = (method: MethodKey): boolean => method === DELIVERY_TYPES.IN_STORE;
export const isHotspot = (method: MethodKey): boolean => method === DELIVERY_TYPES.HOTSPOT;
export const isFornocar = (method: MethodKey): boolean => method === DELIVERY_TYPES.FORNOCAR;
export const isPointDeliveryType = (method: MethodKey): boolean => isHotspot(method) || isFornocar(method);

/** The back end has no dispatch method for points in public spaces, so it gets the one the store serves them with. */
export const replaceToDeliveryType = <Method extends string | undefined>(method: Method) => {
  if (method === 'hotspot') return 'qz_delivery';
  return method === 'fornocar' ? 'in_store' : method;
};

/** What the customer reads for a dispatch method. */
export const getDeliveryType = (method: MethodKey): string | undefined => {
  const labels = {
    qz_delivery: strings.DELIVERY,
    in_store: strings.IN_STORE,
    hotspot: strings.HOTSPOT,
    fornocar: strings.FORNOCAR,
  };
  return labels[method as DispatchMethod]?.();
};

/** The minutes that an order takes. To a hotspot it is brought, too. */
export const getWaitMinutes = (method: MethodKey, store?: Partial<Store> | null): number | undefined =>
  isDelivery(method) || isHotspot(method) ? store?.deliveryWaitTime : store?.pickUpWaitTime;

/** "35 min aprox" */
export const getDeliveryWaitTime = (method: MethodKey, store?: Partial<Store> | null): string =>
  strings.WAIT_TIME(getWaitMinutes(method, store) || '');

const {DEELIVERS, PIDEPAYA, PEDIDOS_YA, TWO_GO, UBER_DIRECT} = EXTERNAL_DELIVERY_TYPES;
const LAST_MILE_COURIERS: readonly unknown[] = [DEELIVERS, PIDEPAYA, PEDIDOS_YA, TWO_GO, UBER_DIRECT];

/** Whether a third-party courier brings the order, and which. */
export const getExternalDelivery = (method: MethodKey, store?: Partial<Store> | null) => {
  const company = store?.externalDeliveryCompany;
  return {
    isLastMille: isDelivery(method) && store?.externalDelivery === true && LAST_MILE_COURIERS.includes(company),
    isDeeliver: company === DEELIVERS,
    isPedidosYa: company === PEDIDOS_YA,
    isTwoGo: company === TWO_GO,
    isUberDirect: company === UBER_DIRECT,
  };
};
