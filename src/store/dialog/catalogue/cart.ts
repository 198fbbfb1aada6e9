import {strings as home} from '@/config/texts/home';

import {store} from '../../access';
import type {MissingItemsType} from '../../cart/missingItemsTypes';
import type {CartItem} from '../../cart/types';
import type {DeliveryChange} from '../../delivery/types';
import type {RepeatOptions} from '../../order/cartItems';
import type {RepeatedItem, Split} from '../../order/items';
import type {Thunk} from '../../types';
import {simple} from '../simple';
import {type DialogDescriptor, dialogTypes} from '../types';

/** The lines that the menu lacks, those that can stay, and what the customer was about to do. */
type MissingItems =
  | (Split<RepeatedItem, CartItem> & RepeatOptions & {type: 'repeatOrder' | 'notSoldNow'})
  | (Split<CartItem> & {type: 'changeDelivery'; change: DeliveryChange})
  | (Split<CartItem> & {type: 'itemsUnavailable'});

export type MissingItemsContent = {
  missingItems: CartItem[];
  type: MissingItemsType;
  onAccept: () => void;
  /** Also closes the dialog. */
  onDeny: () => void;
};

const goAhead =
  (request: MissingItems): Thunk =>
  (dispatch, _getState, {cart, delivery, order}) => {
    if (request.type === 'changeDelivery') {
      dispatch(delivery.confirmChangeDelivery(request.cartItems, request.change));
    } else if (request.type === 'itemsUnavailable') {
      void dispatch(cart.replaceCartItems(request.cartItems));
    } else if (request.cartItems.length > 0) {
      void dispatch(order.repeatOrder(request.cartItems, request));
    }
  };

const cancel =
  ({type}: MissingItems): Thunk =>
  (dispatch, _getState, {delivery, dialog}) =>
    dispatch(type === 'changeDelivery' ? delivery.cancelChangeDelivery() : dialog.closeDialog());

export const missingItems =
  () =>
  (request: MissingItems): DialogDescriptor<MissingItemsContent> => ({
    dialogType: request.cartItems.length > 0 ? dialogTypes.MISSING_ITEMS : dialogTypes.NO_ITEMS_TO_ADD,
    dialogContent: {
      missingItems: request.missingItems,
      type: request.type,
      onAccept: () => store.dispatch(goAhead(request)),
      onDeny: () => store.dispatch(cancel(request)),
    },
  });

export type BlockedItemsContent = {missingItems: CartItem[]; cartItems: CartItem[]};

export const blockedItems =
  () =>
  (lines: BlockedItemsContent): DialogDescriptor<BlockedItemsContent> => ({
    dialogType: dialogTypes.BLOCKED_ITEMS,
    dialogContent: {missingItems: lines.missingItems, cartItems: lines.cartItems},
  });

/** Asks before an earlier order takes the place of what is in the cart. The first button keeps the cart. */
export const replaceCart = () => (onReplace: () => void) =>
  simple({
    message: home.REPLACE_CART(),
    acceptText: home.REPLACE_CART_CANCEL(),
    denyText: home.REPLACE_CART_ACCEPT(),
    onRejectDialog: onReplace,
    secondAction: true,
  });
