import {until} from '../../../test/until';
import {withApp} from '../../../test/withApp';

let app: Awaited<ReturnType<typeof withApp>>;

beforeAll(async () => {
  app = await withApp();
});

afterAll(() => app.close());

it('ends the initial loading once the menu requests have ended, even when they fail', async () => {
  const {store, creators, control} = app;
  await control.force({status: 500, times: 0});
  store.dispatch(creators.menu.reloadMenu());
  expect(store.getState().menu.menuListLoading).toBe(true);
  expect(store.getState().auth.initialLoading).toBe(true);

  await until(() => {
    const {menu: state, offer} = store.getState();
    return !state.menuListLoading && !state.bannersLoading && !offer.promotionsLoading;
  });
  await store.dispatch(creators.menu.cleanSelectedMenuItem());
  expect(store.getState().menu).toMatchObject({menuList: [], menuListLoading: false, menuListError: 'SERVER_ERROR'});
  expect(store.getState().auth.initialLoading).toBe(false);
});
