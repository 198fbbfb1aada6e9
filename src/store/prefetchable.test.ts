import {prefetchable} from './prefetchable';
import {noteSessionChange} from './sessionChanges';

const setUp = () => {
  const send = jest.fn(async (store?: number) => `menu ${store}`);
  return {send, getMenu: prefetchable(send)};
};

afterEach(() => jest.useRealTimers());

it.each([1, undefined])('sends a prefetched request for %s once, for one call', async store => {
  const {send, getMenu} = setUp();
  getMenu.prefetch(store);

  expect(await getMenu(store)).toBe(`menu ${store}`);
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

  expect(await getMenu(store)).toBe(`menu ${store}`);
  expect(send).toHaveBeenCalledTimes(2);
});

it("doesn't repeat a request because its response takes long", async () => {
  jest.useFakeTimers();
  const send = jest.fn(() => new Promise(resolve => setTimeout(resolve, 30_000, 'menu')));
  const getMenu = prefetchable(send);
  getMenu.prefetch();
  await jest.advanceTimersByTimeAsync(20_000);

  const response = getMenu();
  await jest.advanceTimersByTimeAsync(10_000);
  expect(await response).toBe('menu');
  expect(send).toHaveBeenCalledTimes(1);
});
