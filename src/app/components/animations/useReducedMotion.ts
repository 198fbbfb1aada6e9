import {useSyncExternalStore} from 'react';
import {AccessibilityInfo} from 'react-native';

// The system answers late, so what is drawn begins with its last answer.
let isReduced = false;

const subscribe = (onChange: () => void) => {
  const hear = (answer: boolean) => {
    isReduced = answer;
    onChange();
  };
  AccessibilityInfo.isReduceMotionEnabled().then(hear);
  const subscription = AccessibilityInfo.addEventListener('reduceMotionChanged', hear);
  return () => subscription?.remove();
};

/** Whether the customer asked the system for less movement. */
export const useReducedMotion = () => useSyncExternalStore(subscribe, () => isReduced);
