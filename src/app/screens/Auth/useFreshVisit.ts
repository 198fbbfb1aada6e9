import {useEffect} from 'react';

import {useDispatch} from '@/app/useDispatch';
import type {Thunk} from '@/store/types';

/** Clears the screen's state from the store on leaving, and on opening in case a late response has written to it since. */
export const useFreshVisit = (clear: () => Thunk) => {
  const dispatch = useDispatch();
  useEffect(() => {
    dispatch(clear());
    return () => void dispatch(clear());
  }, [clear, dispatch]);
};
