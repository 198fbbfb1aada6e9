import type {ComponentProps} from 'react';
import {StyleSheet} from 'react-native';

import {Card} from '@/app/components/Card';
import {colors} from '@/app/styles';

export const ORDER_CARD_RADIUS = 16;

/** The card of the order screens. */
export const OrderCard = ({style, ...props}: ComponentProps<typeof Card>) => (
  <Card {...props} style={[styles.card, style]} />
);

const styles = StyleSheet.create({card: {borderRadius: ORDER_CARD_RADIUS, borderWidth: 1, borderColor: colors.grey50}});
