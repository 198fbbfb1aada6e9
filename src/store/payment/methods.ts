import {CARD_TYPE, isChile} from '@/config/country';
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

const {ONECLICK, INGENICO, WEBPAY, CASH, CREDIT} = PAYMENT_METHODS;

/** Stores say "webOnline" for whatever the country's gateway is. */
export const paymentMethodByCountry = (name: string): string => {
  if (name !== 'webOnline') return name;
  return isChile ? WEBPAY : CARD_TYPE;
};

export const ONLINE_METHODS: readonly string[] = Object.values(PAYMENT_METHODS).filter(
  method => method !== CASH && method !== CREDIT && method !== ONECLICK,
);

/** Whether an order is paid in the app. A card has nothing to pay when points or a gift card cover the order. */
export const isOnlinePaymentMethod = ({total}: {total: number}, method: string): boolean => {
  if (total === 0 && removeNumbers(method) === INGENICO) return false;
  return method.includes(CARD_TYPE) || ONLINE_METHODS.includes(method);
};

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
  const isSavedCard = wanted.includes(CARD_TYPE) && cards?.some(({id}) => id === Number(onlyNumbers(wanted)));
  return accepted.includes(wanted) || isSavedCard ? wanted : null;
};

/** Whether the method that a coupon requires is one that the app knows. */
export const isPaymentMethodWithCoupon = (method?: string | null): boolean =>
  Object.values(PAYMENT_METHODS).some(known => known === method);
