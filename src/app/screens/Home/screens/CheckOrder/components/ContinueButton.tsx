import {useState} from 'react';

import {TotalPriceButton} from '@/app/components/TotalPriceButton';
import {useDispatch} from '@/app/useDispatch';
import {useOneAtATime} from '@/app/useOneAtATime';
import {useSelector} from '@/app/useSelector';
import {shouldShowMinPriceRequired, totalPriceSelector} from '@/store/checkout/selectors';
import delivery from '@/store/delivery/actions';
import order from '@/store/order/actions';

import {strings} from '../texts';

export const ContinueButton = () => {
  const dispatch = useDispatch();
  const total = useSelector(totalPriceSelector);
  const pricesLoading = useSelector(({cart}) => cart.pricesLoading);
  const {showMinPriceRequired} = useSelector(shouldShowMinPriceRequired);
  const [isCheckingStore, setCheckingStore] = useState(false);
  const isBusy = pricesLoading || isCheckingStore;

  const goToCheckout = useOneAtATime(async () => {
    dispatch(order.setOrderRoute('Cart'));
    setCheckingStore(true);
    await dispatch(delivery.confirmOpenStore()).finally(() => setCheckingStore(false));
  });

  return (
    <TotalPriceButton
      disabled={isBusy || showMinPriceRequired}
      loading={isBusy}
      title={strings.CONTINUE()}
      total={total}
      onPress={goToCheckout}
    />
  );
};
