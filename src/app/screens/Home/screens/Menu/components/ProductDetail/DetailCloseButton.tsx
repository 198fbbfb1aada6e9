import {StyleSheet, View} from 'react-native';

import {CloseHeaderButton} from '@/app/components/HeaderButtons';

/** Floats over the top of a card that has no header. */
export const DetailCloseButton = () => (
  <View style={styles.close}>
    <CloseHeaderButton />
  </View>
);

const styles = StyleSheet.create({
  close: {position: 'absolute', top: 10, right: 10, zIndex: 2},
});
