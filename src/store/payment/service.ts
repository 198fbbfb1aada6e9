import api from '@/platform/api';
import {path} from '@/platform/http/url';
import {storage} from '@/platform/storage';
import {type SnakeKeys, snakeKeys} from '@/utils/keys';

import {awaitJob, runJob} from '../order/jobs';

import {INGENICO_ONECLICK} from './methods';
import type {OnlinePayment} from './types';

const KEY = '@Payment:paymentMethod';

/** The selected payment method, kept until the customer logs out. */
export const paymentMethodStorage = {
  setPaymentMethod: (method: string | null) => storage.set(KEY, method),
  getPaymentMethod: () => storage.get<string>(KEY),
  cleanLocalStorage: () => storage.remove(KEY),
};

/** A bank can take this long to charge a card. */
const CHARGE_DEADLINE = 100_000;

interface ForOrder {
  orderId: number;
}

interface PowertranzPayment extends ForOrder {
  cardId?: string | null;
  creditCardCode?: string;
  cardNumber?: string;
  /** YYMM. */
  expiration?: string;
  guest?: boolean;
}

type RawPayment = SnakeKeys<OnlinePayment>;

const runPaymentJob = (url: string, body?: unknown) => runJob<RawPayment>(api.post(url, body));
const runChargeJob = (url: string, body?: unknown) => runJob<RawPayment>(api.post(url, body), CHARGE_DEADLINE);

export const onlineStartPayment = ({orderId, paymentMethod}: ForOrder & {paymentMethod: string}) =>
  runPaymentJob(path`/orders/${orderId}/payments/${paymentMethod}`);

/** The token names the job that ends the payment. */
export const onlineConfirm = (token: string) => awaitJob<RawPayment>({token}, CHARGE_DEADLINE);

export const ingenicoStartPayment = ({
  orderId,
  requestBody,
  cardId,
}: ForOrder & {requestBody: object; cardId?: string | null}) =>
  api.post<RawPayment>(
    path`/orders/${orderId}/payments/ingenico/` + (cardId ? INGENICO_ONECLICK : ''),
    snakeKeys(requestBody),
  );

/** This gateway takes its body in camelCase. */
export const c2pStartPayment = ({orderId, requestBody}: ForOrder & {requestBody: object}) =>
  runPaymentJob(path`/orders/${orderId}/payments/direct_click_to_pay`, requestBody);

export const cardStartPayment = ({orderId, cardId}: ForOrder & {cardId: string}) =>
  runChargeJob(path`/orders/${orderId}/payments/oneclick`, {card_id: cardId});

export const applePayStartPayment = ({orderId}: ForOrder) => runPaymentJob(path`/orders/${orderId}/payments/apple_pay`);

export const powertranzStartPayment = ({
  orderId,
  cardId,
  creditCardCode,
  cardNumber,
  expiration,
  guest,
}: PowertranzPayment) =>
  runPaymentJob(path`/orders/${orderId}/payments/powertranz`, {
    ...(guest || !cardId ? {card_number: cardNumber, expiration} : {card_id: cardId}),
    cvc: creditCardCode,
  });

export const mercadoPagoConfirmPayment = ({orderId, formData}: ForOrder & {formData: unknown}) =>
  runChargeJob(path`/orders/${orderId}/payments/mercado_pago`, formData);

export const sinpeMovilConfirmPayment = ({orderId, identificationNumber}: ForOrder & {identificationNumber: string}) =>
  runChargeJob(
    path`/orders/${orderId}/payments/sinpe_movil/notification?client_id=${identificationNumber}&source_news=webhooks&reference_id=-1`,
  );
