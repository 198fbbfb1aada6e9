import {useEffect, useEffectEvent} from 'react';

import {useIsFocused} from '@/app/navigation/screenNavigation';
import {useIsAppAway} from '@/app/useIsAppAway';

const POLL_INTERVAL_MS = 15_000;

/** Calls `poll` whenever the customer comes to the screen or returns to the app, and then at every tick while they see it. */
export const usePolling = (poll: () => unknown) => {
  const isFocused = useIsFocused();
  const isAppAway = useIsAppAway();
  const isSeen = isFocused && !isAppAway;
  const tick = useEffectEvent(poll);

  useEffect(() => {
    if (!isSeen) return undefined;
    tick();
    const timer = setInterval(() => tick(), POLL_INTERVAL_MS);
    return () => clearInterval(timer);
  }, [isSeen]);
};
