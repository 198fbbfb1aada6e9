import {lazyComponent} from '@/app/components/lazyComponent';
import {strings} from '@/config/texts/home';
import type {CartItem} from '@/store/cart/types';
import {getCurrentRouteName} from '@/store/nav/model';
import type {Thunk} from '@/store/types';

const EditGiftCardInCart = lazyComponent(
  () => import('@/app/screens/Home/screens/GiftCard/components/EditGiftCardInCart'),
);

/** Opens the form of a gift card in the cart. */
export const editGiftCard =
  (line: CartItem, index: number): Thunk =>
  (dispatch, getState, {nav}) => {
    // A second press can arrive before the card covers the cart.
    if (getCurrentRouteName(getState().nav) === 'Modal') return;
    const content = <EditGiftCardInCart cartItem={line} index={index} />;
    dispatch(
      nav.navigate('Modal', {content, wrapperModalProps: {title: strings.MODIFY_GIFT_CARD(), shouldShowClose: true}}),
    );
  };
