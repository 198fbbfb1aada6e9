import {useRef} from 'react';

import {useStableCallback} from './useStableCallback';

type Action<Values extends unknown[]> = (...values: Values) => unknown;

/** Wraps an action so that calls are ignored until its last run has ended: a double press counts once. */
export const useOneAtATime = <Values extends unknown[]>(action: Action<Values>) => {
  const isRunning = useRef(false);
  return useStableCallback(async (...values: Values): Promise<void> => {
    if (isRunning.current) return;
    isRunning.current = true;
    try {
      await action(...values);
    } finally {
      isRunning.current = false;
    }
  });
};
