import {withApp} from '../../test/withApp';

import {actionsOf} from './actionsOf';
import {actions as authActions} from './auth/actionTypes';
import {actions} from './menu/actions';
import type {MenuItem} from './menu/types';
import nav from './nav/actions';
import {createActionTypes, createSliceReducer} from './slice';
import type {ApiResponse, Request, RootState} from './types';

const {fetching, set} = actionsOf<RootState['menu']>();

let app: Awaited<ReturnType<typeof withApp>>;

beforeAll(async () => {
  app = await withApp();
});

afterAll(() => app.close());

type Changes = Partial<Request<undefined, number[], MenuItem[]>>;

const success = (...data: number[]): ApiResponse<number[]> => ({ok: true, status: 200, problem: null, data});
const failure: ApiResponse<number[]> = {ok: false, status: 500, problem: 'SERVER_ERROR'};
const toMenu = (ids: number[]) => ids.map(id => ({id}) as MenuItem);
const menu = () => app.store.getState().menu;

/** Starts a request that stays open until `respond` is called. */
const start = (changes: Changes = {}) => {
  const hooks = {withPostSuccess: jest.fn(), withPostFailure: jest.fn()};
  let resolve: (response: ApiResponse<number[]>) => void;
  const result = app.store.dispatch(
    fetching<undefined, number[], typeof actions.GET_MENU_BY_MENU_ID>({
      type: actions.GET_MENU_BY_MENU_ID,
      service: () => new Promise(done => (resolve = done)),
      successSelector: ({data}) => toMenu(data ?? []),
      injections: hooks,
      ...changes,
    }),
  );
  const respond = (response: ApiResponse<number[]>) => {
    resolve?.(response);
    return result;
  };
  return {respond, ...hooks};
};

beforeEach(() => start().respond(success(1)));

it('stores the selected part of a successful response', async () => {
  const {respond} = start();
  expect(menu()).toMatchObject({menuListLoading: true});

  expect(await respond(success(2))).toEqual(success(2));
  expect(menu()).toMatchObject({menuList: [{id: 2}], menuListLoading: false, menuListError: null});
});

it.each<[string, Changes, ApiResponse<number[]>, string]>([
  ['an error response', {}, failure, 'SERVER_ERROR'],
  ['a response of another shape', {}, {ok: true, problem: null, data: 7 as never}, 'UNKNOWN_ERROR'],
  ['a service that throws', {service: () => Promise.reject(new Error('no token'))}, failure, 'UNKNOWN_ERROR'],
])('ends the loading after %s and keeps the old value', async (_, changes, response, problem) => {
  const {respond, withPostFailure} = start(changes);

  expect(await respond(response)).toMatchObject({ok: false, problem});
  expect(withPostFailure).toHaveBeenCalledTimes(1);
  expect(menu()).toMatchObject({menuList: [{id: 1}], menuListLoading: false, menuListError: problem});
});

describe('a response that comes too late', () => {
  it('leaves the loading flag to the newer request', async () => {
    const [older, newer] = [start({latest: true}), start({latest: true})];

    expect(await older.respond(success(2))).toEqual({ok: false, problem: 'STALE_RESPONSE'});
    expect(menu()).toMatchObject({menuList: [{id: 1}], menuListLoading: true});

    await newer.respond(success(3));
    expect(menu()).toMatchObject({menuList: [{id: 3}], menuListLoading: false});
    expect(older.withPostSuccess).not.toHaveBeenCalled();
  });

  it('is kept by `inOrder` until a newer one has arrived, so that slow polls still update', async () => {
    const [first, second, third] = [start({inOrder: true}), start({inOrder: true}), start({inOrder: true})];

    await first.respond(success(2));
    expect(menu().menuList).toEqual([{id: 2}]);

    await third.respond(success(4));
    await second.respond(success(3));
    expect(menu()).toMatchObject({menuList: [{id: 4}], menuListLoading: false});
  });

  it("doesn't hide that the newer request failed", async () => {
    const [older, newer] = [start({latest: true}), start({latest: true})];
    await newer.respond(failure);
    await older.respond(success(2));

    expect(menu()).toMatchObject({menuList: [{id: 1}], menuListLoading: false, menuListError: 'SERVER_ERROR'});
  });

  it.each<[string, Changes, ApiResponse<number[]>]>([
    ['a success for the previous customer', {perCustomer: true}, success(2)],
    ['a failure for the previous customer', {perCustomer: true}, failure],
    ['one that its own rule calls stale', {isStale: () => true}, success(2)],
  ])('only ends the loading: %s', async (_, changes, response) => {
    const {respond, withPostSuccess, withPostFailure} = start(changes);
    app.auth.authService.setGuestToken('another customer');
    await respond(response);

    expect(menu()).toMatchObject({menuList: [{id: 1}], menuListLoading: false, menuListError: null});
    expect(withPostSuccess).not.toHaveBeenCalled();
    expect(withPostFailure).not.toHaveBeenCalled();
  });
});

// Never called: the type check fails as soon as one of these compiles.
export const mistakes = (type: string, service: (id: number) => Promise<ApiResponse<string>>) => [
  // @ts-expect-error: a misspelt key in the table
  createSliceReducer({menuList: []}, createActionTypes('@@MENU', {}, {CONFIRM_MENU: 'menuLst'})),
  // @ts-expect-error: another slice's action type
  set(authActions.UPDATE_CARDS, []),
  // @ts-expect-error: an action type without a key
  set(authActions.UPDATE_CONFIRMED_POINTS, 1),
  // @ts-expect-error: a value that doesn't fit the type's key
  set(actions.CONFIRM_MENU, 'none'),
  // @ts-expect-error: a hand-made action
  app.store.dispatch({type, target: 'menuList', payload: []}),
  // @ts-expect-error: a mere string, whose key isn't known
  fetching({type, service, payload: 1, successSelector: () => []}),
  // @ts-expect-error: a selector of the wrong type
  fetching({type: actions.GET_MENU_BY_MENU_ID, service, payload: 1, successSelector: ({data}) => data}),
  // @ts-expect-error: raw data that doesn't fit the type's key
  fetching({type: actions.GET_MENU_BY_MENU_ID, service, payload: 1}),
  // @ts-expect-error: no payload for a service that needs one
  fetching({type: actions.GET_MENU_BY_MENU_ID, service, successSelector: () => []}),
  // @ts-expect-error: a route without its parameters
  nav.navigate('CodeVerification'),
];
