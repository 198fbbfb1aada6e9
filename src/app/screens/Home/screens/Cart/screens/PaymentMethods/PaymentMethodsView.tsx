import {ScrollView, StyleSheet, View} from 'react-native';

import {ModalWrapper} from '@/app/components/ModalWrapper';
import {PaymentMethodIcon} from '@/app/components/PaymentMethodIcon';
import {PaymentMethodsList} from '@/app/components/PaymentMethodsList';
import {Text} from '@/app/components/Text';
import {spacingTokens} from '@/app/styles';
import type {CardToDelete} from '@/app/v3/components/PaymentMethod';
import {isCostaRica, isIberia, MAX_DELIVERY_CASH_PEYA} from '@/config/country';
import {PAYMENT_METHOD, type PaymentMethodDescriptor} from '@/store/payment/descriptors';
import {formatMoneyNoSpace} from '@/utils/format';
import SecurePurchase from '@drawings/secure_purchase.svg';

import {strings} from './texts';

interface Props {
  methods: readonly PaymentMethodDescriptor[];
  cards: readonly PaymentMethodDescriptor[];
  isAboveCashLimit: boolean;
  onSelect: (key: string) => void;
  onDeleteCard: (card: CardToDelete) => void;
  updateGestureResponseDistance: (distance: number) => void;
}

const Note = ({text}: {text: string}) => (
  <Text xxsBody grey400 style={styles.note}>
    {text}
  </Text>
);

export const PaymentMethodsView = ({
  methods,
  cards,
  isAboveCashLimit,
  updateGestureResponseDistance,
  ...actions
}: Props) => (
  <ModalWrapper
    shouldShowGoBack
    title={strings.PAYMENT_METHODS()}
    updateGestureResponseDistance={updateGestureResponseDistance}
  >
    <ScrollView bounces={false} contentContainerStyle={styles.sections} showsVerticalScrollIndicator={false}>
      <PaymentMethodsList {...actions} items={methods} title={strings.AVAILABLE()} />
      <PaymentMethodsList {...actions} items={cards} title={strings.MY_CARDS()} />
      {isCostaRica && (
        <View style={styles.footer}>
          <PaymentMethodIcon name={PAYMENT_METHOD.VISA} />
          <PaymentMethodIcon name={PAYMENT_METHOD.MASTERCARD} />
          <SecurePurchase size={36} />
        </View>
      )}
    </ScrollView>
    {isAboveCashLimit && <Note text={strings.CASH_NOT_AVAILABLE(formatMoneyNoSpace(MAX_DELIVERY_CASH_PEYA))} />}
    {isIberia && <Note text={strings.HELP_TEXT()} />}
  </ModalWrapper>
);

const {SPACING_SM, SPACING_MD, SPACING_LG} = spacingTokens;

const styles = StyleSheet.create({
  sections: {paddingBottom: SPACING_MD},
  footer: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: SPACING_SM,
    marginTop: SPACING_LG,
  },
  note: {paddingVertical: SPACING_SM, paddingHorizontal: SPACING_MD},
});
