import type {Country} from '../country';
import {Menu} from '../menu/Menu';
import {paidWith, priceOrder} from '../orders/records';
import type {Item} from '../pricing/cart';
import type {Order} from '../records';

const ANA = 1;
const BEA = 2;
const STORE_ID = 11;
const HOUR_MS = 3_600_000;
const WEEK_MS = 7 * 24 * HOUR_MS;

interface SeededOrder {
  items: Item[];
  coupon?: string;
  isPickUp?: boolean;
  changes?: Partial<Order>;
}

const one = (id: number, details?: Item): Item => ({menuable_id: id, quantity: 1, ...details});
const half = (id: number, name: string) => ({menuable_id: id, menuable_type: 'PizzaVariant', name});
const offer = (id: number, ...choices: number[]): Item => ({
  offer_id: id,
  group_products: choices.map((choice, index) => ({menuable_id: choice, offer_group_id: id * 10 + index + 1})),
});

const GATEWAYS = {oneclick: 'webpay_payment', ingenico: 'ingenico_payment', powertranz: 'powertranz'};

const paidOnline = ({code, values}: Country) => paidWith(code, GATEWAYS[values.cardGateway]);

/** Newest first. The first can be repeated in every store. */
const ordersOfAna = (country: Country): SeededOrder[] => {
  const {code, values, state} = country;
  const online = paidOnline(country);
  const card = paidWith(code, 'card');
  const olives = {id: 825, name: state.ingredients[825]?.name, action: 'add' as const, quantity: 1};
  return [
    {items: [one(1103), one(210), one(2202)]},
    {items: [offer(501, 1201, 221)], changes: {...online, tip: values.unit}},
    {items: [one(1101, {ingredients: [olives]}), one(2201, {quantity: 2})], coupon: 'PIZZA10'},
    {items: [one(1501), one(221)], changes: {status: 'canceled', payment_status: 'cancelled'}},
    {
      items: [one(1013, {halves: {left: half(1103, 'Pepperoni'), right: half(1203, 'Vegetariana')}})],
      coupon: 'SOLOFAMILIAR',
    },
    {items: [one(1303)], changes: {...online, status: 'failed', payment_status: 'failed'}},
    {items: [one(1601), one(230)], isPickUp: true, coupon: 'EFECTIVO'},
    {items: [one(1201), one(210, {with_loyalty: true})], coupon: 'ENVIO', changes: card},
    {items: [offer(502, 1101, 1301), one(2202)], coupon: 'MENOS5'},
    {items: [one(1633), one(1623), one(242, {quantity: 2})], coupon: 'MIN20', changes: card},
    {items: [one(1611), one(224)], coupon: 'ONLINE', changes: online},
  ];
};

const DISCONTINUED = {menuable_id: 1901, name: 'Napolitana', drawing: 'pizza-tomato-olive-basil'};

export const seedOrders = (country: Country): Record<string, Order> => {
  const {code, values, state} = country;
  const menu = new Menu(country, {store_id: STORE_ID});

  const build = (id: number, userId: number, age: number, {isPickUp, changes, ...cart}: SeededOrder): Order => {
    const address = isPickUp ? null : state.accounts[userId]?.user.address;
    return {
      ...priceOrder(id, {...cart, menu, dispatch_method: isPickUp ? 'in_store' : 'qz_delivery'}),
      user_id: userId,
      status: 'fulfilled',
      payment_status: 'completed',
      ...paidWith(code, 'cash'),
      created_at: new Date(Date.now() - age).toISOString(),
      user_address: address?.full_address ?? '',
      apartment_details: address?.apartment_details ?? '',
      ...changes,
    };
  };

  const recent = ordersOfAna(country).map((seed, index) => build(3012 - index, ANA, (index + 0.5) * WEEK_MS, seed));
  const oldest = build(3001, ANA, 12 * WEEK_MS, {items: [one(1101), one(221)]});
  Object.assign(oldest.items[0]!, DISCONTINUED);
  const giftCard = build(3013, BEA, HOUR_MS, {
    items: [{name: 'Gift card', amount: 20 * values.unit, receiver: {name: 'Ana Prueba', email: 'ana@sandbox.test'}}],
    isPickUp: true,
    changes: paidOnline(country),
  });
  return Object.fromEntries([oldest, ...recent, giftCard].map(order => [order.id, order]));
};
