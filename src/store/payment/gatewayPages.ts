import {buildValue} from '@/config/build';
import type {WebSource} from '@/platform/Web.types';
import {removeNumbers} from '@/utils/format';
import {escapeHtml} from '@/utils/html';
import {getQueryParams, getUrlPath, isUnderUrl, withoutFragment} from '@/utils/urls';

import {isKnownMethod, PAYMENT_ACTIONS, type PaymentMethodKey} from './methods';
import {getPaymentBrickHTML, PAYMENT_BRICK_BASE_URL} from './paymentBrick';
import type {OnlinePayment} from './types';

/** The URL that a gateway returns to, or the form data that its page posts. */
export type GatewayResult = string | Record<string, unknown>;

/** How a method's page is loaded, and how its result is read. */
export interface GatewayPage {
  /** Missing where the payment's start hands over the page itself. */
  source?: (payment: OnlinePayment) => WebSource;
  isSuccesfullPayment: (result: GatewayResult) => boolean;
  /** What the confirmation needs of the result. */
  confirmData: (result: GatewayResult) => GatewayResult | undefined;
}

const FIREBASE_DOMAINS = buildValue('BANK_APP_HOSTS')
  .split(',')
  .flatMap(host => (host.trim() ? `https://${host.trim()}` : []));

/** Whether a URL is a bank's or wallet's app link, which the system opens rather than the web view. */
export const isFirebaseDynamicLink = (url: string): boolean => FIREBASE_DOMAINS.some(base => isUnderUrl(url, base));

/** A page that posts the token to the gateway as soon as it has loaded. */
export const onlinePaymentUrl = (url = '', token = ''): string =>
  `<!DOCTYPE html><html><body onload="document.forms[0].submit()"><form method="POST" action="${escapeHtml(url)}">` +
  `<input type="hidden" name="token_ws" value="${escapeHtml(token)}"></form></body></html>`;

/** The first path segment of a return URL: one of `PAYMENT_ACTIONS`. */
export const getReturnAction = (url: string): string | undefined => getUrlPath(withoutFragment(url))[0];

const asUrl = (result: GatewayResult) => (typeof result === 'string' ? result : '');

const readQuery = (result: GatewayResult, key: string) => {
  const value = getQueryParams(asUrl(result))[key];
  return typeof value === 'string' ? value : undefined;
};

const tokenReturn: GatewayPage = {
  isSuccesfullPayment: result => asUrl(result).includes('token'),
  confirmData: result => readQuery(result, 'token'),
};

const tokenPage: GatewayPage = {...tokenReturn, source: ({url, token}) => ({html: onlinePaymentUrl(url, token)})};

type PaidWithoutPage = 'cash' | 'credit' | 'oneclick' | 'sinpe_movil';

const GATEWAY_PAGES: Record<Exclude<PaymentMethodKey, PaidWithoutPage>, GatewayPage> &
  Partial<Record<PaidWithoutPage, undefined>> = {
  webpay: tokenPage,
  bizum: tokenPage,
  apple_pay: tokenPage,
  direct_click_to_pay: tokenPage,
  direct_click_to_pay_edenred: tokenPage,
  direct_click_to_pay_sodexo: tokenPage,
  powertranz: tokenReturn,
  paypal: {
    ...tokenReturn,
    source: ({approveUrl = ''}) => ({html: onlinePaymentUrl(approveUrl, readQuery(approveUrl, 'token'))}),
  },
  sodexo: {
    ...tokenReturn,
    source: ({url = ''}) => ({uri: url}),
    isSuccesfullPayment: result => Boolean(readQuery(result, 'referenceId') && readQuery(result, 'orderId')),
  },
  ingenico: {
    source: ({status, htmlAnswer = '', paymentUrl = ''}) =>
      status === 'secure_validation' ? {html: htmlAnswer} : {uri: paymentUrl},
    isSuccesfullPayment: result => getReturnAction(asUrl(result)) === PAYMENT_ACTIONS.ACCEPT,
    confirmData: () => undefined,
  },
  mercado_pago: {
    source: ({amount = 0, bin}) => ({html: getPaymentBrickHTML(amount, bin), baseUrl: PAYMENT_BRICK_BASE_URL}),
    isSuccesfullPayment: result => typeof result !== 'string' && Boolean(result.token),
    confirmData: result => result,
  },
};

/** The page of a method or a saved card; none for those that are paid without one. */
export const getGatewayPage = (method?: string | null): GatewayPage | undefined => {
  const key = removeNumbers(method ?? '');
  return isKnownMethod(key) ? GATEWAY_PAGES[key] : undefined;
};
