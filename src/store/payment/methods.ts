import {CARD_TYPE, isChile, isSpain} from '@/config/country';
import {onlyNumbers, removeNumbers} from '@/utils/format';

export const PAYMENT_METHODS = {
  CASH: 'cash',
  CREDIT: 'credit',
  WEBPAY: 'webpay',
  SODEXO: 'sodexo',
  INGENICO: 'ingenico',
  ONECLICK: 'oneclick',
  PAYPAL: 'paypal',
  POWERTRANZ: 'powertranz',
  BIZUM: 'bizum',
  APPLEPAY: 'apple_pay',
  MERCADO_PAGO: 'mercado_pago',
  SINPE_MOVIL: 'sinpe_movil',
  DIRECT_CLICK_TO_PAY: 'direct_click_to_pay',
  C2P_EDENRED: 'direct_click_to_pay_edenred',
  C2P_SODEXO: 'direct_click_to_pay_sodexo',
} as const;

export type PaymentMethodKey = (typeof PAYMENT_METHODS)[keyof typeof PAYMENT_METHODS];

/** A gateway's page returns to `WEB_BASE_URL`, with one of these as the path. */
export const PAYMENT_ACTIONS = {ACCEPT: 'accept', CANCEL: 'cancel', EXCEPTION: 'exception'} as const;

/** The last path segment of the request that pays with a saved Ingenico card. */
export const INGENICO_ONECLICK = 'create_oneclick';

const {INGENICO, WEBPAY, CASH, CREDIT, DIRECT_CLICK_TO_PAY, C2P_EDENRED, C2P_SODEXO} = PAYMENT_METHODS;

export const isKnownMethod = (method?: string | null): method is PaymentMethodKey =>
  Object.values(PAYMENT_METHODS).some(known => known === method);

/** Stores say "webOnline" for whatever the country's gateway is. */
export const paymentMethodByCountry = (name: string): string => {
  if (name !== 'webOnline') return name;
  return isChile ? WEBPAY : CARD_TYPE;
};

/** In Spain, a store that takes click-to-pay takes two meal vouchers through it, which it doesn't list. */
export const withMealVouchers = (method: string): string[] =>
  isSpain && method === DIRECT_CLICK_TO_PAY ? [method, C2P_EDENRED, C2P_SODEXO] : [method];

/** The kind of payment that the request for a new order names. */
export const getBackPaymentMethod = (method?: string | null): 'cash' | 'card' | 'online' | undefined => {
  if (method === CASH) return 'cash';
  if (method === CREDIT) return 'card';
  return method?.includes(CARD_TYPE) || isKnownMethod(method) ? 'online' : undefined;
};

/** Whether a method or saved card is paid in the app, rather than at the door or the counter. */
export const isOnlineMethod = (method?: string | null): boolean => getBackPaymentMethod(method) === 'online';

/** Whether an order is paid in the app. A card has nothing to pay when points or a gift card cover the order. */
export const isOnlinePaymentMethod = ({total}: {total: number}, method?: string | null): boolean =>
  isOnlineMethod(method) && !(total === 0 && removeNumbers(method ?? '') === INGENICO);

/** The method that an order is placed and paid with: cash, where a coupon or points leave the gateway nothing to charge. */
export const getEffectiveMethod = (
  {prices, coupon}: {prices: {total: number}; coupon: string | null},
  method: string | null,
): string | null => (prices.total === 0 && (coupon || removeNumbers(method ?? '') === INGENICO) ? CASH : method);

/** Whether a store with these methods takes saved cards. */
export const acceptsSavedCards = (accepted: readonly string[]): boolean =>
  accepted.some(key => key === CARD_TYPE || (isSpain && key === DIRECT_CLICK_TO_PAY));

/** The saved card that a key such as "oneclick812" stands for. */
export const findSavedCard = <Card extends {id: number}>(
  cards: readonly Card[] | null | undefined,
  method: string,
): Card | undefined =>
  method.includes(CARD_TYPE) ? cards?.find(({id}) => id === Number(onlyNumbers(method))) : undefined;

/**
 * Returns the given method if the store accepts it or it is a saved card; otherwise none, so that the customer chooses
 * again.
 */
export const choosePaymentMethod = (
  cards: readonly {id: number}[] | null | undefined,
  accepted: readonly string[],
  wanted?: string | null,
): string | null => {
  if (!wanted) return null;
  return accepted.includes(wanted) || findSavedCard(cards, wanted) ? wanted : null;
};

/** Whether the method that a coupon requires is one that the app knows. */
export const isPaymentMethodWithCoupon = isKnownMethod;
