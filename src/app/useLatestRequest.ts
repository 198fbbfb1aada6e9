import {useCallback, useEffect, useRef, useState} from 'react';

import {useHasLeftScreen} from './navigation/screenNavigation';

/**
 * For what a screen waits for outside the store. `start` runs a task, whose `isCurrent` turns false once another has
 * started, `cancel` was called or the customer has left the screen. `pending` is the subject of the current task.
 */
export const useLatestRequest = <Subject = true>() => {
  const hasLeft = useHasLeftScreen();
  const latest = useRef<object | null>(null);
  const [pending, setPending] = useState<Subject | null>(null);

  const cancel = useCallback(() => {
    latest.current = null;
    setPending(null);
  }, []);

  useEffect(() => (hasLeft ? undefined : cancel), [hasLeft, cancel]);

  const start = useCallback(
    async (subject: Subject, task: (isCurrent: () => boolean) => Promise<unknown>) => {
      const request = {};
      const isCurrent = () => latest.current === request;
      latest.current = request;
      setPending(subject);
      try {
        await task(isCurrent);
      } finally {
        if (isCurrent()) cancel();
      }
    },
    [cancel],
  );

  return {pending, start, cancel};
};
