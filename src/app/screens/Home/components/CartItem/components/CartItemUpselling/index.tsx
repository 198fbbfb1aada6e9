import {useState} from 'react';

import {useDeferredFlag} from '@/app/useDeferredFlag';
import {useDispatch} from '@/app/useDispatch';
import {useOneAtATime} from '@/app/useOneAtATime';
import {useSelector} from '@/app/useSelector';
import type {CartItem} from '@/store/cart/types';
import type {RootState} from '@/store/types';

import {UpsellingBanner} from './UpsellingBanner';
import {toggleUpsell} from './toggleUpsell';
import {getUpsell, getUpsellingLabel} from './upselling';

interface Props {
  cartItem: CartItem;
  index: number;
}

const isBusySelector = ({cart, offer, pizza, settings}: RootState) =>
  cart.pricesLoading ||
  offer.currentOfferLoading ||
  offer.selectedOfferItemsLoading ||
  pizza.compositionsLoading ||
  !!settings.orderSettingsLoading;

/** Offers the line's bigger size or other crust, and once it is taken, the way back. */
export const CartItemUpselling = ({cartItem, index}: Props) => {
  const dispatch = useDispatch();
  const isBusy = useSelector(isBusySelector);
  const looksBusy = useDeferredFlag(isBusy);
  const [isPressed, setPressed] = useState(false);

  const press = useOneAtATime(async () => {
    if (isBusy) return;
    setPressed(true);
    await dispatch(toggleUpsell(cartItem, index)).finally(() => setPressed(false));
  });

  const upsell = getUpsell(cartItem);
  if (!upsell) return null;

  return (
    <UpsellingBanner
      deltaPrice={upsell.described.deltaPrice}
      disabled={looksBusy || isPressed}
      isPerUnit={(cartItem.quantity ?? 1) > 1}
      isTaken={upsell.isTaken}
      label={getUpsellingLabel(cartItem)}
      onPress={press}
    />
  );
};
