import type {ReactNode} from 'react';
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';

import {colors, spacingTokens} from '@/app/styles';

interface Props {
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** A part of an order's card, under a dividing line. */
export const CardSection = ({children, style}: Props) => <View style={[styles.section, style]}>{children}</View>;

const {SPACING_SM} = spacingTokens;

const styles = StyleSheet.create({
  section: {gap: SPACING_SM, paddingTop: SPACING_SM, borderTopWidth: 1, borderTopColor: colors.grey50},
});
