import {StyleSheet, View} from 'react-native';

import {TotalPriceButton} from '@/app/components/TotalPriceButton';
import {spacingTokens} from '@/app/styles';
import {useSelector} from '@/app/useSelector';
import {IS_NARROW} from '@/config/device';
import {isPricingSelector} from '@/store/cart/selectors';
import {totalPriceSelector} from '@/store/checkout/selectors';

import {strings} from './texts';
import {type Reveal, useCart} from './useCart';

export const ConfirmButton = (reveal: Reveal) => {
  const total = useSelector(totalPriceSelector);
  const pricesLoading = useSelector(isPricingSelector);
  const {loading, disableConfirmButton, handlePressPriceButton} = useCart(reveal);

  return (
    <View style={styles.bar}>
      <TotalPriceButton
        compact={IS_NARROW}
        disabled={disableConfirmButton}
        loading={pricesLoading || loading}
        onPress={handlePressPriceButton}
        style={styles.button}
        title={strings.CONFIRM_ORDER()}
        total={total}
      />
    </View>
  );
};

const {SPACING_XS, SPACING_MD} = spacingTokens;

const styles = StyleSheet.create({
  bar: {paddingVertical: SPACING_XS, paddingHorizontal: SPACING_MD},
  button: {paddingHorizontal: SPACING_MD},
});
