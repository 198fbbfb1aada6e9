import {useSyncExternalStore} from 'react';
import {AppState} from 'react-native';

const subscribe = (onChange: () => void) => {
  const subscription = AppState.addEventListener('change', onChange);
  return () => subscription.remove();
};

const getIsAppAway = () => AppState.currentState === 'background' || AppState.currentState === 'inactive';

/** Whether the app is in the background, or covered by the system. */
export const useIsAppAway = (): boolean => useSyncExternalStore(subscribe, getIsAppAway);
