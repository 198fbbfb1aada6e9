import {useSelector} from './useSelector';

/** Whether a method can pay for the cart: gift cards are only sold online. */
export const usePaymentMethodValid = (method?: {isOnline: boolean} | null) => {
  const hasGiftCardsInCart = useSelector(({cart}) => cart.prices.items.some(line => line.isGiftCard));
  const onlyGiftCardsInCart = useSelector(({cart}) => cart.prices.items.every(line => line.isGiftCard));
  return {
    hasGiftCardsInCart,
    onlyGiftCardsInCart,
    paymentMethodValid: !hasGiftCardsInCart || Boolean(method?.isOnline),
  };
};
