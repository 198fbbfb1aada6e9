import {ScrollView, StyleSheet, type ViewStyle} from 'react-native';

import type {KeyboardAwareScrollViewProps} from './KeyboardAwareScrollView.types';

/** Browsers bring the focused input into view themselves. */
export const KeyboardAwareScrollView = ({roomUnderField: _room, style, ...props}: KeyboardAwareScrollViewProps) => (
  <ScrollView {...props} style={[styles.scroller, style]} />
);

const styles = StyleSheet.create({
  // Room for the field's label above it, and for its error below. React Native's types lack these CSS values.
  scroller: {scrollPaddingTop: 16, scrollPaddingBottom: 40} as ViewStyle,
});
