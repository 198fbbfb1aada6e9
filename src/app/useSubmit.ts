import {useIsFocused} from './navigation/screenNavigation';
import {useOneAtATime} from './useOneAtATime';

/**
 * `useOneAtATime` for a form that closes its screen. A press while the screen slides away does nothing, or it would
 * close the screen underneath too.
 */
export const useSubmit = <Values extends unknown[]>(action: (...values: Values) => unknown) => {
  const isFocused = useIsFocused();
  return useOneAtATime((...values: Values) => (isFocused ? action(...values) : undefined));
};
