import {useCallback, useLayoutEffect, useRef} from 'react';

/** An event handler that keeps its identity and runs the latest render's function, so memoised children don't re-render for it. */
export const useStableCallback = <Args extends unknown[], Result>(callback: (...args: Args) => Result) => {
  const latest = useRef(callback);
  useLayoutEffect(() => {
    latest.current = callback;
  });
  return useCallback((...args: Args) => latest.current(...args), []);
};
