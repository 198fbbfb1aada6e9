import '@/config/i18n';

import {type ChargedOrder, getCharges} from './charges';

it.each<[string, Partial<ChargedOrder>, string[]]>([
  [
    'a delivery with a tip and a coupon',
    {delivery: 1500, tip: 1000, coupon: {code: 'A', value: 2000}},
    ['Delivery: $ 1.500', 'Propina: $ 1.000', 'Descuento: -$ 2.000'],
  ],
  ['a free delivery', {delivery: 0, tip: 0, coupon: {code: 'A', value: 0}}, ['Delivery: Gratis']],
  ['a pick-up', {dispatchMethod: 'in_store', delivery: 1500, tip: 1000}, []],
  [
    'a pick-up that a gift card has paid for',
    {dispatchMethod: 'in_store', giftCard: {code: 'GF1', amount: 9000}},
    ['Descuento: -$ 9.000'],
  ],
])('lists the charges of %s', (_case, order, expected) => {
  const charges = getCharges({dispatchMethod: 'qz_delivery', subtotalPrice: 9000, ...order});

  expect(charges.map(charge => charge.join(' '))).toEqual(['Subtotal: $ 9.000', ...expected]);
});
