import {useEffect, useRef} from 'react';
import {BackHandler} from 'react-native';

/** Goes back in the app while it can; a press at its root is left to the system, which leaves the app. */
export const useBackButton = (depth: number, goBack: () => void) => {
  const latest = useRef({depth, goBack});
  useEffect(() => {
    latest.current = {depth, goBack};
  });
  useEffect(() => {
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
      const canGoBack = latest.current.depth > 0;
      if (canGoBack) latest.current.goBack();
      return canGoBack;
    });
    return () => subscription.remove();
  }, []);
};
