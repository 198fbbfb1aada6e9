import api, {getContent} from '@/platform/api';
import {wait} from '@/platform/api/poller';
import {isRequestRefused} from '@/platform/http/problem';
import type {ApiResponse} from '@/platform/http/types';
import {API_ERROR_CODES, getResponseError} from '@/utils/errors';

import {watchSession} from '../sessionChanges';

import {awaitJob, isJobPending, type Job, NO_JOB} from './jobs';
import {getOrderBody} from './request';
import type {OrderPayload, RawOrder, RawOrdersPage} from './types';

const RETRY_PAUSE = 2000;
const ORDER_RETRIES = 3;
/** How often the last order is requested after the response to a new one was lost. */
const LOST_ORDER_RETRIES = 10;

/** It isn't known whether the order was made. */
export const UNKNOWN_ORDER: ApiResponse<RawOrder> = {ok: false, problem: 'UNKNOWN_ERROR'};

/** The back end has made no order, or none yet, and may on another try. */
const lacksOrder = (response: ApiResponse): boolean =>
  response.ok
    ? !(response.data as Partial<RawOrder> | null | undefined)?.id
    : getResponseError(response).description === API_ERROR_CODES.e1010;

/** Repeats a request after a pause while `shouldRetry` holds, also at its end. It gets the number of retries left. */
export const retry = async <Data>(
  request: () => Promise<ApiResponse<Data>>,
  count: number,
  shouldRetry = (response: ApiResponse<Data>, left: number): boolean => left > 0 && lacksOrder(response),
): Promise<ApiResponse<Data>> => {
  for (let left = count; ; left--) {
    const response = await request();
    if (!shouldRetry(response, left)) return response;
    await wait(RETRY_PAUSE);
    if (!shouldRetry(response, left)) return response;
  }
};

const postOrderRequest = (payload: OrderPayload) => api.post<Job>('/orders', getOrderBody(payload));

/** The customer's last order; null without any, and undefined if that isn't known. */
export const getFormerOrder = async (): Promise<RawOrder | null | undefined> => {
  const response = await getLastOrder();
  if (response.ok) return response.data;
  // Any other failure doesn't tell, not even a proxy's 404 page: an old order would later pass for the new one.
  return response.status === 404 && response.problem === 'CLIENT_ERROR' ? null : undefined;
};

/** In milliseconds since the epoch; 0 without an order, and NaN if that isn't known. */
export const getOrderTime = (order?: RawOrder | null): number =>
  order === null ? 0 : Date.parse(order?.created_at ?? '');

/** Without a final response, the customer's last order tells whether this one was made after all. */
const findNewOrder = async (
  response: ApiResponse<RawOrder>,
  former: RawOrder | null | undefined,
): Promise<ApiResponse<RawOrder>> => {
  if (former === undefined) return UNKNOWN_ORDER;
  const isNew = ({ok, data}: ApiResponse<RawOrder>) => ok && getOrderTime(data) > getOrderTime(former);
  const last = await retry(getLastOrder, LOST_ORDER_RETRIES, (found, left) => left > 0 && !isNew(found));
  if (isNew(last)) return last;
  return isJobPending(last) ? UNKNOWN_ORDER : response;
};

interface OrderOptions {
  /** The customer's last order before this one. */
  former?: Promise<RawOrder | null | undefined>;
  /** Whether the customer still expects the order. The phone may have suspended the app for hours. */
  isWanted?: () => boolean;
}

/** Posts the order again only when it is certain that none was made. A job that still runs is polled further. */
export const createOrder = async (
  payload: OrderPayload,
  {former, isWanted = () => true}: OrderOptions = {},
): Promise<ApiResponse<RawOrder>> => {
  const hasSessionChanged = watchSession();
  let runningJob: Job | null = null;

  const attempt = async (): Promise<ApiResponse<RawOrder>> => {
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
    // After a change of session, the request would carry the next customer's token.
    (current, left) => left > 0 && !hasSessionChanged() && (runningJob !== null || (isWanted() && lacksOrder(current))),
  );
  // Once there is a job, a refusal is only that of a poll.
  const hasNoJob = () => !runningJob && isRequestRefused(response);
  return isJobPending(response) && !hasNoJob() && !hasSessionChanged()
    ? findNewOrder(response, await former)
    : response;
};

export const getActiveOrders = () => getContent<RawOrder[]>('/orders/active');

/** Has data only if the customer has an active order. */
export const getLastActiveOrder = () => api.get<RawOrder>('/orders/active_order');

export const getOrders = (page = 1) => getContent<RawOrdersPage>('/orders', {page});

export const getLastOrder = () => getContent<RawOrder>('/orders/last');

/** The customer's order, null if there is none, or undefined if a request has failed. */
export const findOrder = async (id: number): Promise<RawOrder | null | undefined> => {
  const last = await getFormerOrder();
  if (!last || last.id === id) return last;
  // They have ordered again since.
  const [active, past] = await Promise.all([getActiveOrders(), getOrders()]);
  if (!active.ok || !past.ok) return undefined;
  return [...(active.data ?? []), ...(past.data?.page ?? [])].find(order => order.id === id) ?? null;
};
