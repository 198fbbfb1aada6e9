import api, {headers} from '@/platform/api';
import {singlePoll} from '@/platform/api/poller';
import {isSessionRefused} from '@/platform/http/problem';
import type {ApiResponse} from '@/platform/http/types';
import {getResponseError} from '@/utils/errors';

/** Work that the back end goes on with after it has responded. */
export interface Job {
  token: string;
}

export const NO_JOB = {ok: false, problem: 'UNKNOWN_ERROR'} as const;

const getOrderJob = <Result>({token}: Job) =>
  api.get<Result>('/orders_job', undefined, {headers: {[headers.JOB_AUTH]: token}});

/**
 * A poll that was lost, cut off or refused with the session says nothing about the job, which may still create the order
 * or charge the card. Only the back end's own refusal, which has a code, means that it has failed.
 */
export const isJobPending = (response: ApiResponse): boolean => {
  if (response.ok) return !response.data;
  return isSessionRefused(response) || !getResponseError({data: response.data}).code;
};

export const awaitJob = <Result>(job: Job, deadline?: number) =>
  singlePoll(getOrderJob<Result>, job, {isPending: isJobPending, deadline});

export const runJob = async <Result>(
  request: Promise<ApiResponse<Job>>,
  deadline?: number,
): Promise<ApiResponse<Result>> => {
  const started = await request;
  if (!started.ok) return started;
  return started.data?.token ? awaitJob(started.data, deadline) : NO_JOB;
};
