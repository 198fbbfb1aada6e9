import type {KeyboardEvent} from 'react';
import {StyleSheet, TouchableOpacity, View, type ViewStyle} from 'react-native';

import {OPACITIES} from '@/app/styles';

import {MIN_TOUCH_SIZE, type TouchableProps} from './types';

/** Lets the space bar activate checkboxes and tabs too; the underlying element only supports it for buttons. */
const pressBySpace = {
  onKeyDownCapture: (event: KeyboardEvent<HTMLElement>) => {
    const {currentTarget, key, target} = event;
    if (key !== ' ' || target !== currentTarget || /^(button|link)$/.test(currentTarget.getAttribute('role') ?? ''))
      return;
    event.preventDefault();
    currentTarget.click();
  },
};

/** A pressable with the button role and a minimum touch target, however small it looks. */
export const Touchable = ({activeOpacity = OPACITIES.DEFAULT, children, ...props}: TouchableProps) => (
  <TouchableOpacity accessibilityRole="button" activeOpacity={activeOpacity} {...pressBySpace} {...props}>
    <View style={styles.room} />
    {children}
  </TouchableOpacity>
);

// Browsers have no `hitSlop`, so an invisible child extends the touch target. It lies under the other children, which
// may have buttons of their own.
const styles = StyleSheet.create({
  room: {
    position: 'absolute',
    top: '50%',
    left: '50%',
    width: '100%',
    height: '100%',
    minWidth: MIN_TOUCH_SIZE,
    minHeight: MIN_TOUCH_SIZE,
    transform: 'translate(-50%, -50%)',
  } as ViewStyle,
});
