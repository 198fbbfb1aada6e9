import {COUNTRIES, type CountryCode} from '../countries';
import {DAYS, type BusinessHours, type Day, type DispatchMethod, type Point, type Store} from '../records';

import {addressText, positionAt} from './places';

/** Supplies the menu while the customer's location is unknown. */
export const GHOST_STORE_ID = 16;
/** Serves its pickup points only. */
export const POINTS_ONLY_STORE_ID = 15;
/** Delivers through a courier firm, from a higher minimum. */
export const OUTSIDE_COURIER_STORE_ID = 14;
/** Pick-up only, with a smaller menu. */
export const COUNTER_STORE_ID = 17;

type Range = [string, string];

const END_OF_DAY = '23:59:59.999';
/** Two ranges that touch: to the customer the store doesn't close in between. */
const ALL_DAY: Range[] = [
  ['11:00', '16:00'],
  ['16:00', END_OF_DAY],
];
const WITH_SIESTA: Range[] = [
  ['12:00', '15:00'],
  ['18:00', END_OF_DAY],
];

const time = (text: string) => `2000-01-01T${text.length === 5 ? `${text}:00.000` : text}Z`;

const businessHours = (storeId: number, ranges: Range[], methods: DispatchMethod[], closedOn?: Day): BusinessHours[] =>
  DAYS.filter(day => day !== closedOn)
    .flatMap(day => methods.flatMap(method => ranges.map(range => ({day, method, range}))))
    .map(({day, method, range: [opening, closing]}, index) => ({
      id: storeId * 100 + index,
      day,
      dispatch_method: method,
      opening_time: time(opening),
      closing_time: time(closing),
    }));

interface SeededStore {
  id: number;
  name: string;
  offset: [number, number];
  isOpen?: boolean;
  ranges?: Range[];
  methods?: DispatchMethod[];
  closedOn?: Day;
  onlyAtTheCounter?: boolean;
  changes?: Partial<Store>;
}

const BOTH: DispatchMethod[] = ['qz_delivery', 'in_store'];

const seeds = (code: CountryCode): SeededStore[] => [
  {
    id: 11,
    name: 'Centro',
    offset: [0, 0],
    // Has map tracking, but is not a third-party courier.
    changes: code === 'cl' ? {external_delivery: true, external_delivery_company: 'dispatch_track'} : {},
  },
  {id: 12, name: 'Norte', offset: [0.08, 0], isOpen: false, ranges: WITH_SIESTA},
  {
    id: 13,
    name: 'Sur',
    offset: [-0.08, 0],
    isOpen: false,
    changes: {order_method: 'neither', future_orders_enabled: false},
  },
  {
    id: OUTSIDE_COURIER_STORE_ID,
    name: 'Oriente',
    offset: [0, 0.08],
    changes: {external_delivery: true, external_delivery_company: COUNTRIES[code].courier},
  },
  {id: POINTS_ONLY_STORE_ID, name: 'Poniente', offset: [0, -0.08]},
  {id: GHOST_STORE_ID, name: 'Vitrina', offset: [0, 0]},
  {
    id: COUNTER_STORE_ID,
    name: 'Plaza',
    offset: [0.02, 0.02],
    methods: ['in_store'],
    closedOn: 'tuesday',
    onlyAtTheCounter: true,
    changes: {order_method: 'in_store', delivery_open: false},
  },
];

const buildStore = (code: CountryCode, seed: SeededStore): Store => {
  const {id, name, offset, isOpen = true, ranges = ALL_DAY, methods = BOTH, closedOn, onlyAtTheCounter} = seed;
  const {name: country, phoneCode, phoneLength, paymentMethods} = COUNTRIES[code];
  const {latitude, longitude} = positionAt(code, offset);
  const methodNames = ['cash', 'credit', ...(onlyAtTheCounter ? [] : ['web_online', ...paymentMethods])];
  return {
    id,
    name,
    text_address: addressText(code, `Plaza ${name}`, String(id)),
    phone: `${phoneCode}2${String(id).padStart(phoneLength - phoneCode.length - 1, '0')}`,
    country,
    latitude: String(latitude),
    longitude: String(longitude),
    menu_id: 7000 + id,
    business_hours: businessHours(id, ranges, methods, closedOn),
    delivery_wait_time: 35,
    pick_up_wait_time: 15,
    open: isOpen,
    pick_up_open: isOpen,
    delivery_open: isOpen,
    payment_methods: Object.fromEntries(methodNames.map(method => [method, true])),
    order_method: 'both',
    future_orders_enabled: true,
    external_delivery: false,
    external_delivery_company: null,
    zendesk_id: `store_${id}`,
    ...seed.changes,
  };
};

export const seedStores = (code: CountryCode): Record<string, Store> =>
  Object.fromEntries(seeds(code).map(seed => [seed.id, buildStore(code, seed)]));

export const seedPoints = (code: CountryCode): Record<string, Point> => {
  const {latitude, longitude} = positionAt(code, [0, -0.08]);
  const place = {latitude: String(latitude), longitude: String(longitude), store_ids: [POINTS_ONLY_STORE_ID]};
  return {
    72: {
      id: 72,
      name: 'Parque Poniente',
      delivery_instructions: 'Te esperamos en la entrada principal.',
      text_address: addressText(code, 'Parque Poniente', '1'),
      fornocar: false,
      ...place,
    },
    // Shares its ID with an unrelated store: points and stores have separate ID ranges.
    12: {
      id: 12,
      name: 'Estacionamiento Poniente',
      delivery_instructions: 'Enciende las luces y te llevamos el pedido al auto.',
      text_address: addressText(code, 'Estacionamiento Poniente', '2'),
      fornocar: true,
      ...place,
    },
  };
};
