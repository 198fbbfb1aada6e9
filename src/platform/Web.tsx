import {useState} from 'react';
import {ActivityIndicator, StyleSheet, View} from 'react-native';

import type {WebProps} from './Web.types';

// The page may run normally, but not navigate the top window away from the app.
const ALLOWED = 'allow-scripts allow-forms allow-popups allow-same-origin';

const FRAME = {flex: 1, width: '100%', border: 0} as const;

/** An external page embedded in a screen. An iframe always sends the browser's own user agent. */
export const Web = ({uri, title}: WebProps) => {
  const [isLoading, setLoading] = useState(true);
  return (
    <View style={styles.page}>
      <iframe onLoad={() => setLoading(false)} sandbox={ALLOWED} src={uri} style={FRAME} title={title} />
      {isLoading && <ActivityIndicator aria-hidden size="large" style={styles.loader} />}
    </View>
  );
};

const styles = StyleSheet.create({
  page: {flex: 1},
  loader: {...StyleSheet.absoluteFill, pointerEvents: 'none'},
});
