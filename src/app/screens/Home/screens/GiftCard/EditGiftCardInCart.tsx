import {useScreenNavigation} from '@/app/navigation/screenNavigation';
import {findLineIndex} from '@/app/screens/Home/components/CartItem/key';
import {useDispatch} from '@/app/useDispatch';
import {strings as home} from '@/config/texts/home';
import cartActions from '@/store/cart/actions';
import {getItems} from '@/store/cart/selectors';
import type {CartItem} from '@/store/cart/types';
import type {CartUpdate} from '@/store/cart/updateCart';

import {GiftCardForm} from './GiftCardForm';
import {type GiftCardValues, mapValuesToCartItem} from './cartLine';

interface Props {
  cartItem: CartItem;
  /** The line's position in the cart. */
  index: number;
  /** What was typed the last time, if it couldn't be saved. */
  draft?: GiftCardValues;
  onFailure: (values: GiftCardValues) => void;
}

/** Changes a gift card that is in the cart. */
const EditGiftCardInCart = ({cartItem, index, draft, onFailure}: Props) => {
  const dispatch = useDispatch();
  const navigation = useScreenNavigation();

  const replace =
    (values: GiftCardValues): CartUpdate =>
    (_dispatch, getState) => {
      const line = mapValuesToCartItem(values);
      const position = findLineIndex(getItems(getState()), cartItem, index);
      // The cart may have expired while the card was open.
      return dispatch(position < 0 ? cartActions.addCartItem(line) : cartActions.replaceCartItem(line, {}, position));
    };

  const save = async (values: GiftCardValues) => {
    if (!(await dispatch(cartActions.queueEdit(replace(values))))) onFailure(values);
  };

  return (
    <GiftCardForm
      defaultValues={cartItem}
      draft={draft}
      onPressPrimaryButton={() => navigation.navigate('Cart')}
      onSubmit={values => void save(values)}
      primaryButtonLabel={home.SAVE_AND_BACK()}
    />
  );
};

export default EditGiftCardInCart;
