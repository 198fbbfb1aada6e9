import {until} from '@test/until';
import {withFreshApp} from '@test/withApp';

const app = withFreshApp();

it('ends the initial loading once the menu requests have ended, even when they fail', async () => {
  const {store, creators, control} = app;
  await control.force({status: 500, times: 0});
  store.dispatch(creators.menu.reloadMenu());
  expect(store.getState().menu.menuListLoading).toBe(true);
  expect(store.getState().auth.initialLoading).toBe(true);

  await until(() => {
    const {menu: state, offer} = store.getState();
    return !state.menuListLoading && !offer.promotionsLoading;
  });
  await store.dispatch(creators.menu.cleanSelectedMenuItem());
  expect(store.getState().menu).toMatchObject({menuList: [], menuListLoading: false, menuListError: 'SERVER_ERROR'});
  expect(store.getState().auth.initialLoading).toBe(false);
});

describe('while the menu is loading', () => {
  const loadAll = () => {
    const {
      store,
      creators: {menu, offer, pizza},
    } = app;
    return Promise.all([
      store.dispatch(menu.getMenu()),
      store.dispatch(offer.getPromotions()),
      store.dispatch(pizza.getIngredients()),
    ]);
  };

  it('drops the responses once the store has changed, and ends their loading', async () => {
    const {store, creators} = app;
    const menuChoice = {storeId: 12, dispatchMethod: 'in_store'} as const;
    const loading = loadAll();

    store.dispatch(creators.menu.replaceMenu([], menuChoice));

    expect((await loading).map(({problem}) => problem)).toEqual(Array(3).fill('STALE_RESPONSE'));
    expect(store.getState()).toMatchObject({
      menu: {menuList: [], menuChoice, menuListLoading: false, menuListError: null},
      offer: {promotions: [], promotionsLoading: false},
      pizza: {ingredients: [], ingredientsLoading: false},
    });
  });

  it('keeps the responses when the menu is replaced for the same store', async () => {
    const {store, creators} = app;
    const loading = loadAll();

    store.dispatch(creators.menu.replaceMenu([]));

    expect((await loading).map(({ok}) => ok)).toEqual(Array(3).fill(true));
  });
});

it('offers the variants whose crust is named only after the menu has arrived', async () => {
  const {store, creators, control} = app;
  const variants = [{id: 51, menuable: {size: 'medium', crust: 'sourdough'}}];
  await control.force({path: '/prices', status: 200, body: [{id: 5, menuable: {category: 'pizza'}, variants}]});
  await store.dispatch(creators.menu.getMenu());
  expect(store.getState().menu.menuList).toMatchObject([{variants: []}]);

  await control.force({status: 200, body: {translations: {crusts: {sourdough: 'Masa madre'}}}});
  await store.dispatch(creators.pizza.getPizzaVariants());

  expect(store.getState().menu.menuList).toMatchObject([
    {variants: [{name: 'Mediana - Masa madre'}], selectedVariantId: 51},
  ]);
});
