import type {ReactNode} from 'react';
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';

import {Card} from '@/app/components/Card';
import {Text} from '@/app/components/Text';
import {spacingTokens} from '@/app/styles';

interface Props {
  title?: string;
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
}

const asHeading = {role: 'heading'} as const;

/** One section of the checkout. It spaces its children, and the form spaces the cards. */
export const CheckoutCard = ({title, children, style}: Props) => (
  <View aria-label={title} role={title ? 'region' : undefined}>
    <Card style={[styles.card, style]}>
      {Boolean(title) && (
        <Text xsBodyBold textProps={asHeading}>
          {title}
        </Text>
      )}
      {children}
    </Card>
  </View>
);

const {SPACING_XS, SPACING_SM, SPACING_MD} = spacingTokens;

const styles = StyleSheet.create({
  card: {
    gap: SPACING_XS,
    paddingTop: SPACING_SM,
    paddingBottom: SPACING_MD,
    paddingHorizontal: SPACING_MD,
    borderRadius: 0,
  },
});
