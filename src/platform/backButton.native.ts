import {useEffect, useRef} from 'react';
import {BackHandler} from 'react-native';

/** Goes back in the app while it can; a press at its root is left to the system, which leaves the app. */
export const useBackButton = (canGoBack: boolean, goBack: () => void) => {
  const latest = useRef({canGoBack, goBack});
  useEffect(() => {
    latest.current = {canGoBack, goBack};
  });
  useEffect(() => {
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
      if (latest.current.canGoBack) latest.current.goBack();
      return latest.current.canGoBack;
    });
    return () => subscription.remove();
  }, []);
};
