import {useState} from 'react';
import {StyleSheet, View} from 'react-native';

import {InfoTooltip} from '@/app/components/InfoTooltip';
import {OptionsDropdown} from '@/app/components/OptionsDropdown';
import {PaymentMethodIcon} from '@/app/components/PaymentMethodIcon';
import {PaymentMethodsList} from '@/app/components/PaymentMethodsList';
import {SavingsBadge} from '@/app/components/SavingsBadge';
import {PaymentMethod} from '@/app/v3/components/PaymentMethod';
import {PAYMENT_METHOD, paymentMethodData, type PaymentMethodDescriptor} from '@/store/payment/descriptors';

import {Example} from '../Example';

const ignore = () => {};

const CARDS: PaymentMethodDescriptor[] = [
  {id: 1, key: 'card1', name: '···· 4242', iconName: 'visa', isOnline: true, isSelected: false},
  {id: 2, key: 'card2', name: '···· 0003', iconName: 'mastercard', isOnline: true, isSelected: false},
];

const OPTIONS = [
  {id: 1, title: 'VISA *** 4242'},
  {id: 2, title: 'MASTERCARD *** 0003'},
];

const Dropdown = (props: {error?: string; disabled?: boolean}) => {
  const [chosen, setChosen] = useState<number>();
  return (
    <OptionsDropdown
      {...props}
      items={OPTIONS}
      onOptionPress={({id}) => setChosen(id)}
      placeholder="Tarjeta"
      selectedId={chosen}
    />
  );
};

const Payments = () => {
  const methods = ['cash', 'credit', 'webpay', 'paypal'].flatMap(key => paymentMethodData(key) ?? []);
  return (
    <>
      <Example name="PaymentMethodsList" padded={false}>
        <PaymentMethodsList items={CARDS} onDeleteCard={ignore} onSelect={ignore} title="Tus tarjetas" />
        <PaymentMethodsList items={methods} onSelect={ignore} title="Otros medios" />
      </Example>
      <Example name="PaymentMethod, with a gift card in the cart">
        <PaymentMethod isDisabled onSelect={ignore} paymentMethod={methods[0]!} />
      </Example>
      <Example name="PaymentMethodIcon">
        <View style={styles.row}>
          {Object.values(PAYMENT_METHOD).map(name => (
            <PaymentMethodIcon key={name} name={name} />
          ))}
        </View>
      </Example>
      <Example name="OptionsDropdown">
        <Dropdown />
        <Dropdown error="Campo requerido" />
        <Dropdown disabled />
      </Example>
      <Example name="InfoTooltip">
        <View style={[styles.row, styles.spread]}>
          <InfoTooltip info="Junto al borde izquierdo." />
          <InfoTooltip info="Los puntos se suman cuando recibes tu pedido." />
          <InfoTooltip info="Junto al borde derecho." />
        </View>
      </Example>
      <Example name="SavingsBadge">
        <SavingsBadge text="Ahorras $4.500 con tus promociones" />
      </Example>
    </>
  );
};

const styles = StyleSheet.create({
  row: {flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8},
  spread: {justifyContent: 'space-between'},
});

export default Payments;
