import {Pressable, StyleSheet} from 'react-native';

import type {SwitchAreaProps} from './SwitchArea.types';

/** Enlarges the touch target around the switch, which handles direct presses itself. */
export const SwitchArea = (props: SwitchAreaProps) => <Pressable {...props} accessible={false} style={styles.area} />;

const styles = StyleSheet.create({
  area: {minHeight: 44, justifyContent: 'center', paddingRight: 10},
});
