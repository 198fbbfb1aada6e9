import {normalizeHotspot, normalizeStore} from './normalisers';
import type {RawStore} from './types';

const at = (time: string) => `2000-01-01T${time}:00.000Z`;
const range = (
  id: number,
  day: 'friday' | 'saturday',
  method: 'in_store' | 'qz_delivery',
  from: string,
  to: string,
) => ({
  id,
  day,
  dispatch_method: method,
  opening_time: at(from),
  closing_time: at(to),
});

const store: RawStore = {
  id: 16,
  name: 'Centro',
  text_address: 'Huérfanos 1',
  latitude: '-33.45',
  longitude: '-70.66',
  open: false,
  pick_up_open: true,
  delivery_open: false,
  payment_methods: {cash: true, webOnline: true, unknown: true, mercadoPago: true, paypal: false},
  business_hours: [
    range(2, 'friday', 'in_store', '15:00', '23:00'),
    range(1, 'friday', 'in_store', '10:00', '15:00'),
    range(3, 'saturday', 'in_store', '12:00', '15:00'),
    range(4, 'saturday', 'in_store', '16:00', '23:00'),
    range(5, 'friday', 'qz_delivery', '12:00', '22:00'),
  ],
};

it('merges adjacent hours of one day', () => {
  const {monday, friday, saturday} = normalizeStore(store, 'in_store').businessHours;
  expect(monday).toEqual([]);
  expect(friday).toEqual([{id: 1, openingTime: at('10:00'), closingTime: at('23:00')}]);
  expect(saturday).toHaveLength(2);
});

it.each([
  ['in_store', true, [1]],
  ['qz_delivery', false, [5]],
  ['hotspot', false, [5]],
  ['fornocar', false, [5]],
  [undefined, false, [1, 5]],
] as const)('reads opening and hours for %p', (method, open, hours) => {
  const normalised = normalizeStore(store, method);
  expect(normalised.open).toBe(open);
  expect(normalised.businessHours.friday.map(({id}) => id)).toEqual(hours);
});

it('lists the known payment methods by the gateway of the country', () => {
  expect(normalizeStore(store).paymentMethods).toEqual(['mercado_pago', 'cash', 'webpay']);
});

it('returns empty lists where nothing can be picked up', () => {
  expect(normalizeHotspot({})).toEqual({pickupStores: [], publicSpaces: []});
});
