import type {AccessibilityActionEvent} from 'react-native';

import {ROW_HEIGHT, type Wheel, type WheelControls} from './controls.types';

const ACTIONS = [{name: 'increment'}, {name: 'decrement'}];

/** To a screen reader the wheel is one adjustable control, like the system's own pickers. */
export const useWheelControls = ({options, index, turnTo}: Wheel): WheelControls => ({
  wheelProps: {
    accessible: true,
    accessibilityRole: 'adjustable',
    accessibilityValue: {text: options[index]},
    accessibilityActions: ACTIONS,
    onAccessibilityAction: ({nativeEvent: {actionName}}: AccessibilityActionEvent) =>
      turnTo(index + (actionName === 'increment' ? 1 : -1)),
  },
  scrollProps: {
    decelerationRate: 'fast',
    importantForAccessibility: 'no-hide-descendants',
    nestedScrollEnabled: true,
    snapToInterval: ROW_HEIGHT,
  },
  getRowProps: () => ({accessible: false}),
});
