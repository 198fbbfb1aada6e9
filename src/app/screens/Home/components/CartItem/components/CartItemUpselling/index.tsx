import {useState} from 'react';

import {useDispatch} from '@/app/useDispatch';
import {useOneAtATime} from '@/app/useOneAtATime';
import {useWaiting} from '@/app/useWaiting';
import type {CartItem} from '@/store/cart/types';

import {UpsellingBanner} from './UpsellingBanner';
import {isBusySelector, toggleUpsell} from './toggleUpsell';
import {getUpsell, getUpsellingLabel} from './upselling';

interface Props {
  cartItem: CartItem;
  index: number;
}

/** Offers the line's bigger size or other crust, and once it is taken, the way back. */
export const CartItemUpselling = ({cartItem, index}: Props) => {
  const dispatch = useDispatch();
  const isBusy = useWaiting(isBusySelector);
  const [isPressed, setPressed] = useState(false);

  const press = useOneAtATime(async () => {
    setPressed(true);
    await dispatch(toggleUpsell(cartItem, index)).finally(() => setPressed(false));
  });

  const upsell = getUpsell(cartItem);
  if (!upsell) return null;

  return (
    <UpsellingBanner
      deltaPrice={upsell.described.deltaPrice}
      disabled={isBusy || isPressed}
      isPerUnit={(cartItem.quantity ?? 1) > 1}
      isTaken={upsell.isTaken}
      label={getUpsellingLabel(cartItem)}
      onPress={press}
    />
  );
};
