import {memo} from 'react';

import {AmountButtons} from '@/app/components/AmountButtons';
import {useSelector} from '@/app/useSelector';
import {getRulePromo} from '@/store/cart/identity';
import type {CartItem} from '@/store/cart/types';

import {type DeleteButtonControls, getPointsPerUnit, useLineAmount} from '../useLineAmount';

interface Props extends DeleteButtonControls {
  cartItem: CartItem;
  disabled?: boolean;
}

const Buttons = memo(AmountButtons);

export const CartItemButtons = ({cartItem, disabled, ...controls}: Props) => {
  const {add, remove, isWaiting} = useLineAmount(cartItem, controls);
  const points = getPointsPerUnit(cartItem);
  const lacksPoints = useSelector(({loyalties}) => points > 0 && loyalties.unconfirmedPoints < points);

  return (
    <Buttons
      addMoreDisabled={lacksPoints || !!getRulePromo(cartItem)}
      disabled={disabled || isWaiting}
      onlyRemove={cartItem.isGiftCard}
      quantity={cartItem.quantity ?? 1}
      onAdd={add}
      onRemove={remove}
    />
  );
};
