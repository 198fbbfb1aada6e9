import {Animated, StyleSheet} from 'react-native';

import {activeOpacities} from '@/app/components/CustomButton';
import {Touchable} from '@/app/components/Touchable';
import {accessibleNames} from '@/app/components/accessibleNames';
import {colors} from '@/app/styles';
import Delete from '@drawings/ic_delete.svg';

import {WIDTH_DELETE_BUTTON} from './useSliding';

type AnimatedNumber = Animated.AnimatedInterpolation<number>;

interface Props {
  onDelete: () => void;
  /** The icon's size, from nothing to 1. */
  scale: AnimatedNumber;
  /** How far the icon and its background are offset to the right. */
  translation: AnimatedNumber;
  disabled: boolean;
  onFocus: () => void;
  onBlur: () => void;
}

export const DeleteButton = ({onDelete, scale, translation, disabled, ...focusProps}: Props) => (
  <Touchable
    {...focusProps}
    accessibilityLabel={accessibleNames.delete}
    activeOpacity={activeOpacities.DEFAULT}
    aria-disabled={disabled}
    onPress={onDelete}
    style={styles.button}
  >
    <Animated.View style={[styles.ground, {transform: [{translateX: translation}]}]}>
      <Animated.View style={{transform: [{scale}]}}>
        <Delete color={colors.white} size={24} />
      </Animated.View>
    </Animated.View>
  </Touchable>
);

const styles = StyleSheet.create({
  button: {position: 'absolute', top: 0, right: 0, bottom: 0, width: WIDTH_DELETE_BUTTON},
  // Slides in with the row's edge, so that no red shows around a closed row.
  ground: {flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.red},
});
