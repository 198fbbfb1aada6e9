import {useCallback, useLayoutEffect, useRef} from 'react';

type Action<Values extends unknown[]> = (...values: Values) => unknown;

/** Wraps an action so that calls are ignored until its last run has ended: a double press counts once. */
export const useOneAtATime = <Values extends unknown[]>(action: Action<Values>) => {
  const latest = useRef(action);
  useLayoutEffect(() => {
    latest.current = action;
  });

  const isRunning = useRef(false);
  return useCallback(async (...values: Values): Promise<void> => {
    if (isRunning.current) return;
    isRunning.current = true;
    try {
      await latest.current(...values);
    } finally {
      isRunning.current = false;
    }
  }, []);
};
