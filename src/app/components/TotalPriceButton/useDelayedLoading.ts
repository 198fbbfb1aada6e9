import {useEffect, useState} from 'react';

const DELAY_MS = 150;

/** Follows `loading` a moment later, so that the spinner doesn't flash up for a quick answer. */
export const useDelayedLoading = (loading: boolean): boolean => {
  const [shown, setShown] = useState(loading);

  useEffect(() => {
    const timer = setTimeout(() => setShown(loading), DELAY_MS);
    return () => {
      clearTimeout(timer);
      // The next change has come before this one was shown: show it now, and the next in its turn.
      setShown(loading);
    };
  }, [loading]);

  return shown;
};
