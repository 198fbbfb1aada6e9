import {COUNTRIES, type CountryCode} from '../countries';

/** Stored under its code. */
export interface Coupon {
  coupon_id: number;
  percent: number;
  amount: number;
  free_delivery: boolean;
  override_minimum_price: boolean;
  payment_method: string | null;
  /** The code is the prefix of the cards that it is meant for. */
  campaign: boolean;
  min_amount: number;
  needs_family_pizza: boolean;
  only_for: 'first_order' | 'guests' | null;
  once_per_customer: boolean;
}

/** Stored under its code. */
export interface GiftCard {
  balance: number;
}

export const blankCoupon = (): Coupon => ({
  coupon_id: 750,
  percent: 0,
  amount: 0,
  free_delivery: false,
  override_minimum_price: false,
  payment_method: null,
  campaign: false,
  min_amount: 0,
  needs_family_pizza: false,
  only_for: null,
  once_per_customer: false,
});

export const seedCoupons = (code: CountryCode): Record<string, Coupon> => {
  const {unit, cardGateway} = COUNTRIES[code];
  const isChile = code === 'cl';
  const coupons: Record<string, Partial<Coupon>> = {
    PIZZA10: {percent: 10},
    MENOS5: {amount: 5 * unit},
    ENVIO: {free_delivery: true},
    GRATIS: {percent: 100, free_delivery: true, override_minimum_price: true},
    SINMINIMO: {amount: unit, override_minimum_price: true},
    EFECTIVO: {percent: 10, payment_method: 'cash'},
    ONLINE: {percent: 10, payment_method: isChile ? 'webpay' : cardGateway},
    450995: {percent: 10, campaign: true, payment_method: isChile ? 'mercado_pago' : null},
    MIN20: {amount: 2 * unit, min_amount: 20 * unit},
    SOLOFAMILIAR: {percent: 10, needs_family_pizza: true},
    NUEVO: {percent: 20, only_for: 'first_order'},
    INVITADO: {percent: 10, only_for: 'guests'},
    UNAVEZ: {percent: 10, once_per_customer: true},
  };
  return Object.fromEntries(
    Object.entries(coupons).map(([key, terms], index) => [key, {...blankCoupon(), coupon_id: 751 + index, ...terms}]),
  );
};

export const seedGiftCards = (code: CountryCode): Record<string, GiftCard> => {
  const {unit} = COUNTRIES[code];
  return {GF20: {balance: 20 * unit}, GF100: {balance: 100 * unit}, GF0: {balance: 0}};
};
