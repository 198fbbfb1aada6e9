import {StyleSheet} from 'react-native';

import {Icon} from '@/app/components/Icon';
import {getSpokenName, PaymentMethodIcon} from '@/app/components/PaymentMethodIcon';
import {Text} from '@/app/components/Text';
import {Touchable} from '@/app/components/Touchable';
import {colors, spacingTokens} from '@/app/styles';
import type {PaymentMethodDescriptor} from '@/store/payment/descriptors';

import {strings} from '../../texts';

interface Props {
  /** Null asks the customer to choose one. */
  paymentMethod: PaymentMethodDescriptor | null;
  onPress: () => void;
}

const oneLine = {numberOfLines: 1};

const PaymentMethodLabel = ({paymentMethod}: Pick<Props, 'paymentMethod'>) =>
  paymentMethod ? (
    <>
      <PaymentMethodIcon name={paymentMethod.iconName} />
      <Text xsBody style={styles.label} textProps={oneLine}>
        {paymentMethod.name}
      </Text>
    </>
  ) : (
    <Text xxsBodyBold error600 style={styles.label}>
      {strings.SELECT_PAYMENT_METHOD()}
    </Text>
  );

/** The row that shows the chosen method and opens the chooser. */
export const PaymentMethodSelector = ({paymentMethod, onPress}: Props) => (
  <Touchable
    accessibilityLabel={paymentMethod ? `${strings.PAYMENT_METHOD()}: ${getSpokenName(paymentMethod)}` : undefined}
    onPress={onPress}
    style={[styles.row, !paymentMethod && styles.missing]}
  >
    <PaymentMethodLabel paymentMethod={paymentMethod} />
    <Icon color={paymentMethod ? colors.success700 : colors.error600} name="chevron-forward" size={20} />
  </Touchable>
);

const {SPACING_XS, SPACING_SM} = spacingTokens;

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACING_XS,
    minHeight: 48,
    paddingHorizontal: SPACING_SM,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: colors.grey50,
  },
  missing: {borderColor: colors.error600},
  label: {flex: 1},
});
