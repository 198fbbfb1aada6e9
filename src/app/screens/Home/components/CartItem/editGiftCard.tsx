import {lazyComponent} from '@/app/components/lazyComponent';
import type {GiftCardValues} from '@/app/screens/Home/screens/GiftCard/cartLine';
import {strings} from '@/config/texts/home';
import type {CartItem} from '@/store/cart/types';
import {getCurrentRouteName} from '@/store/nav/model';
import type {Thunk} from '@/store/types';

const EditGiftCardInCart = lazyComponent(() => import('@/app/screens/Home/screens/GiftCard/EditGiftCardInCart'));

/** Opens the form of a gift card in the cart, with what was typed if it couldn't be saved. */
export const editGiftCard =
  (line: CartItem, index: number, draft?: GiftCardValues): Thunk =>
  (dispatch, getState, {nav}) => {
    // A second press can arrive before the card covers the cart.
    if (getCurrentRouteName(getState().nav) === 'Modal') return;
    const reopen = (values: GiftCardValues) => {
      if (getCurrentRouteName(getState().nav) === 'Cart') dispatch(editGiftCard(line, index, values));
    };
    const content = <EditGiftCardInCart cartItem={line} draft={draft} index={index} onFailure={reopen} />;
    dispatch(
      nav.navigate('Modal', {content, wrapperModalProps: {title: strings.MODIFY_GIFT_CARD(), shouldShowClose: true}}),
    );
  };
