import {strings} from '@/app/screens/Home/screens/Cart/texts';
import {CARD_TYPE} from '@/config/country';

import type {Card} from '../auth/types';

import {isKnownMethod, isOnlineMethod, PAYMENT_METHODS, type PaymentMethodKey} from './methods';

/** The names of the payment icons. */
export const PAYMENT_METHOD = {
  CASH: 'cash',
  WEBPAY: 'webpay',
  REDCOMPRA: 'redcompra',
  SODEXO: 'sodexo',
  INGENICO: 'ingenico',
  EDENRED: 'edenred',
  DATAFONO: 'datafono',
  CARD: 'card',
  AMEX: 'amex',
  DISCOVERY: 'discovery',
  MASTERCARD: 'mastercard',
  VISA: 'visa',
  PAYMENT_CARD: 'payment_card',
  PAYPAL: 'paypal',
  ADD_CARD: 'addCard',
  BIZUM: 'bizum',
  APPLEPAY: 'apple_pay',
  MERCADO_PAGO: 'mercado_pago',
  SINPE_MOVIL: 'sinpe_movil',
  DIRECT_CLICK_TO_PAY: 'direct_click_to_pay',
} as const;

export type PaymentIconName = (typeof PAYMENT_METHOD)[keyof typeof PAYMENT_METHOD];

/** The brands of saved cards, as the back end names them. */
export const CREDIT_CARDS_KINDS = {
  AMERICAN_EXPRESS: 'AmericanExpress',
  DISCOVERY: 'Discovery',
  MASTERCARD: 'MasterCard',
  UNKNOWN: 'Unknown',
  VISA: 'Visa',
  REDCOMPRA: 'RedCompra',
} as const;

/** A payment method or a saved card, as the screens show it. */
export interface PaymentMethodDescriptor {
  key: string;
  name: string;
  /** Missing for a card of an unknown brand. */
  iconName?: PaymentIconName;
  isOnline: boolean;
  isSelected: boolean;
  /** The cart's coupon requires another method. */
  isDisabled?: boolean;
  /** A saved card's id and brand. */
  id?: number;
  kind?: string;
}

export interface MethodOptions {
  isPickUp?: boolean;
  isSelected?: boolean;
  isMember?: boolean;
}

type Look = [name: () => string, icon: PaymentIconName];

const CARD_ICONS = new Map<string, PaymentIconName>([
  [CREDIT_CARDS_KINDS.AMERICAN_EXPRESS, 'amex'],
  [CREDIT_CARDS_KINDS.DISCOVERY, 'discovery'],
  [CREDIT_CARDS_KINDS.MASTERCARD, 'mastercard'],
  [CREDIT_CARDS_KINDS.UNKNOWN, 'card'],
  [CREDIT_CARDS_KINDS.VISA, 'visa'],
  [CREDIT_CARDS_KINDS.REDCOMPRA, 'payment_card'],
]);

const getLooks = ({isPickUp, isMember}: MethodOptions): Record<Exclude<PaymentMethodKey, 'oneclick'>, Look> => ({
  cash: [strings.CASH, 'cash'],
  credit: [isPickUp ? strings.CREDIT_STORE : strings.CREDIT, 'payment_card'],
  webpay: [strings.WEBPAY, 'webpay'],
  sodexo: [strings.SODEXO, 'sodexo'],
  ingenico: [isMember ? strings.INGENICO : strings.GUEST_INGENICO, 'ingenico'],
  paypal: [strings.PAYPAL, 'paypal'],
  powertranz: isMember ? [strings.POWERTRANZ, 'card'] : [strings.POWERTRANZ_GUEST, 'payment_card'],
  bizum: [strings.BIZUM, 'bizum'],
  apple_pay: [strings.APPLE_PAY, 'apple_pay'],
  mercado_pago: [strings.MERCADO_PAGO, 'mercado_pago'],
  sinpe_movil: [strings.SINPE_MOVIL, 'sinpe_movil'],
  direct_click_to_pay: [strings.DIRECT_CLICK_TO_PAY, 'direct_click_to_pay'],
  direct_click_to_pay_edenred: [strings.EDENRED, 'edenred'],
  direct_click_to_pay_sodexo: [strings.SODEXO, 'sodexo'],
});

/** Describes a method. There is no descriptor for "oneclick", a saved card's key or an unknown key. */
export const paymentMethodData = (
  key: string | null | undefined,
  options: MethodOptions = {},
): PaymentMethodDescriptor | undefined => {
  if (!isKnownMethod(key) || key === PAYMENT_METHODS.ONECLICK) return undefined;
  const [name, iconName] = getLooks(options)[key];
  return {key, name: name(), iconName, isOnline: isOnlineMethod(key), isSelected: options.isSelected ?? false};
};

/** Describes a saved card. */
export const paymentMethodDataForCards = (
  {id, lastDigits, kind}: Card,
  isSelected = false,
): PaymentMethodDescriptor & Pick<Card, 'id' | 'kind'> => ({
  id,
  key: `${CARD_TYPE}${id}`,
  name: `···· ${lastDigits}`,
  iconName: CARD_ICONS.get(kind),
  isOnline: true,
  isSelected,
  kind,
});

/** The tile that adds a card. */
export const newCard: PaymentMethodDescriptor = {
  key: CARD_TYPE,
  name: strings.ADD_CARD(),
  iconName: PAYMENT_METHOD.ADD_CARD,
  isOnline: true,
  isSelected: false,
};

const {CASH, CREDIT, INGENICO, MERCADO_PAGO, DIRECT_CLICK_TO_PAY} = PAYMENT_METHODS;
const NAMED_METHODS: readonly string[] = [CASH, CREDIT, INGENICO, MERCADO_PAGO, DIRECT_CLICK_TO_PAY];

/** Whether a method's icon needs the name beside it to be understood. */
export const shouldShowBrandText = (key: string): boolean => NAMED_METHODS.includes(key);
