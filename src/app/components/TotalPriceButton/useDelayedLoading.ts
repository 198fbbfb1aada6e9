import {useEffect, useState} from 'react';

const DELAY_MS = 150;

/** Follows `loading` with a delay, so that the spinner doesn't flash for a quick response. */
export const useDelayedLoading = (loading: boolean): boolean => {
  const [shown, setShown] = useState(loading);

  useEffect(() => {
    const timer = setTimeout(() => setShown(loading), DELAY_MS);
    return () => clearTimeout(timer);
  }, [loading]);

  return shown;
};
