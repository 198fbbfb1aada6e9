import api, {getContent, headers} from '@/platform/api';
import {singlePoll, wait} from '@/platform/api/poller';
import {isSessionRefused} from '@/platform/http/problem';
import type {ApiResponse} from '@/platform/http/types';
import {path} from '@/platform/http/url';
import {API_ERROR_CODES, getResponseError} from '@/utils/errors';
import {type SnakeKeys, snakeKeys} from '@/utils/keys';

import {INGENICO_ONECLICK} from '../payment/methods';
import type {OnlinePayment} from '../payment/types';
import {watchSession} from '../sessionChanges';

import {getOrderBody} from './request';
import type {OrderPayload, RawOrder, RawOrdersPage} from './types';

const RETRY_PAUSE = 2000;
const ORDER_RETRIES = 3;
/** A bank can take this long to charge a card. */
const CHARGE_DEADLINE = 100_000;
/** How often the last order is requested after the response to a new one was lost. */
const LOST_ORDER_RETRIES = 10;
const NO_JOB = {ok: false, problem: 'UNKNOWN_ERROR'} as const;

/** It isn't known whether the order was made. */
export const UNKNOWN_ORDER: ApiResponse<RawOrder> = {ok: false, problem: 'UNKNOWN_ERROR'};

/** Work that the back end goes on with after it has responded. */
interface Job {
  token: string;
}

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

const getOrderJob = <Result>({token}: Job) =>
  api.get<Result>('/orders_job', undefined, {headers: {[headers.JOB_AUTH]: token}});

/**
 * A poll that was lost, cut off or refused with the session says nothing about the job, which may still create the order
 * or charge the card. Only the back end's own refusal means that it has failed.
 */
export const isJobPending = (response: ApiResponse): boolean => {
  if (response.ok) return !response.data;
  if (isSessionRefused(response)) return true;
  return response.problem !== 'CLIENT_ERROR' && !getResponseError({data: response.data}).code;
};

const awaitJob = <Result>(job: Job, deadline?: number) =>
  singlePoll(getOrderJob<Result>, job, {isPending: isJobPending, deadline});

const runJob = async <Result>(request: Promise<ApiResponse<Job>>, deadline?: number): Promise<ApiResponse<Result>> => {
  const started = await request;
  if (!started.ok) return started;
  return started.data?.token ? awaitJob(started.data, deadline) : NO_JOB;
};

/** The back end has made no order, or none yet, and may on another try. */
const lacksOrder = (response: ApiResponse): boolean =>
  response.ok
    ? !(response.data as Partial<RawOrder> | null | undefined)?.id
    : getResponseError(response).description === API_ERROR_CODES.e1010;

/** Repeats a request after a pause while `shouldRetry` holds, which gets the number of retries left. */
export const retry = async <Data>(
  request: () => Promise<ApiResponse<Data>>,
  count: number,
  shouldRetry = (response: ApiResponse<Data>, left: number): boolean => left > 0 && lacksOrder(response),
): Promise<ApiResponse<Data>> => {
  for (let left = count; ; left--) {
    const response = await request();
    if (!shouldRetry(response, left)) return response;
    await wait(RETRY_PAUSE);
  }
};

const postOrderRequest = (payload: OrderPayload) => api.post<Job>('/orders', getOrderBody(payload));

/** The customer's last order; null without any, and undefined if that isn't known. */
export const getFormerOrder = async (): Promise<RawOrder | null | undefined> => {
  const response = await getLastOrder();
  if (response.ok) return response.data;
  return response.problem === 'CLIENT_ERROR' && !isSessionRefused(response) ? null : undefined;
};

/** Without a final response, the customer's last order tells whether this one was made after all. */
const findNewOrder = async (
  response: ApiResponse<RawOrder>,
  former: RawOrder | null | undefined,
): Promise<ApiResponse<RawOrder>> => {
  if (former === undefined) return UNKNOWN_ORDER;
  const formerTime = former ? Date.parse(former.created_at) : 0;
  const isNew = ({ok, data}: ApiResponse<RawOrder>) => ok && Date.parse(data?.created_at ?? '') > formerTime;
  const last = await retry(getLastOrder, LOST_ORDER_RETRIES, (found, left) => left > 0 && !isNew(found));
  if (isNew(last)) return last;
  return isJobPending(last) ? UNKNOWN_ORDER : response;
};

/**
 * Posts the order again only when it is certain that none was made. A job that still runs is polled further. `former` is
 * the customer's last order before this one.
 */
export const createOrder = async (
  payload: OrderPayload,
  former?: Promise<RawOrder | null | undefined>,
): Promise<ApiResponse<RawOrder>> => {
  const hasSessionChanged = watchSession();
  let runningJob: Job | null = null;

  const attempt = async (): Promise<ApiResponse<RawOrder>> => {
    // The request would carry the next customer's token.
    if (hasSessionChanged()) return NO_JOB;
    if (!runningJob) {
      const started = await postOrderRequest(payload);
      if (!started.ok) return started;
      if (!started.data?.token) return NO_JOB;
      runningJob = started.data;
    }
    const response = await awaitJob<RawOrder>(runningJob);
    if (!isJobPending(response)) runningJob = null;
    return response;
  };

  const response = await retry(
    attempt,
    ORDER_RETRIES,
    (current, left) => left > 0 && !hasSessionChanged() && (runningJob !== null || lacksOrder(current)),
  );
  return isJobPending(response) && !hasSessionChanged() ? findNewOrder(response, await former) : response;
};

export const getActiveOrders = () => getContent<RawOrder[]>('/orders/active');

/** Has data only if the customer has an active order. */
export const getLastActiveOrder = () => api.get<RawOrder>('/orders/active_order');

export const getOrders = (page = 1) => getContent<RawOrdersPage>('/orders', {page});

export const getLastOrder = () => getContent<RawOrder>('/orders/last');

/** The customer's order, null if there is none, or undefined if a request has failed. */
export const findOrder = async (id: number): Promise<RawOrder | null | undefined> => {
  const last = await getLastOrder();
  if (!last.ok || last.data?.id === id) return last.ok ? last.data : undefined;
  // They have ordered again since.
  const [active, past] = await Promise.all([getActiveOrders(), getOrders()]);
  if (!active.ok || !past.ok) return undefined;
  return [...(active.data ?? []), ...(past.data?.page ?? [])].find(order => order.id === id) ?? null;
};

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
