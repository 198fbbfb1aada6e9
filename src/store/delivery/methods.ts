import type {DispatchMethod} from './types';

export const DELIVERY_TYPES = {
  QZ_DELIVERY: 'qz_delivery',
  IN_STORE: 'in_store',
  HOTSPOT: 'hotspot',
  FORNOCAR: 'fornocar',
} as const satisfies Record<string, DispatchMethod>;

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

/** The back end has no dispatch method for points in public spaces, so it gets the one the store serves them with. */
export const replaceToDeliveryType = <Method extends string | undefined>(method: Method) => {
  if (method === 'hotspot') return 'qz_delivery';
  return method === 'fornocar' ? 'in_store' : method;
};
