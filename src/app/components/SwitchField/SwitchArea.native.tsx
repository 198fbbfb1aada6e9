import {Pressable, StyleSheet} from 'react-native';

import type {SwitchAreaProps} from './SwitchArea.types';

/** Room for a finger around the switch, which takes the presses that hit it itself. */
export const SwitchArea = (props: SwitchAreaProps) => <Pressable {...props} accessible={false} style={styles.area} />;

const styles = StyleSheet.create({
  area: {minHeight: 44, justifyContent: 'center', paddingRight: 10},
});
