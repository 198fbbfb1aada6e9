import {StyleSheet, View} from 'react-native';

import {Text} from '@/app/components/Text';
import {colors, spacingTokens} from '@/app/styles';

/** Separates two ways to sign in. */
export const LineWithText = ({children}: {children: string}) => (
  <View style={styles.row}>
    <View style={styles.line} />
    <Text center style={styles.text} xsBody>
      {children}
    </Text>
    <View style={styles.line} />
  </View>
);

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', alignSelf: 'stretch', gap: spacingTokens.SPACING_XS},
  line: {flex: 1, height: 1, backgroundColor: colors.alto},
  text: {flexShrink: 1},
});
