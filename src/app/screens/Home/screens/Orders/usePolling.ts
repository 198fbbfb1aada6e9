import {useEffect, useEffectEvent, useRef} from 'react';

import {useIsFocused} from '@/app/navigation/screenNavigation';
import {useIsAppAway} from '@/app/useIsAppAway';

const POLL_INTERVAL_MS = 15_000;

/**
 * Calls `poll` at every tick while the customer can see the screen, and at once when they return to the app. The timer
 * outlives a change of tab, so that a customer who keeps switching tabs still gets updates.
 */
export const usePolling = (poll: () => unknown) => {
  const isFocused = useIsFocused();
  const isAppAway = useIsAppAway();
  const wasAppAway = useRef(false);

  const tick = useEffectEvent(() => {
    if (isFocused) poll();
  });

  useEffect(() => {
    if (wasAppAway.current && !isAppAway) tick();
    wasAppAway.current = isAppAway;
    if (isAppAway) return undefined;
    const timer = setInterval(() => tick(), POLL_INTERVAL_MS);
    return () => clearInterval(timer);
  }, [isAppAway]);
};
