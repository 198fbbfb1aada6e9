import {ActivityIndicator, StyleSheet, View} from 'react-native';

import {BaseModal} from '@/app/components/BaseModal';
import {PizzaSpinner} from '@/app/components/PizzaSpinner';
import {Text} from '@/app/components/Text';
import {accessibleNames} from '@/app/components/accessibleNames';
import {colors, spacingTokens} from '@/app/styles';

import type {DialogProps} from '../types';

const SPINNER_SIZE = 96;

interface Content {
  message?: string;
  pizzaSpinner?: boolean;
}

/** A blocking spinner. It stays until the caller closes it. */
export const LoadingDialog = ({
  visible,
  dialogContent: {message, pizzaSpinner} = {},
}: Pick<DialogProps<Content | undefined>, 'visible' | 'dialogContent'>) => (
  <BaseModal accessibilityLabel={message || accessibleNames.loading} visible={visible}>
    {/* Phones don't say a modal's name, and the spinner has none. */}
    <View accessible aria-busy aria-label={message || accessibleNames.loading} role="progressbar" style={styles.card}>
      {!!message && (
        <Text center mHeading>
          {message}
        </Text>
      )}
      {pizzaSpinner ? (
        <PizzaSpinner size={SPINNER_SIZE} />
      ) : (
        <ActivityIndicator aria-hidden color={colors.oceanGreen} size="large" />
      )}
    </View>
  </BaseModal>
);

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacingTokens.SPACING_MD,
    width: '90%',
    height: 210,
    padding: spacingTokens.SPACING_MD,
    borderRadius: 8,
    backgroundColor: colors.white,
  },
});
