/*
 * Turns the coupon or gift card code on a cart into a discount or a balance, or throws the error
 * that refuses it. Both kinds go the same way: upper-case the code, refuse it if it names an
 * error, look it up in the country's state, then check it against the cart. A code that is no
 * known coupon may still be a customer's invitation. The state is only read here, so pricing a
 * cart doesn't use a code up.
 */
import {ApiError, sampleError} from '../errors';
import {percentOf} from '../money';
import {isUnpaid} from '../orders/status';
import {blankCoupon, type Coupon} from '../seed/codes';

import {isGiftCard, type Cart} from './cart';
import {hasFamilyPizza} from './lines';

/** In money units, in Chile only. */
const INVITATION_MINIMUM = 8;

/** E1049 and GFE1140 are refused with that error, so that every message can be seen. */
const refuseOnRequest = ({menu}: Cart, code: string) => {
  // An ordinary code leaves error undefined and goes on to the lookup. The pattern takes only
  // capitals, so callers upper-case first.
  const [, error] = /^(?:GF)?E(\d{4})$/.exec(code) ?? [];
  if (error) throw sampleError(Number(error), menu.country.values);
};

const findInvitation = ({menu: {country}, account}: Cart, code: string, subtotal: number): Coupon | undefined => {
  const owner = Object.values(country.state.accounts).find(({user}) => !user.guest && user.invitation_code === code);
  if (!owner) return undefined;
  // Compared by reference, so the cart's account must be the object held in state.accounts, not a
  // copy.
  if (owner === account) throw new ApiError(1073);
  const minimum = INVITATION_MINIMUM * country.values.unit;
  if (country.code === 'cl' && subtotal < minimum) throw new ApiError(1083, {metadata: {value: minimum}});
  return {...blankCoupon(), percent: Number(country.state.settings.core.percentage_discount_per_invitation)};
};

const checkCustomer = ({menu, account}: Cart, coupon: Coupon, code: string) => {
  // Undefined for a guest as well as for a cart without an account.
  const member = account?.user.guest === false ? account.user : undefined;
  if (coupon.only_for === 'guests' && member) throw new ApiError(1161);
  if (coupon.only_for === 'first_order') {
    if (!member) throw new ApiError(1160);
    const orders = Object.values(menu.country.state.orders).filter(order => order.user_id === member.id);
    if (orders.some(order => !isUnpaid(order))) throw new ApiError(1068);
  }
  if (coupon.once_per_customer && account?.usedCoupons.some(used => used.code === code)) throw new ApiError(1052);
};

const checkItems = (cart: Cart, coupon: Coupon, subtotal: number) => {
  if (cart.items.some(isGiftCard)) throw new ApiError(1085);
  // One line outside an offer is enough to pass. An empty cart would be refused here, but
  // applyCoupon returns before that.
  if (cart.items.every(item => item.offer_id)) throw new ApiError(1071);
  if (subtotal < coupon.min_amount) throw new ApiError(1058, {metadata: {value: coupon.min_amount}});
  if (coupon.needs_family_pizza && !hasFamilyPizza(cart)) throw sampleError(1048, cart.menu.country.values);
};

/** The cart's coupon with what it takes off; throws if it can't be used. */
export const applyCoupon = (cart: Cart, subtotal: number) => {
  if (!cart.coupon || !cart.items.length) return undefined;
  const {state, values} = cart.menu.country;
  const code = String(cart.coupon).toUpperCase();
  refuseOnRequest(cart, code);
  const coupon = state.coupons[code] ?? findInvitation(cart, code, subtotal);
  if (!coupon) throw new ApiError(1040);
  checkCustomer(cart, coupon, code);
  checkItems(cart, coupon, subtotal);
  // Capped at the subtotal, so the cart can't go below 0: MENOS5 takes only 2 off a water of 2.
  return {...coupon, code, value: Math.min(subtotal, coupon.amount + percentOf(values, coupon.percent, subtotal))};
};

/** The gift card that pays for the cart, with its whole balance; throws if it can't be used. */
export const applyGiftCard = (cart: Cart) => {
  if (!cart.gift_card || !cart.items.length) return null;
  const code = String(cart.gift_card).toUpperCase();
  refuseOnRequest(cart, code);
  const card = cart.menu.country.state.gift_cards[code];
  if (!card) throw new ApiError(1040);
  if (!card.balance) throw new ApiError(1141);
  if (cart.items.some(isGiftCard)) throw new ApiError(1143);
  // Stricter than a coupon: a single offer in the cart is enough to refuse.
  if (cart.items.some(item => item.offer_id)) throw new ApiError(1154);
  return {code, amount: card.balance};
};
