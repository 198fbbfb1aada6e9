import {useDispatch as useStoreDispatch} from 'react-redux';

import type {Dispatch} from '@/store/types';

/** The store's dispatch, which also takes function and fetching actions. */
export const useDispatch = (): Dispatch => useStoreDispatch() as unknown as Dispatch;
