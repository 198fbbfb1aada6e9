import {Pressable, StyleSheet} from 'react-native';

import {activeOpacities} from '@/app/components/CustomButton';
import {accessibleNames} from '@/app/components/accessibleNames';
import {colors} from '@/app/styles';
import Delete from '@drawings/ic_delete.svg';

import {WIDTH_DELETE_BUTTON} from './geometry';
import {type Motion, SlidingAction} from './sliding';

interface Props {
  onDelete: () => void;
  motion: Motion;
  disabled: boolean;
  onFocus: () => void;
  onBlur: () => void;
}

export const DeleteButton = ({onDelete, motion, disabled, ...focusProps}: Props) => (
  <Pressable
    {...focusProps}
    accessibilityLabel={accessibleNames.delete}
    accessibilityRole="button"
    aria-disabled={disabled}
    // VoiceOver would tap on the screen instead, and hit what covers the button: another button of the row.
    onAccessibilityTap={onDelete}
    onPress={onDelete}
    style={({pressed}) => [styles.button, pressed && styles.pressed]}
  >
    <SlidingAction motion={motion} style={styles.ground}>
      <Delete color={colors.white} size={24} />
    </SlidingAction>
  </Pressable>
);

const styles = StyleSheet.create({
  button: {position: 'absolute', top: 0, right: 0, bottom: 0, width: WIDTH_DELETE_BUTTON},
  pressed: {opacity: activeOpacities.DEFAULT},
  // Slides in with the row's edge, so that no red shows around a closed row.
  ground: {flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.red},
});
