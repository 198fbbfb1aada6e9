import {useEffect} from 'react';

import {useDispatch} from '@/app/useDispatch';
import type {Thunk} from '@/store/types';

/** Leaves nothing of a visit in the store, and clears what an answer put there that came after the last one. */
export const useFreshVisit = (clear: () => Thunk) => {
  const dispatch = useDispatch();
  useEffect(() => {
    dispatch(clear());
    return () => void dispatch(clear());
  }, [clear, dispatch]);
};
