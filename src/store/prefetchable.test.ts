import {prefetchable} from './prefetchable';
import {noteSessionChange} from './sessionChanges';

const setUp = () => {
  const send = jest.fn(async (store?: number) => ({ok: true, data: `menu ${store}`}));
  return {send, getMenu: prefetchable(send)};
};

afterEach(() => jest.useRealTimers());

it.each([1, undefined])('sends a prefetched request for %s once, for one call', async store => {
  const {send, getMenu} = setUp();
  getMenu.prefetch(store);

  expect(await getMenu(store)).toEqual({ok: true, data: `menu ${store}`});
  expect(send).toHaveBeenCalledTimes(1);
  await getMenu(store);
  expect(send).toHaveBeenCalledTimes(2);
});

it.each([
  ['other arguments', () => {}, 2],
  ['another customer', noteSessionChange, 1],
  ['a later visit', () => jest.advanceTimersByTimeAsync(60_000), 1],
])("doesn't use the response for %s", async (_name, change, store) => {
  jest.useFakeTimers();
  const {send, getMenu} = setUp();
  getMenu.prefetch(1);
  await change();

  expect(await getMenu(store)).toEqual({ok: true, data: `menu ${store}`});
  expect(send).toHaveBeenCalledTimes(2);
});

it.each([
  ['still on its way', true, 20_000, 1],
  ['there at last', true, 35_000, 1],
  ['a failure', false, 35_000, 2],
])('repeats a slow request only if it has failed: %s', async (_name, ok, waited, requests) => {
  jest.useFakeTimers();
  const send = jest.fn(() => new Promise<{ok: boolean}>(resolve => setTimeout(resolve, 30_000, {ok})));
  const getMenu = prefetchable(send);
  getMenu.prefetch();
  await jest.advanceTimersByTimeAsync(waited);

  void getMenu();
  expect(send).toHaveBeenCalledTimes(requests);
});
