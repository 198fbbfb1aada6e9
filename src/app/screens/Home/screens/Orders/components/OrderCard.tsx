import type {ComponentProps} from 'react';
import {StyleSheet} from 'react-native';

import {Card} from '@/app/components/Card';
import {colors, spacingTokens} from '@/app/styles';

export const ORDER_CARD_RADIUS = 16;

interface Props extends ComponentProps<typeof Card> {
  /** Keeps the children apart from the edges and from each other. */
  padded?: boolean;
}

/** The card of the order screens. */
export const OrderCard = ({padded, style, ...props}: Props) => (
  <Card {...props} style={[styles.card, padded && styles.padded, style]} />
);

const {SPACING_SM, SPACING_MD} = spacingTokens;

const styles = StyleSheet.create({
  card: {borderRadius: ORDER_CARD_RADIUS, borderWidth: 1, borderColor: colors.grey50},
  padded: {gap: SPACING_SM, padding: SPACING_MD},
});
