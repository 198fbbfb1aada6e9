import {memo, useRef} from 'react';
import {StyleSheet, View} from 'react-native';

import {KeyboardAwareScreen} from '@/app/components/KeyboardAwareScreen';
import {colors, spacingTokens} from '@/app/styles';

import {CouponCard} from './components/CouponCard';
import {ExtraSauces} from './components/ExtraSauces';
import {SummaryCard} from './components/SummaryCard';
import {YourProductsCard} from './components/YourProductsCard';

/** The checkout's cards. Each reads the store and `useCheckoutValue` itself, so none re-renders for another. */
export const CheckoutForm = memo(() => {
  const minPriceWarningRef = useRef<() => void>(null);

  return (
    <KeyboardAwareScreen scrollable keyboardShouldPersistTaps="handled" style={styles.page}>
      <View style={styles.cards}>
        {/* Dispatch, payment method, invoicing company */}

        <CouponCard />
        <YourProductsCard />
        <ExtraSauces />
        <SummaryCard minPriceWarningRef={minPriceWarningRef} />
      </View>
    </KeyboardAwareScreen>
  );
});
CheckoutForm.displayName = 'CheckoutForm';

const styles = StyleSheet.create({
  page: {backgroundColor: colors.wildSand},
  cards: {gap: spacingTokens.SPACING_XS},
});
