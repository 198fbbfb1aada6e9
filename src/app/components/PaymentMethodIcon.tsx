import type {ReactElement} from 'react';
import {StyleSheet, View} from 'react-native';

import {colors, scale} from '@/app/styles';
import type {PaymentIconName, PaymentMethodDescriptor} from '@/store/payment/descriptors';
import Card from '@drawings/payment_card.svg';
import Cards from '@drawings/payment_cards.svg';
import Cash from '@drawings/payment_cash.svg';
import Click from '@drawings/payment_click.svg';
import Terminal from '@drawings/payment_terminal.svg';

import {Icon} from './Icon';
import {Text} from './Text';

const MEDIUM_SIZE = scale(35);
const LARGE_SIZE = scale(70);

const styles = StyleSheet.create({
  box: {height: MEDIUM_SIZE, justifyContent: 'center'},
  plate: {
    height: scale(32),
    justifyContent: 'center',
    borderRadius: 5,
    borderBottomWidth: scale(4),
    borderBottomColor: colors.giftcardOrange,
    backgroundColor: colors.oceanGreenDarker,
  },
  card: {height: scale(26), borderBottomWidth: scale(3)},
});

interface BrandProps {
  name: string;
  size: number;
  isCard?: boolean;
}

/** A brand's name on a plate, in place of its logo. */
const Brand = ({name, size, isCard}: BrandProps) => (
  <View aria-hidden style={[styles.box, {width: isCard ? MEDIUM_SIZE : LARGE_SIZE}]}>
    <View style={[styles.plate, isCard && styles.card]}>
      <Text bodyBold white center style={{fontSize: scale(size), lineHeight: scale(size + 1), paddingLeft: size / 5}}>
        {/* The space, which the padding balances, parts the brand from a label beside it in a button's text. */}
        {`${name} `}
      </Text>
    </View>
  </View>
);

const ICONS: Record<PaymentIconName, ReactElement | BrandProps> = {
  cash: <Cash size={MEDIUM_SIZE} />,
  payment_card: <Card size={MEDIUM_SIZE} />,
  ingenico: <Card size={MEDIUM_SIZE} />,
  card: <Cards size={MEDIUM_SIZE} />,
  datafono: <Terminal size={MEDIUM_SIZE} />,
  direct_click_to_pay: <Click size={32} />,
  addCard: <Icon color={colors.oceanGreen} name="add-circle-outline" size={scale(24)} />,
  visa: {name: 'Visa', size: 13, isCard: true},
  mastercard: {name: 'Mastercard', size: 11},
  amex: {name: 'AMEX', size: 14},
  discovery: {name: 'Discover', size: 14},
  redcompra: {name: 'Redcompra', size: 12},
  webpay: {name: 'Webpay', size: 15},
  sodexo: {name: 'Sodexo', size: 15},
  edenred: {name: 'Edenred', size: 15},
  paypal: {name: 'PayPal', size: 15},
  bizum: {name: 'Bizum', size: 15},
  apple_pay: {name: 'Apple Pay', size: 13},
  mercado_pago: {name: 'Mercado\nPago', size: 11},
  sinpe_movil: {name: 'SINPE\nMóvil', size: 11},
};

const isIconName = (name: string): name is PaymentIconName => Object.keys(ICONS).includes(name);

/** The icon of a payment method or a card's brand; nothing for an unknown name. Screen readers skip it. */
export const PaymentMethodIcon = ({name}: {name?: string | null}) => {
  if (!name || !isIconName(name)) return null;
  const icon = ICONS[name];
  return 'name' in icon ? <Brand {...icon} /> : icon;
};

/** A method's name for screen readers, with the brand that only its icon shows. */
export const getSpokenName = ({name, iconName}: PaymentMethodDescriptor): string => {
  const icon = iconName && ICONS[iconName];
  const brand = icon && 'name' in icon ? icon.name.replace('\n', ' ') : '';
  return name.toLowerCase().includes(brand.toLowerCase()) ? name : `${brand} ${name}`;
};
