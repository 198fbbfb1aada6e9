import {StyleSheet} from 'react-native';

import {activeOpacities} from '@/app/components/CustomButton';
import {Touchable} from '@/app/components/Touchable';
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
  <Touchable
    {...focusProps}
    accessibilityLabel={accessibleNames.delete}
    activeOpacity={activeOpacities.DEFAULT}
    aria-disabled={disabled}
    onPress={onDelete}
    style={styles.button}
  >
    <SlidingAction motion={motion} style={styles.ground}>
      <Delete color={colors.white} size={24} />
    </SlidingAction>
  </Touchable>
);

const styles = StyleSheet.create({
  button: {position: 'absolute', top: 0, right: 0, bottom: 0, width: WIDTH_DELETE_BUTTON},
  // Slides in with the row's edge, so that no red shows around a closed row.
  ground: {flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.red},
});
