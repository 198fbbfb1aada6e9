import {useFlag} from '@/app/useFlag';
import {usePaymentMethodValid} from '@/app/usePaymentMethodValid';
import {useSelector} from '@/app/useSelector';
import {hasCurrentUserSelector} from '@/store/auth/selectors';
import {showElectronicbill} from '@/store/settings/flags';

/** Whether the checkout offers an electronic bill for a company. */
export const useWithElectronicBill = (): boolean => {
  const isOn = useFlag(showElectronicbill);
  const hasUser = useSelector(hasCurrentUserSelector);
  const {onlyGiftCardsInCart} = usePaymentMethodValid();
  return isOn && hasUser && !onlyGiftCardsInCart;
};
