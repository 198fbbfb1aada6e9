import type {ApiResponse} from '../http/types';

import {poll, singlePoll} from './poller';

const started: ApiResponse<{token: string}> = {ok: true, status: 200, problem: null, data: {token: 'job'}};
const pending: ApiResponse = {ok: true, status: 204, problem: null, data: null};
const done: ApiResponse = {ok: true, status: 200, problem: null, data: {id: 1}};
const refused: ApiResponse = {ok: false, status: 422, problem: 'CLIENT_ERROR', data: {code: 1010}};
const lost: ApiResponse = {ok: false, problem: 'NETWORK_ERROR'};

const respondingWith = (...responses: ApiResponse[]) => {
  const followUp = jest.fn(async (_: unknown) => responses.shift() ?? pending);
  return followUp;
};

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('polls a second after each pending response, until the job is done', async () => {
  const followUp = respondingWith(pending, pending, done);
  const result = poll(Promise.resolve(started), followUp);

  await jest.advanceTimersByTimeAsync(999);
  expect(followUp).toHaveBeenCalledTimes(1);
  expect(followUp).toHaveBeenCalledWith({token: 'job'});
  await jest.advanceTimersByTimeAsync(1001);

  expect(await result).toBe(done);
  expect(followUp).toHaveBeenCalledTimes(3);
});

it.each([
  ['the empty response', true, pending],
  ['a failure', false, {ok: false}],
])('ends with %s when the job outlasts the deadline', async (_, keepEmpty, expected) => {
  const followUp = respondingWith();
  const result = poll(Promise.resolve(started), followUp, undefined, undefined, keepEmpty);

  await jest.advanceTimersByTimeAsync(25000);

  expect(await result).toEqual(expected);
  expect(followUp).toHaveBeenCalledTimes(26);
});

it.each([
  ['a refused start', refused, respondingWith(), refused, 0],
  ['a start without follow-up', started, undefined, started, 0],
  ['a refused job', started, respondingWith(refused), refused, 1],
  ['a lost connection', started, respondingWith(lost), lost, 1],
])('returns %s unchanged', async (_, first, followUp, expected, calls) => {
  expect(await poll(Promise.resolve(first), followUp)).toBe(expected);
  expect(followUp?.mock.calls.length ?? 0).toBe(calls);
});

it("doesn't wait between requests when the interval is null", async () => {
  const result = singlePoll(respondingWith(pending, pending, done), {token: 'job'}, {interval: null});

  await jest.advanceTimersByTimeAsync(2);

  expect(await result).toBe(done);
});

it('fails when polling cannot start, and returns the failure when it breaks off', async () => {
  const broken = new Error('broken');
  const cannotStart = () => {
    throw broken;
  };

  await expect(poll(Promise.resolve(started), cannotStart)).rejects.toBe(broken);
  await expect(poll(Promise.reject(broken), respondingWith())).rejects.toBe(broken);
  expect(await poll(Promise.resolve(started), () => Promise.reject(broken))).toBe(broken);
});
