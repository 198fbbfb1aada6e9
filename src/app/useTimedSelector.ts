import {useCallback, useSyncExternalStore} from 'react';
import {useStore} from 'react-redux';

import type {RootState} from '@/store/types';

const MINUTE = 60_000;

/** Calls back with every full minute, until the returned function is called. */
const onEveryMinute = (callback: () => void) => {
  let timer: ReturnType<typeof setTimeout>;
  const wait = () => {
    timer = setTimeout(tick, MINUTE - (Date.now() % MINUTE));
  };
  const tick = () => {
    callback();
    wait();
  };
  wait();
  return () => clearTimeout(timer);
};

/**
 * `useSelector` for what also depends on the clock, such as "Mañana, 13:30": it is read again with every minute. The
 * selector has to return the same value while nothing has changed.
 */
export const useTimedSelector = <Value>(selector: (state: RootState) => Value): Value => {
  const {getState, subscribe} = useStore<RootState>();

  const listen = useCallback(
    (onChange: () => void) => {
      const stops = [subscribe(onChange), onEveryMinute(onChange)];
      return () => stops.forEach(stop => stop());
    },
    [subscribe],
  );
  return useSyncExternalStore(listen, () => selector(getState()));
};
