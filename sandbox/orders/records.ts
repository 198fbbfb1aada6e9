import type {CountryCode} from '../countries';
import {pick} from '../input';
import type {GetPictures} from '../pictures';
import {isGiftCard, type Cart, type Item} from '../pricing/cart';
import type {Line} from '../pricing/lines';
import {priceCart} from '../pricing/priceCart';
import type {Order, OrderLine} from '../records';
import {translate, type Text} from '../seed/texts';
import type {State} from '../state';

const METHOD_NAMES: Record<string, Text> = {
  cash: ['Efectivo', 'Dinheiro'],
  card: ['Tarjeta', 'Cartão'],
};

export const paidWith = (code: CountryCode, method: string) => ({
  payment_method: method,
  payment_method_name: translate(code, METHOD_NAMES[method] ?? ['Pago online', 'Pagamento online']),
});

/** Newest first. */
export const ordersOf = ({orders}: State, userId?: number) =>
  Object.values(orders)
    .filter(order => userId === undefined || order.user_id === userId)
    .sort((one, other) => Date.parse(other.created_at) - Date.parse(one.created_at) || other.id - one.id);

/** An order of Ana's that has just been placed. */
export const blankOrder = (id: number): Order => ({
  id,
  user_id: 1,
  status: 'created',
  payment_status: 'created',
  external_error: null,
  payment_method: 'cash',
  payment_method_name: '',
  dispatch_method: 'qz_delivery',
  created_at: new Date().toISOString(),
  requested_time: null,
  for_later: false,
  total_price: 0,
  subtotal_price: 0,
  delivery: 0,
  tip: 0,
  taxes: [],
  points_spent: 0,
  store_id: 11,
  hotspot_id: null,
  user_address: '',
  apartment_details: '',
  coupon: null,
  gift_card: null,
  tracking_info: {queue_size: 0, latitude: null, longitude: null},
  external_delivery_order: null,
  items: [],
  offer_items: [],
  gift_card_items: [],
});

/** Has no `description`, not even a null one: the app would show it in place of the variant's name. */
const toOrderLine = ({menu}: Cart, id: number, item: Item, line: Line): OrderLine => ({
  ...pick({...item}, ['ingredients', 'halves', 'side', 'amount', 'receiver']),
  ...pick({...line}, ['menuable_id', 'menuable_type', 'variant_name', 'offer_id', 'offer_type', 'group_products']),
  id,
  name: line.name ?? '',
  quantity: line.quantity ?? 1,
  price: line.total,
  points_spent: line.points_spent,
  drawing: (menu.findOffer(item.offer_id) ?? menu.find(item.menuable_id)?.product)?.drawing,
});

/** An order's lines and amounts, priced from a cart. */
export const priceOrder = (id: number, cart: Cart): Order => {
  const prices = priceCart(cart);
  const linesOf = (belongs: (item: Item) => unknown) =>
    cart.items.flatMap((item, index) =>
      belongs(item) ? toOrderLine(cart, id * 1000 + index, item, prices.items[index]!) : [],
    );
  const coupon = prices.applied_promos[0]?.applied_coupon;
  const isTaxFree = cart.items.every(isGiftCard);
  return {
    ...blankOrder(id),
    store_id: cart.menu.storeId,
    dispatch_method: cart.dispatch_method,
    total_price: isTaxFree ? prices.subtotal : prices.total,
    subtotal_price: prices.subtotal,
    delivery: prices.delivery,
    taxes: isTaxFree ? [] : prices.applied_taxes,
    points_spent: prices.points_spent,
    coupon: coupon ? {code: coupon.code, kind: 'amount', value: coupon.value} : null,
    gift_card: prices.gift_card,
    items: linesOf(item => !item.offer_id && !isGiftCard(item)),
    offer_items: linesOf(item => item.offer_id),
    gift_card_items: linesOf(isGiftCard),
  };
};

export const orderRecord = (getPictures: GetPictures, order: Order) => {
  const withPictures = ({drawing, ...line}: OrderLine) => ({pictures: getPictures({id: line.id, drawing}), ...line});
  return {
    ...order,
    items: order.items.map(withPictures),
    offer_items: order.offer_items.map(withPictures),
    gift_card_items: order.gift_card_items.map(withPictures),
  };
};
