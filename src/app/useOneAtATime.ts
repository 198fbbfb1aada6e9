import {useCallback, useLayoutEffect, useRef} from 'react';

type Action<Values extends unknown[]> = (...values: Values) => unknown;

/** The action, deaf until its last run has ended: a press counts once, however fast the next one follows. */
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
