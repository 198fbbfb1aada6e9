import {useState} from 'react';

import {useStableCallback} from '@/app/useStableCallback';

/** `refreshed` stays true from the first pull on, and tells `LoadingWrapper` to leave the content in place. */
export const usePullToRefresh = (load: () => unknown) => {
  const [refreshed, setRefreshed] = useState(false);
  const onRefresh = useStableCallback(async () => {
    setRefreshed(true);
    await load();
  });
  return {refreshed, onRefresh};
};
