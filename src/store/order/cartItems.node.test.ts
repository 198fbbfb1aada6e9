import {giftCard} from '@test/cartLines';
import {keepMember} from '@test/session';
import {until} from '@test/until';
import {type StartedApp, withFreshApp} from '@test/withApp';

import type {SimpleDialogContent} from '../dialog/simple';
import {getCurrentRouteName} from '../nav/model';

import {descriptionIntoCartItems, orderItemsToCartItems} from './items';
import {assortmentSelector, pastOrdersSelector} from './selectors';

let {store, creators, auth} = {} as StartedApp;
const app = withFreshApp(started => ({store, creators, auth} = started));

beforeEach(async () => {
  await keepMember(auth.authService);
  await store.dispatch(creators.auth.setUp());
  await store.dispatch(creators.order.getLastOrderStore(1, 11, 'qz_delivery'));
  await store.dispatch(creators.delivery.setStore(store.getState().order.store!));
  store.dispatch(creators.nav.reset('Home'));
  await store.dispatch(creators.pizza.getPizzaVariants());
  await store.dispatch(creators.order.reloadMenuAndValidateCart());
  await store.dispatch(creators.order.getPastOrders());
});

const PRICES = '/shopping_carts/prices';

const route = () => getCurrentRouteName(store.getState().nav);
const dialogs = () => store.getState().dialog.dialogs.map(({dialogType}) => dialogType);
const lines = () => store.getState().cart.prices.items;
const ids = () => lines().map(({offerId, menuableId}) => offerId ?? menuableId);

/** Repeats one of Ana's orders, the newest by default. */
const repeat = (addToCart?: boolean, index = 0) => {
  const {orderItems} = pastOrdersSelector(store.getState())[index]!;
  const split = orderItemsToCartItems(orderItems, assortmentSelector(store.getState()));
  return store.dispatch(creators.order.repeatOrder(descriptionIntoCartItems(orderItems, split), {addToCart}));
};

/** Presses the button that replaces the cart. */
const agree = async () => {
  (store.getState().dialog.dialogs[0]!.dialogContent as SimpleDialogContent).onRejectDialog!();
  await until(() => route() === 'Cart' && !store.getState().cart.pricesLoading);
};

describe('repeating an order', () => {
  it.each([0, 1, 2, 4])(
    'orders the same products, extras and halves at the same price, and twice without a question (%i)',
    async index => {
      const {items, subtotalPrice} = pastOrdersSelector(store.getState())[index]!;
      await repeat(false, index);
      store.dispatch(creators.nav.navigate('Menu'));
      await repeat(false, index);

      expect(ids()).toEqual(items.map(({offerId, menuableId}) => offerId ?? menuableId));
      expect(store.getState().cart.prices.subtotal).toBe(subtotalPrice);
      expect([route(), dialogs()]).toEqual(['Cart', []]);
    },
  );

  it('adds the products to what is in the cart, gift cards too', async () => {
    const contents = () => lines().map(({name, quantity = 1, receiver}) => [receiver?.email ?? name, quantity]);
    const forBea = giftCard(0, 20_000);
    const forLeo = {...forBea, receiver: {name: 'Leo', email: 'leo@sandbox.test'}};
    await store.dispatch(creators.order.getPastOrders(false));
    await repeat(false, 4);
    await store.dispatch(creators.cart.addCartItem(forBea));
    for (const index of [1, 7, 0, 0]) await repeat(true, index);
    await store.dispatch(creators.order.repeatOrder([forLeo], {addToCart: true}));

    expect(contents()).toEqual([
      ['Mitades', 1],
      ['bea@sandbox.test', 1],
      ['Combo Duo', 1],
      ['Cola', 3],
      ['2x1', 1],
      ['Pepperoni', 2],
      ['Palitos', 2],
      ['leo@sandbox.test', 1],
    ]);
    expect([route(), dialogs()]).toEqual(['Menu', ['simpleDialog']]);
  });

  it('replaces other products only once the customer has agreed', async () => {
    await repeat(false, 4);
    const built = lines();
    store.dispatch(creators.nav.navigate('Menu'));
    await repeat(false, 0);
    expect([lines(), dialogs(), route()]).toEqual([built, ['simpleDialog'], 'Menu']);

    await agree();
    expect([ids(), dialogs()]).toEqual([[1103, 210, 2202], []]);
  });

  it('shows a spinner, then confirms on the menu', async () => {
    const repeated = repeat(true);
    expect(dialogs()).toEqual(['loading']);
    await repeated;
    expect([route(), dialogs()]).toEqual(['Menu', ['simpleDialog']]);
  });

  it('stays and shows the failure when pricing fails', async () => {
    await app.control.force({path: PRICES, status: 500});
    await repeat();
    expect([route(), ids(), dialogs().length]).toEqual(['Menu', [], 1]);
    expect(dialogs()).not.toContain('loading');
  });

  it('leaves no spinner behind when the response is dropped', async () => {
    const repeated = repeat();
    store.dispatch(creators.cart.clearCart());
    await repeated;
    expect([route(), dialogs()]).toEqual(['Menu', []]);
  });

  it("doesn't move a customer who has gone elsewhere", async () => {
    const repeated = repeat();
    store.dispatch(creators.nav.navigate('MyAddresses'));
    await repeated;
    expect([route(), dialogs(), ids().length]).toEqual(['MyAddresses', [], 3]);
  });
});

describe('checking the cart', () => {
  const verify = (options?: {withDialog?: boolean; reload?: boolean}) =>
    store.dispatch(creators.order.verifyCartItems(options));

  beforeEach(async () => {
    await repeat();
    await app.control.change('products', 210, {not_in_stores: [11]});
  });

  it('removes what the store no longer sells', async () => {
    expect(await verify()).toBe(false);
    await until(() => lines().length === 2);
    expect(ids()).toEqual([1103, 2202]);
  });

  it('can ask before removing it', async () => {
    expect(await verify({withDialog: true})).toBe(false);
    expect([dialogs(), ids().length]).toEqual([['blockedItems'], 3]);
  });

  it('waits for an edit that is being priced', async () => {
    await app.control.force({path: PRICES, delay_ms: 700});
    void store.dispatch(creators.cart.removeAllCartItem(lines().find(({menuableId}) => menuableId === 210)!));
    expect([await verify(), ids()]).toEqual([true, [1103, 2202]]);
  });

  it('leaves the cart alone when the customer logs out meanwhile', async () => {
    await app.control.force({path: '/prices', delay_ms: 700});
    const verified = verify();
    await store.dispatch(creators.auth.clearUserSession());
    expect(await verified).toBe(false);
    await until(() => !store.getState().cart.pricesLoading);
    expect(ids()).toHaveLength(3);
  });

  it('keeps a menu that has not changed, so that no card re-renders beneath the checkout', async () => {
    const assortment = ({menu, offer, pizza} = store.getState()) => [
      menu.menuList,
      offer.promotions,
      pizza.ingredients,
    ];
    await verify();
    const before = assortment();
    await verify();
    assortment().forEach((list, index) => expect(list).toBe(before[index]));
  });

  it('uses the loaded menu without a reload, or when the reload fails', async () => {
    expect(await verify({reload: false})).toBe(true);
    await app.control.force({path: '/prices', status: 500});
    expect(await verify()).toBe(true);
  });
});
