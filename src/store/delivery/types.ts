import type {Address, ScheduledDelivery} from '@/utils/addresses';
import type {Weekday} from '@/utils/dates';
import type {SnakeKeys} from '@/utils/keys';

import type {MenuItem} from '../menu/types';
import type {Promotion} from '../offer/types';
import type {Ingredient} from '../pizza/types';

/** What a customer chooses. "hotspot" and "fornocar" are points in a public space that a store serves. */
export type DispatchMethod = 'qz_delivery' | 'in_store' | 'hotspot' | 'fornocar';

/** The tabs of the address screens. Points are listed under pick-up. */
export type DispatchTab = 'qz_delivery' | 'in_store';

/** A time range within a day, as UTC strings on a fixed date. */
export interface OpeningRange {
  id: number;
  openingTime: string;
  closingTime: string;
}

interface StoreFields {
  id: number;
  name: string;
  textAddress: string;
  latitude: string;
  longitude: string;
  phone?: string;
  country?: string;
  menuId?: number;
  /** Minutes. */
  deliveryWaitTime?: number;
  pickUpWaitTime?: number;
  open?: boolean;
  pickUpOpen?: boolean;
  deliveryOpen?: boolean;
  /** The dispatch methods for which the store takes orders for later. */
  orderMethod?: 'both' | 'neither' | 'qz_delivery' | 'in_store';
  futureOrdersEnabled?: boolean;
  /** A third-party courier makes the deliveries. */
  externalDelivery?: boolean;
  externalDeliveryCompany?: string | null;
  /** The store's name at the help desk. */
  zendeskId?: string;
}

/** A store as the back end sends it. */
export type RawStore = SnakeKeys<
  StoreFields & {
    businessHours?: (OpeningRange & {day: Weekday; dispatchMethod: DispatchTab})[] | null;
  }
> & {
  /** Whether each method is accepted, by its name. */
  payment_methods?: Record<string, boolean> | null;
};

/** A store as it serves one dispatch method. */
export interface Store extends StoreFields {
  businessHours: Record<Weekday, OpeningRange[]>;
  paymentMethods: string[];
  coordinate: Coordinates;
  /** Set when the record stands for a point in a public space that the store serves. */
  hotspotId?: number;
  deliveryInstructions?: string;
  fornocar?: boolean;
  isHotspot?: boolean;
  /** Only on the store of the home delivery section. */
  isClosedForToday?: boolean;
}

export interface Coordinates {
  latitude: number;
  longitude: number;
}

/** A point in a public space where stores hand over orders, to people or to cars. */
export interface PublicSpace {
  id: number;
  name: string;
  deliveryInstructions?: string;
  textAddress: string;
  fornocar?: boolean;
  isHotspot?: boolean;
  stores: Store[];
}

/** Where an order can be picked up near a position. */
export interface PickUpPlaces {
  pickupStores: Store[];
  publicSpaces: PublicSpace[];
}

export interface RawPickUpPlaces {
  pickup_stores?: RawStore[] | null;
  public_spaces?: (SnakeKeys<Omit<PublicSpace, 'stores'>> & {stores?: RawStore[] | null})[] | null;
}

/** One choice of dispatch method and place. */
export interface DispatchChoice {
  type: DispatchMethod;
  store: Store;
}

/** The choice on an address screen, which is empty until a place is picked. */
export interface DraftChoice {
  type: DispatchMethod | null;
  store: Store | null;
}

/** The places under one tab: the store that delivers, or the pick-up stores followed by the points. */
export type DispatchSection =
  {title: 'qz_delivery'; items: Store[]} | {title: 'in_store'; items: (Store | PublicSpace)[]};

/** What the courier needs beyond the address. With a `kind`, the customer wants the address saved. */
export type DeliveryDetails = Pick<Address, 'apartmentDetails' | 'dispatchNote' | 'kind'>;

/** "As soon as possible" or "later". */
export interface DeliveryTimeOption {
  id: 'now' | 'later';
  label: string;
  value: string;
}

/** What the menu and its promotions depend on. */
export interface StoreChoice {
  storeId?: number;
  /** An empty string until a method is chosen. */
  dispatchMethod: DispatchMethod | '';
}

/** What a store sells by one dispatch method. */
export interface StoreCatalogue {
  menuList: MenuItem[];
  ingredients: Ingredient[];
  promotions: Promotion[];
}

/** A change of store, method or address that is ready to be applied. */
export interface DeliveryChange {
  choice: DispatchChoice;
  address: Address;
  /** When the order is wanted; none means as soon as possible. */
  slot?: ScheduledDelivery;
  /** Absent when the menu that is shown stays. */
  catalogue?: StoreCatalogue;
  /** Where the customer goes next; by default back one screen. */
  route?: 'Home' | 'Cart';
  /** Runs once the change is in force, just before the screen closes. */
  onApplied?: () => void;
}

export interface DeliveryValues {
  /** What was in force when the address screen opened; null once its choice is applied or it has closed. */
  formerChoice: Pick<DeliveryValues, 'selectedStore'> | null;
  /** An empty array until a search succeeds. */
  pointDeliveryStores: PickUpPlaces | never[];
  /** The store that delivers to the address under consideration. */
  deliveryStore: Store | null;
  selectedStore: Store | null;
  selectedPointDelivery: Partial<DispatchChoice>;
  /** An empty string until a method is chosen. */
  deliveryType: DispatchMethod | '';
  /** The address found for a position on the map. */
  address: Address;
  stores: Store[];
  changeStoreLoading: boolean;
  /** The slot that is being picked on an address screen. An order goes by `slotSelector`. */
  scheduledDelivery: ScheduledDelivery;
  /** The tab shown on the address screens. */
  dispatchMethod: DispatchTab;
  typeDeliveryTime: Partial<DeliveryTimeOption>;
  futureOrderNotSetted: boolean;
  /** The chosen pick-up store is closed, so that only an order for later is possible. */
  onlyFutureOrder: boolean;
  activeFutureOrderStore: Partial<Store>;
  currentCoordinates: Partial<Coordinates>;
}
