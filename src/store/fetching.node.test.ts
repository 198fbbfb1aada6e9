import {withApp} from '../../test/withApp';

import type {ApiResponse, FetchingAction} from './types';

let app: Awaited<ReturnType<typeof withApp>>;

beforeAll(async () => {
  app = await withApp();
});

afterAll(() => app.close());

const good: ApiResponse<number[]> = {ok: true, status: 200, problem: null, data: [1, 2]};

const request = (changes: Partial<FetchingAction<undefined, number[]>> = {}) => {
  const withPostFailure = jest.fn();
  const action = {type: '@@MENU/GET_BANNERS', target: 'banners', service: async () => good, ...changes};
  const result = app.store.dispatch({...action, injections: {withPostFailure, ...action.injections}});
  return {result, withPostFailure};
};

it('stores the selected part of a successful response', async () => {
  const {result} = request({successSelector: ({data}) => data?.length});
  expect(app.store.getState().menu).toMatchObject({bannersLoading: true});

  expect(await result).toBe(good);
  expect(app.store.getState().menu).toMatchObject({banners: 2, bannersLoading: false, bannersError: null});
});

it.each<[string, Partial<FetchingAction<undefined, number[]>>, string]>([
  ['a refusal', {service: async () => ({ok: false, status: 500, problem: 'SERVER_ERROR'})}, 'SERVER_ERROR'],
  ['an answer of another shape', {successSelector: ({data}) => (data as never as Date).getTime()}, 'UNKNOWN_ERROR'],
  ['a service that breaks off', {service: () => Promise.reject(new Error('no token'))}, 'UNKNOWN_ERROR'],
])('stops loading after %s and keeps the old value', async (_, changes, problem) => {
  await request().result;

  const {result, withPostFailure} = request(changes);

  expect(await result).toMatchObject({ok: false, problem});
  expect(withPostFailure).toHaveBeenCalledTimes(1);
  expect(app.store.getState().menu).toMatchObject({banners: [1, 2], bannersLoading: false, bannersError: problem});
});
