import {isSessionRefused} from '@/platform/http/problem';

import type {ApiResponse} from '../types';

/**
 * What isn't in the list any more counts as deleted, even though the request has failed: its response was lost, or the
 * customer had deleted it on another device.
 */
export const deleteOnce =
  (remove: (id: number) => Promise<ApiResponse>, reload: () => Promise<ApiResponse<{id?: number}[]>>) =>
  async (id: number): Promise<ApiResponse> => {
    const response = await remove(id);
    // A session that couldn't be renewed is refused, too. If the reload renewed it, this response would look like its end.
    if (response.ok || isSessionRefused(response)) return response;
    const {ok, data} = await reload();
    return ok && !data?.some(item => item.id === id) ? {...response, ok: true, problem: null} : response;
  };
