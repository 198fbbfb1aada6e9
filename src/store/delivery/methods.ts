import type {DispatchMethod} from './types';

export const DELIVERY_TYPES = {
  QZ_DELIVERY: 'qz_delivery',
  IN_STORE: 'in_store',
  HOTSPOT: 'hotspot',
  FORNOCAR: 'fornocar',
} as const satisfies Record<string, DispatchMethod>;

/** Outside companies that deliver for a store. */
export const EXTERNAL_DELIVERY_TYPES = {
  DEELIVERS: 'deelivers',
  PIDEPAYA: 'pidepaya',
  PEDIDOS_YA: 'pedidos_ya',
  TWO_GO: 'two_go',
  UBER_DIRECT: 'uber_direct',
  DISPATCH_TRACK: 'dispatch_track',
} as const;

/** Why a store that was kept from an earlier visit is given up. */
export const REASON_CHANGE_STORE = {
  noStore: 'no_store',
  noPickupStore: 'no_pickup_store',
  noDeliveryStore: 'no_delivery_store',
  setDeliveryStore: 'set_delivery_store',
} as const;

/** The back end knows no points in public spaces: it is told how the store serves them. */
export const replaceToDeliveryType = <Method extends string | undefined>(method: Method) => {
  if (method === 'hotspot') return 'qz_delivery';
  return method === 'fornocar' ? 'in_store' : method;
};
