import {useState} from 'react';

import {useDispatch} from '@/app/useDispatch';
import {useStableCallback} from '@/app/useStableCallback';
import {useWaiting} from '@/app/useWaiting';
import cartActions from '@/store/cart/actions';
import {isPricingSelector} from '@/store/cart/selectors';
import type {CartItem} from '@/store/cart/types';
import loyaltyActions from '@/store/loyalties/actions';

export interface DeleteButtonControls {
  showDeleteButton: () => void;
  hideDeleteButton: () => void;
}

export const getPointsPerUnit = ({pointsSpent = 0, quantity}: CartItem): number => pointsSpent / (quantity || 1);

/** Plus and minus of a line in a swipe list. At one unit, minus only reveals the row's delete button. */
export const useLineAmount = (line: CartItem, {showDeleteButton, hideDeleteButton}: DeleteButtonControls) => {
  const dispatch = useDispatch();
  // The pressed line waits at once, the others a moment later.
  const [isEditing, setEditing] = useState(false);
  const isPricing = useWaiting(isPricingSelector);
  const unit = line.pointsSpent ? {...line, pointsSpent: getPointsPerUnit(line)} : line;

  const follow = (edit: Promise<unknown>) => {
    setEditing(true);
    hideDeleteButton();
    void edit.finally(() => setEditing(false));
  };

  const add = useStableCallback(() =>
    follow(unit.pointsSpent ? dispatch(loyaltyActions.redeemLoyalty(unit)) : dispatch(cartActions.addCartItem(unit))),
  );

  const remove = useStableCallback(() => {
    if ((line.quantity ?? 1) > 1) follow(dispatch(cartActions.removeCartItem(unit)));
    else showDeleteButton();
  });

  return {add, remove, isWaiting: isEditing || isPricing};
};
