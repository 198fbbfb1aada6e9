import {useSyncExternalStore} from 'react';
import {AccessibilityInfo} from 'react-native';

// The system responds asynchronously, so new components start with the last known value.
let isReduced = false;

const subscribe = (onChange: () => void) => {
  const update = (enabled: boolean) => {
    isReduced = enabled;
    onChange();
  };
  AccessibilityInfo.isReduceMotionEnabled().then(update);
  const subscription = AccessibilityInfo.addEventListener('reduceMotionChanged', update);
  return () => subscription?.remove();
};

/** Whether the customer has turned on reduced motion. */
export const useReducedMotion = () => useSyncExternalStore(subscribe, () => isReduced);
