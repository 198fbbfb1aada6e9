import {hasValidAddress} from '@/utils/addresses';

import {getItems} from '../cart/selectors';
import type {CartItem} from '../cart/types';
import type {CartUpdate} from '../cart/updateCart';
import {findRoute, getPlace} from '../nav/model';
import type {RootState, Thunk} from '../types';

import {orderSelectedOfferItems} from './helpers';

export interface ReplaceOfferOptions extends Pick<CartItem, 'upsellingVariantUndo'> {
  /** By default, the line keeps its own. */
  quantity?: number;
  /** Runs once the cart is priced, in place of the return to where the line was opened. */
  onReplaced?: () => void;
}

/** How long the menu shows before the cart review opens over it. */
const REVIEW_DELAY = 500;

const getOfferLine = ({offer: {currentOffer, selectedOfferItems}}: RootState): CartItem => ({
  offerId: currentOffer.id,
  offerType: currentOffer.offerType,
  groupProducts: orderSelectedOfferItems(selectedOfferItems),
});

const hasMovedOn = (atPress: RootState, now: RootState) => !findRoute(atPress.nav, getPlace(now.nav));

/** Adds the filled offer to the cart, then asks for an address if there is none. Leaving without one empties the cart. */
const addOfferToCart =
  (goToCart?: boolean, onAdded?: () => void): CartUpdate =>
  async (dispatch, getState, {cart, nav}) => {
    const atPress = getState();
    if (!atPress.offer.currentOffer.id) return false;

    const withPostSuccess = () => {
      if (onAdded) onAdded();
      else if (!hasMovedOn(atPress, getState())) dispatch(nav.popToTop());
      if (hasValidAddress(atPress.auth.activeAddress)) return;
      const onCloseButton = () => dispatch(cart.clearCart());
      dispatch(nav.navigate('EditAddress', {showCloseButton: true, goToCart, onCloseButton}));
    };
    return dispatch(cart.addCartItem({...getOfferLine(atPress), quantity: 1}, {injections: {withPostSuccess}}));
  };

const returnToCart =
  (atPress: RootState): Thunk =>
  (dispatch, getState, {nav}) => {
    if (hasMovedOn(atPress, getState())) return;
    if (atPress.order.orderRoute !== 'CheckOrder') {
      dispatch(nav.navigate('Cart'));
      return;
    }
    dispatch(nav.navigate('Menu'));
    const menu = getPlace(getState().nav);
    setTimeout(() => getPlace(getState().nav) === menu && dispatch(nav.navigate('CheckOrder')), REVIEW_DELAY);
  };

/** Puts the filled offer in place of the line that it was loaded from. */
const replaceOfferFromCart =
  (cartIndex: number, {onReplaced, ...details}: ReplaceOfferOptions = {}): CartUpdate =>
  async (dispatch, getState, {cart}) => {
    const atPress = getState();
    const line = {...getOfferLine(atPress), ...details};
    // The lines may have shifted while the offer was loading.
    if (!line.offerId || getItems(atPress)[cartIndex]?.offerId !== line.offerId) return false;

    const withPostSuccess = () => (onReplaced ? onReplaced() : dispatch(returnToCart(atPress)));
    return dispatch(cart.replaceCartItem(line, {injections: {withPostSuccess}}, cartIndex));
  };

export default {addOfferToCart, replaceOfferFromCart};
