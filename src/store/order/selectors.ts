import {createSelector} from 'reselect';

import {findRouteByName} from '../nav/model';
import type {RootState} from '../types';

import {type Assortment, groupOrderItems} from './items';
import type {GroupedOrder} from './types';

/** Whether an order or its payment is under way, which another screen or dialog would end. */
export const isOrderingSelector = ({cart, nav}: RootState): boolean =>
  cart.loadingOrder || Boolean(findRouteByName(nav, 'OnlinePayment'));

/** What order and cart lines are checked against. */
export const assortmentSelector = createSelector(
  [
    ({menu}: RootState) => menu.menuList,
    ({pizza}: RootState) => pizza.ingredients,
    ({offer}: RootState) => offer.promotions,
  ],
  (menuItems, ingredients, promotions): Assortment => ({menuItems, ingredients, promotions}),
);

/** The order history, newest first. */
export const pastOrdersSelector = createSelector([({order}: RootState) => order.pastOrders.orders], orders =>
  orders.map((order): GroupedOrder => ({...order, orderItems: groupOrderItems(order.items)})),
);
