/*
 * Draws a cross with a spoken label, since the icon has no text of its own.
 */
import {StyleSheet} from 'react-native';

import {Icon} from '@/app/components/Icon';
import {Touchable} from '@/app/components/Touchable';
import {colors} from '@/app/styles';
import {strings} from '@/config/texts/home';

const ICON_SIZE = 24;

/** The cross in a dialog's top right corner. */
export const DialogCloseButton = ({onPress}: {onPress: () => void}) => (
  <Touchable accessibilityLabel={strings.CLOSE()} onPress={onPress} style={styles.button}>
    <Icon color={colors.grey300} name="close-outline" size={ICON_SIZE} />
  </Touchable>
);

/**
 * It is positioned against its parent, and `zIndex` keeps it pressable above content that is
 * rendered after it.
 */
const styles = StyleSheet.create({button: {position: 'absolute', top: 14, right: 12, zIndex: 1}});
