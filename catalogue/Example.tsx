import type {ReactNode} from 'react';
import {StyleSheet, Text, View} from 'react-native';

import {colors, spacingTokens} from '@/app/styles';

interface Props {
  name: string;
  children: ReactNode;
  /** Without it the component touches the edges, as bars and cards do in the app. */
  padded?: boolean;
  /** A background colour, for white components. */
  background?: string;
}

/** One state of a component, under its name. */
export const Example = ({name, children, padded = true, background}: Props) => (
  <View role="region" aria-label={name} style={styles.example}>
    <Text style={styles.name}>{name}</Text>
    <View style={[styles.stage, padded && styles.padded, {backgroundColor: background}]}>{children}</View>
  </View>
);

const {SPACING_XS, SPACING_SM, SPACING_MD} = spacingTokens;

const styles = StyleSheet.create({
  example: {paddingVertical: SPACING_SM, borderBottomWidth: 1, borderColor: colors.separator},
  name: {
    paddingHorizontal: SPACING_MD,
    marginBottom: SPACING_XS,
    fontFamily: 'monospace',
    fontSize: 11,
    color: colors.doveGray,
  },
  stage: {gap: SPACING_SM},
  padded: {paddingHorizontal: SPACING_MD, paddingVertical: SPACING_XS},
});
