import {useSyncExternalStore} from 'react';
import {AccessibilityInfo} from 'react-native';

let isReduced = false;
let isWatching = false;
const components = new Set<() => void>();

const update = (enabled: boolean) => {
  isReduced = enabled;
  components.forEach(onChange => onChange());
};

const subscribe = (onChange: () => void) => {
  components.add(onChange);
  // The components share one listener that stays: in a browser, only the last one added could be removed.
  if (!isWatching) {
    isWatching = true;
    void AccessibilityInfo.isReduceMotionEnabled().then(update);
    AccessibilityInfo.addEventListener('reduceMotionChanged', update);
  }
  return () => void components.delete(onChange);
};

/** Whether the customer has turned on reduced motion. */
export const useReducedMotion = () => useSyncExternalStore(subscribe, () => isReduced);
