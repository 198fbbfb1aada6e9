import {useEffect, useEffectEvent, useState} from 'react';

import {useSelector} from '@/app/useSelector';
import {getTotalTaxes} from '@/utils/prices';

export interface GiftCardHandlers {
  onUntick: (code: string) => void;
  onTick: (code: string) => void;
  onRemove: () => void;
}

export const useGiftCardLogic = ({onUntick, onTick, onRemove}: GiftCardHandlers) => {
  const {giftCard, items, subtotal, appliedTaxes} = useSelector(state => state.cart.prices);
  // The box follows the cart's code and not its prices, so that a press shows at once.
  const isSelected = useSelector(state => Boolean(state.cart.coupon));
  const isLoading = useSelector(state => state.cart.pricesLoading);

  // Prices without the card no longer tell its balance.
  const [known, setKnown] = useState(giftCard);
  if (giftCard?.amount && giftCard !== known) setKnown(giftCard);
  const amount = known?.amount ?? 0;

  const paysForGiftCards = Boolean(giftCard) && items.some(line => line.isGiftCard);
  const remove = useEffectEvent(onRemove);
  useEffect(() => {
    if (paysForGiftCards) remove();
  }, [paysForGiftCards]);

  const handleCheckboxPress = () => {
    if (known) (isSelected ? onUntick : onTick)(known.code);
  };

  return {
    amount,
    remainingAmount: Math.max(0, amount - subtotal - getTotalTaxes(appliedTaxes)),
    isSelected,
    isLoading,
    handleCheckboxPress,
  };
};
