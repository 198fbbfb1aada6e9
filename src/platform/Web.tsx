import {useState} from 'react';
import {ActivityIndicator, StyleSheet, View} from 'react-native';

import type {WebProps} from './Web.types';

// The page may do what it needs for itself, but not lead the whole app away.
const ALLOWED = 'allow-scripts allow-forms allow-popups allow-same-origin';

const FRAME = {flex: 1, width: '100%', border: 0} as const;

/** An outside page within a screen. A frame presents itself as the browser that it is. */
export const Web = ({uri, title}: WebProps) => {
  const [isLoading, setLoading] = useState(true);
  return (
    <View style={styles.page}>
      <iframe onLoad={() => setLoading(false)} sandbox={ALLOWED} src={uri} style={FRAME} title={title} />
      {isLoading && <ActivityIndicator size="large" style={styles.loader} />}
    </View>
  );
};

const styles = StyleSheet.create({
  page: {flex: 1},
  loader: {...StyleSheet.absoluteFill, pointerEvents: 'none'},
});
