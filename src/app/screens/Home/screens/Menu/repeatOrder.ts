import {alcoholMessageSelector, passAlcoholGate} from '@/app/v3/components/AgeValidationModal/alcoholGate';
import {missingItemsTypes} from '@/store/cart/missingItemsTypes';
import {dialogNames, getDialog} from '@/store/dialog/catalogue';
import {findEntryOfLine} from '@/store/menu/lookups';
import {canSellAlcoholSelector} from '@/store/menu/selectors';
import type {MenuItem} from '@/store/menu/types';
import {descriptionIntoCartItems, orderItemsToCartItems} from '@/store/order/items';
import {assortmentSelector} from '@/store/order/selectors';
import type {GroupedOrder, OrderItem} from '@/store/order/types';
import type {Thunk} from '@/store/types';

const holdsAlcohol = (line: OrderItem, menuItems: readonly MenuItem[]) =>
  [line, ...(line.groupProducts ?? [])].some(product => findEntryOfLine(product, menuItems)?.menuable.isAlcohol);

/**
 * Adds an earlier order to the cart, or replaces the cart with it. Outside the alcohol hours it leaves out the alcoholic
 * lines, and says when. `onDone` runs once they are in the cart.
 */
export const handleRepeatOrder =
  (lines: OrderItem[], addToCart: boolean, onDone?: () => void): Thunk =>
  (dispatch, getState, {dialog, order}) => {
    const assortment = assortmentSelector(getState());
    const alcoholic = lines.filter(line => holdsAlcohol(line, assortment.menuItems));
    const barred = canSellAlcoholSelector(getState()) ? [] : alcoholic;
    // The dialog with the order has closed by the time the customer confirms their age.
    const repeat = () => dispatch(handleRepeatOrder(lines, addToCart, onDone));
    if (!dispatch(passAlcoholGate({isAlcohol: alcoholic.length > barred.length}, repeat))) return;

    const allowed = lines.filter(line => !barred.includes(line));
    const converted = orderItemsToCartItems(allowed, assortment);
    const {name = '', email = ''} = getState().auth.currentUser ?? {};
    const cartItems = descriptionIntoCartItems(allowed, converted).map(item =>
      'isGiftCard' in item && item.isGiftCard ? {...item, buyer: {name, email}} : item,
    );
    const saleHours = alcoholMessageSelector(getState(), {menuable: {isAlcohol: true}});
    const withHours = barred.map(line => ({...line, name: [line.name, saleHours].filter(Boolean).join(': ')}));
    const missingItems = [...converted.missingItems, ...withHours];

    if (missingItems.length > 0) {
      const type = barred.length > 0 ? missingItemsTypes.NOT_SOLD_NOW : missingItemsTypes.REPEAT_ORDER;
      const request = {missingItems, cartItems, type, addToCart, onDone};
      dispatch(dialog.showDialog(getDialog(dialogNames.MISSING_ITEMS)(request)));
    } else if (cartItems.length > 0) {
      void dispatch(order.repeatOrder(cartItems, {addToCart, onDone}));
    }
  };

export const showRepeatOrderDialog =
  (order: GroupedOrder): Thunk =>
  (dispatch, _getState, {dialog}) => {
    const onRepeatOrder = (lines: OrderItem[], addToCart: boolean) => dispatch(handleRepeatOrder(lines, addToCart));
    dispatch(dialog.showDialog(getDialog(dialogNames.REPEAT_ORDER)({order, onRepeatOrder})));
  };
