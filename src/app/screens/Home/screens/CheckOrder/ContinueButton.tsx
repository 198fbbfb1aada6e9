import {useState} from 'react';
import {StyleSheet} from 'react-native';

import {TotalPriceButton} from '@/app/components/TotalPriceButton';
import {spacingTokens} from '@/app/styles';
import {useDispatch} from '@/app/useDispatch';
import {useOneAtATime} from '@/app/useOneAtATime';
import {useSelector} from '@/app/useSelector';
import {isPortugal} from '@/config/country';
import {IS_NARROW} from '@/config/device';
import {cartPriceSelector, shouldShowMinPriceRequired} from '@/store/checkout/selectors';
import delivery from '@/store/delivery/actions';
import order from '@/store/order/actions';

import {strings} from './texts';

export const ContinueButton = () => {
  const dispatch = useDispatch();
  const total = useSelector(cartPriceSelector);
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
      compact={isPortugal}
      disabled={isBusy || showMinPriceRequired}
      loading={isBusy}
      style={styles.button}
      title={strings.CONTINUE()}
      titleStyle={isPortugal && IS_NARROW && styles.smallTitle}
      total={total}
      onPress={goToCheckout}
    />
  );
};

// These keep the title on one line on a narrow phone. The Portuguese one is the longest.
const styles = StyleSheet.create({button: {paddingHorizontal: spacingTokens.SPACING_MD}, smallTitle: {fontSize: 14}});
