import {useEffect} from 'react';

import {useIsFocused} from '@/app/navigation/screenNavigation';
import {useDispatch} from '@/app/useDispatch';
import {useSelector} from '@/app/useSelector';
import payment from '@/store/payment/actions';
import {availablePaymentMethodsSelector, paymentMethodSelector} from '@/store/payment/selectors';
import type {RootState} from '@/store/types';

const isWithdrawnSelector = (state: RootState): boolean => {
  const {formerChoice, selectedStore} = state.delivery;
  // What is on offer isn't known until the store and the saved cards are.
  if (!state.payment.paymentMethod || !selectedStore || formerChoice) return false;
  const selected = paymentMethodSelector(state)?.key;
  if (!selected && (state.auth.cardsLoading || state.auth.cardsError)) return false;
  return !availablePaymentMethodsSelector(state).some(({key, isDisabled}) => key === selected && !isDisabled);
};

/**
 * Drops a method that the store, the dispatch method or the cart no longer allows. It waits for focus, and until the
 * address screen has slid away, because that selects stores that the customer may not confirm.
 */
export const useOfferedMethod = () => {
  const dispatch = useDispatch();
  const isFocused = useIsFocused();
  const isWithdrawn = useSelector(isWithdrawnSelector);

  useEffect(() => {
    if (isFocused && isWithdrawn) dispatch(payment.updatePaymentMethod());
  }, [dispatch, isFocused, isWithdrawn]);
};
