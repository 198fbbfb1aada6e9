import {useEffect, useState} from 'react';
import {useStore} from 'react-redux';

import {afterPaint} from '@/platform/afterPaint';
import type {RootState} from '@/store/types';

/**
 * Selects a flag that greys out a control in every line. It turns on only after the press that set it has painted, so
 * that the press costs the same however long the cart is, and off at once.
 */
export const useWaiting = (selector: (state: RootState) => boolean): boolean => {
  const store = useStore<RootState>();
  const [isWaiting, setWaiting] = useState(() => selector(store.getState()));

  useEffect(() => {
    let last: boolean | undefined;
    const show = () => setWaiting(selector(store.getState()));
    const check = () => {
      const flag = selector(store.getState());
      if (flag === last) return;
      last = flag;
      if (flag) afterPaint(show);
      else show();
    };
    check();
    return store.subscribe(check);
  }, [selector, store]);

  return isWaiting;
};
