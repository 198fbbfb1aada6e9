import api, {googleMapsApi} from '@/platform/api';

import {apiSetup} from './apiSetup';
import type {Dispatch} from './types';

const answer = (status: number) => new Response(status === 204 ? null : '{}', {status});

it('refreshes the session before a request and reacts to the response', async () => {
  const warnings = jest.spyOn(console, 'warn').mockImplementation(() => {});
  const fetchMock = jest.spyOn(globalThis, 'fetch').mockImplementation(async () => answer(200));
  const dispatch = jest.fn();
  const maintenance = () => {};
  const steps = {
    checkSession: jest.fn(async ({headers}: {headers: Record<string, string>}) => {
      headers.Authorization = 'Bearer renewed';
    }),
    showMaintenance: () => maintenance,
  };
  apiSetup(dispatch as unknown as Dispatch, steps);
  apiSetup(dispatch as unknown as Dispatch, steps);

  await api.get('/users/me');
  expect(steps.checkSession).toHaveBeenCalledTimes(1);
  expect(fetchMock.mock.lastCall?.[1]?.headers).toMatchObject({Authorization: 'Bearer renewed'});

  fetchMock.mockResolvedValueOnce(answer(401)).mockResolvedValueOnce(answer(401)).mockResolvedValueOnce(answer(503));
  await api.get('/users/me');
  await googleMapsApi.get('geocode/json');
  expect(warnings.mock.calls).toEqual([['Unhandled session expiration'], ['Unhandled session expiration']]);
  expect(dispatch).not.toHaveBeenCalled();

  expect(await api.get('/prices')).toMatchObject({ok: false, status: 503});
  expect(dispatch.mock.calls).toEqual([[maintenance]]);
});
