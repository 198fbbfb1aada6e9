import {missingItemsTypes} from '@/store/cart/missingItemsTypes';
import {dialogNames, getDialog} from '@/store/dialog/catalogue';
import {findEntryOfLine} from '@/store/menu/lookups';
import {canSellAlcoholSelector} from '@/store/menu/selectors';
import type {MenuItem} from '@/store/menu/types';
import {descriptionIntoCartItems, orderItemsToCartItems} from '@/store/order/items';
import {assortmentSelector} from '@/store/order/selectors';
import type {GroupedOrder, OrderItem} from '@/store/order/types';
import type {Thunk} from '@/store/types';

import {passAlcoholGate} from './openers/alcohol';

const holdsAlcohol = (line: OrderItem, menuItems: readonly MenuItem[]) =>
  [line, ...(line.groupProducts ?? [])].some(product => findEntryOfLine(product, menuItems)?.menuable.isAlcohol);

/** Fills the cart with an earlier order. Outside the alcohol hours, its alcoholic lines count as missing. */
export const handleRepeatOrder =
  (lines: OrderItem[], addToCart: boolean): Thunk =>
  (dispatch, getState, {dialog, order}) => {
    const assortment = assortmentSelector(getState());
    const alcoholic = lines.filter(line => holdsAlcohol(line, assortment.menuItems));
    const barred = canSellAlcoholSelector(getState()) ? [] : alcoholic;
    if (!dispatch(passAlcoholGate({isAlcohol: alcoholic.length > barred.length}))) return;

    const allowed = lines.filter(line => !barred.includes(line));
    const converted = orderItemsToCartItems(allowed, assortment);
    const cartItems = descriptionIntoCartItems(allowed, converted);
    const missingItems = [...converted.missingItems, ...barred];

    if (missingItems.length > 0) {
      const request = {missingItems, cartItems, type: missingItemsTypes.REPEAT_ORDER, toMenu: addToCart};
      dispatch(dialog.showDialog(getDialog(dialogNames.MISSING_ITEMS)(request)));
    } else if (cartItems.length > 0) {
      dispatch(order.repeatOrder(cartItems, addToCart));
    }
  };

export const showRepeatOrderDialog =
  (order: GroupedOrder): Thunk =>
  (dispatch, _getState, {dialog}) => {
    const onRepeatOrder = (lines: OrderItem[], addToCart: boolean) => dispatch(handleRepeatOrder(lines, addToCart));
    dispatch(dialog.showDialog(getDialog(dialogNames.REPEAT_ORDER)({order, onRepeatOrder})));
  };
