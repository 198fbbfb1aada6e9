import {memo, useRef} from 'react';
import {StyleSheet, View} from 'react-native';

import {KeyboardAwareScreen} from '@/app/components/KeyboardAwareScreen';
import {colors, spacingTokens} from '@/app/styles';

/** The checkout's cards. Each reads the store and `useCheckoutValue` itself, so none re-renders for another. */
export const CheckoutForm = memo(() => {
  const minPriceWarningRef = useRef<() => void>(null);
  void minPriceWarningRef;

  return (
    <KeyboardAwareScreen scrollable keyboardShouldPersistTaps="handled" style={styles.page}>
      <View style={styles.cards}>
        {/* Dispatch, payment method, invoicing company */}

        {/* Coupon, products, sauces, summary (which takes `minPriceWarningRef`) */}
      </View>
    </KeyboardAwareScreen>
  );
});
CheckoutForm.displayName = 'CheckoutForm';

const styles = StyleSheet.create({
  page: {backgroundColor: colors.wildSand},
  cards: {gap: spacingTokens.SPACING_XS},
});
