import {hasValidAddress} from '@/utils/addresses';

import {buildOfferName} from '../cart/names';
import {getItems} from '../cart/selectors';
import type {CartItem} from '../cart/types';
import type {CartUpdate} from '../cart/updateCart';
import {isOnNewScreen} from '../nav/model';
import type {RootState} from '../types';

import {orderSelectedOfferItems} from './helpers';

export interface ReplaceOfferOptions extends Pick<CartItem, 'upsellingVariantUndo'> {
  /** By default, the line keeps its own. */
  quantity?: number;
  /** Runs once the cart is priced, in place of the return to where the line was opened. */
  onReplaced?: () => void;
}

const getOfferLine = ({offer: {currentOffer, selectedOfferItems}}: RootState): CartItem => {
  const groupProducts = orderSelectedOfferItems(selectedOfferItems);
  const {id: offerId, offerType} = currentOffer;
  return {offerId, offerType, groupProducts, variantName: buildOfferName(groupProducts)};
};

/** Adds the filled offer to the cart, then asks for an address if there is none. Leaving without one empties the cart. */
const addOfferToCart =
  (goToCart?: boolean, onAdded?: () => void): CartUpdate =>
  async (dispatch, getState, {cart, nav}) => {
    const atPress = getState();
    if (!atPress.offer.currentOffer.id) return false;

    const withPostSuccess = () => {
      if (onAdded) onAdded();
      else if (!isOnNewScreen(atPress.nav, getState().nav)) dispatch(nav.popToTop());
      if (hasValidAddress(atPress.auth.activeAddress)) return;
      const onCloseButton = () => dispatch(cart.clearCart());
      dispatch(nav.navigate('EditAddress', {showCloseButton: true, goToCart, onCloseButton}));
    };
    return dispatch(cart.addCartItem({...getOfferLine(atPress), quantity: 1}, {injections: {withPostSuccess}}));
  };

/** Puts the filled offer in place of the line that it was loaded from. */
const replaceOfferFromCart =
  (cartIndex: number, {onReplaced, ...details}: ReplaceOfferOptions = {}): CartUpdate =>
  async (dispatch, getState, {cart}) => {
    const atPress = getState();
    const line = {...getOfferLine(atPress), ...details};
    // The lines may have shifted while the offer was loading.
    if (!line.offerId || getItems(atPress)[cartIndex]?.offerId !== line.offerId) return false;

    const withPostSuccess = () => dispatch(cart.returnToCart(atPress, {onReplaced, isDelayed: true}));
    return dispatch(cart.replaceCartItem(line, {injections: {withPostSuccess}}, cartIndex));
  };

export default {addOfferToCart, replaceOfferFromCart};
