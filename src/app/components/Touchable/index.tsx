import type {KeyboardEvent} from 'react';
import {StyleSheet, TouchableOpacity, View, type ViewStyle} from 'react-native';

import {OPACITIES} from '@/app/styles';

import {MIN_TOUCH_SIZE, type TouchableProps} from './types';

/** The space bar ticks boxes and turns tabs, too; the platform's own element lets it press only buttons. */
const pressBySpace = {
  onKeyDownCapture: (event: KeyboardEvent<HTMLElement>) => {
    const {currentTarget, key, target} = event;
    if (key !== ' ' || target !== currentTarget || /^(button|link)$/.test(currentTarget.getAttribute('role') ?? ''))
      return;
    event.preventDefault();
    currentTarget.click();
  },
};

/** What is pressed: a button for a screen reader, and never harder to hit than a finger needs, however small it looks. */
export const Touchable = ({activeOpacity = OPACITIES.DEFAULT, children, ...props}: TouchableProps) => (
  <TouchableOpacity accessibilityRole="button" activeOpacity={activeOpacity} {...pressBySpace} {...props}>
    <View style={styles.room} />
    {children}
  </TouchableOpacity>
);

// A browser has no margin for touches around an element, but it counts what an invisible child covers. It lies
// under the others, which may have buttons of their own.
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
