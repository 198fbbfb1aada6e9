import {memo} from 'react';
import {StyleSheet, View} from 'react-native';

import {Text} from '@/app/components/Text';
import {useScreenNavigation} from '@/app/navigation/screenNavigation';
import {colors, spacingTokens} from '@/app/styles';
import {usePaymentMethodValid} from '@/app/usePaymentMethodValid';
import {useSelector} from '@/app/useSelector';
import {isPortugal} from '@/config/country';
import {isDelivery} from '@/store/delivery/methods';
import {orderMethodSelector} from '@/store/delivery/selectors';
import {PAYMENT_METHODS} from '@/store/payment/methods';
import {paymentMethodSelector} from '@/store/payment/selectors';

import {strings} from '../../texts';
import {CheckoutCard} from '../CheckoutCard';
import {ElectronicBillInput} from '../ElectronicBillInput';

import {PaymentMethodSelector} from './PaymentMethodSelector';
import {useOfferedMethod} from './useOfferedMethod';

const Notice = ({children}: {children: string}) => (
  <View style={styles.notice}>
    <Text xxsBody grey400>
      {children}
    </Text>
  </View>
);

export const PaymentMethodCard = memo(function PaymentMethodCard() {
  const navigation = useScreenNavigation();
  const method = useSelector(paymentMethodSelector);
  const isDeliveryStore = useSelector(state => isDelivery(orderMethodSelector(state)));
  const {paymentMethodValid} = usePaymentMethodValid(method);
  const usable = paymentMethodValid ? method : null;
  useOfferedMethod();

  return (
    <CheckoutCard title={strings.PAYMENT_METHOD()}>
      <PaymentMethodSelector onPress={() => navigation.navigate('ModalPaymentMethods')} paymentMethod={usable} />
      {isDeliveryStore && usable?.key === PAYMENT_METHODS.CREDIT && (
        <Notice>{strings.CREDIT_PAYMENT_INFORMATION()}</Notice>
      )}
      {isPortugal && usable && <ElectronicBillInput asksForCard={usable.key === PAYMENT_METHODS.INGENICO} />}
      {usable?.key === PAYMENT_METHODS.C2P_EDENRED && <Notice>{strings.PAYMENT_ONLY_WITH_CARD()}</Notice>}
    </CheckoutCard>
  );
});

const {SPACING_XS, SPACING_SM} = spacingTokens;

const styles = StyleSheet.create({
  notice: {
    paddingVertical: SPACING_XS,
    paddingHorizontal: SPACING_SM,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: colors.goldenrod,
    backgroundColor: colors.warning50,
  },
});
