import {useState} from 'react';
import {StyleSheet} from 'react-native';

import {TotalPriceButton} from '@/app/components/TotalPriceButton';
import {spacingTokens} from '@/app/styles';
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
      style={styles.button}
      title={strings.CONTINUE()}
      total={total}
      onPress={goToCheckout}
    />
  );
};

// Keeps the Spanish title on one line on a narrow phone.
const styles = StyleSheet.create({button: {paddingHorizontal: spacingTokens.SPACING_MD}});
