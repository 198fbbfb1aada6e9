import {useEffect, useEffectEvent} from 'react';
import {BackHandler} from 'react-native';

/** Goes back in the app while it can; a press at its root is left to the system, which leaves the app. */
export const useBackButton = (depth: number, goBack: () => void) => {
  const press = useEffectEvent(() => {
    const canGoBack = depth > 0;
    if (canGoBack) goBack();
    return canGoBack;
  });
  useEffect(() => {
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => press());
    return () => subscription.remove();
  }, []);
};
