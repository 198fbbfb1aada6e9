import {useState} from 'react';

import {useStableCallback} from '@/app/useStableCallback';

/**
 * `refreshed` is true from the first pull on, and tells `LoadingWrapper` to leave the content in place. If it can become
 * another's, such as another store's, `owner` says whose it is: then `refreshed` starts again.
 */
export const usePullToRefresh = (load: () => unknown, owner?: unknown) => {
  const [pulled, setPulled] = useState<{owner: unknown}>();
  const onRefresh = useStableCallback(async () => {
    setPulled({owner});
    await load();
  });
  return {refreshed: pulled !== undefined && pulled.owner === owner, onRefresh};
};
