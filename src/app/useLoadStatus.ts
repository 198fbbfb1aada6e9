import {useEffect, useEffectEvent, useState} from 'react';

import {getLookupProblem} from '@/platform/http/problem';
import type {ApiResponse} from '@/store/types';

import {useIsOpen} from './navigation/useSelectorWhileOpen';

/** The back end refuses what the store no longer sells, and asking again wouldn't help. */
export type LoadStatus = 'loading' | 'loaded' | 'failed' | 'offline' | 'unavailable';

interface Options {
  load: () => Promise<ApiResponse>;
  /** Runs before the status changes, unless the screen has been closed. */
  onLoaded?: () => void;
  /** There is nothing to load. */
  skip?: boolean;
}

const getStatus = (response: ApiResponse): LoadStatus => {
  if (response.ok) return 'loaded';
  const problem = getLookupProblem(response);
  if (problem === 'CLIENT_ERROR') return 'unavailable';
  return problem === 'NETWORK_ERROR' ? 'offline' : 'failed';
};

/** Runs a builder's load when its screen opens, and again on a retry. */
export const useLoadStatus = ({load, onLoaded, skip}: Options) => {
  const isOpen = useIsOpen();
  const [status, setStatus] = useState<LoadStatus>(skip ? 'loaded' : 'loading');

  const start = useEffectEvent(load);
  const finish = useEffectEvent((response: ApiResponse) => {
    if (response.ok) onLoaded?.();
    setStatus(getStatus(response));
  });

  useEffect(() => {
    if (!isOpen || status !== 'loading') return undefined;
    let isWanted = true;
    void start().then(response => isWanted && finish(response));
    return () => {
      isWanted = false;
    };
  }, [isOpen, status]);

  return {status, retry: () => setStatus('loading')};
};
