import store, {neighbours} from '@/store';

import {until} from '../../../test/until';

const {menu} = neighbours;

it('finishes start-up once the menu request ends, even when it fails', async () => {
  jest.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response('{}', {status: 500}));
  store.dispatch(menu.reloadMenu());
  expect(store.getState().menu.menuListLoading).toBe(true);
  expect(store.getState().auth.initialLoading).toBe(true);

  await until(() => {
    const {menu: state, offer} = store.getState();
    return !state.menuListLoading && !state.bannersLoading && !offer.promotionsLoading;
  });
  await store.dispatch(menu.cleanSelectedMenuItem());
  expect(store.getState().menu).toMatchObject({menuList: [], menuListLoading: false, menuListError: 'SERVER_ERROR'});
  expect(store.getState().auth.initialLoading).toBe(false);
});
