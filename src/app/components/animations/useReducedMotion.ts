import {useEffect, useState} from 'react';
import {AccessibilityInfo} from 'react-native';

/** Whether the customer asked the system for less movement. */
export const useReducedMotion = () => {
  const [reduced, setReduced] = useState(false);

  useEffect(() => {
    AccessibilityInfo.isReduceMotionEnabled().then(setReduced);
    const subscription = AccessibilityInfo.addEventListener('reduceMotionChanged', setReduced);
    return () => subscription?.remove();
  }, []);

  return reduced;
};
