import {useCallback, useEffect, useLayoutEffect, useReducer} from 'react';

import {useIsFocused} from '@/app/navigation/screenNavigation';
import {useDispatch} from '@/app/useDispatch';
import {useSelector} from '@/app/useSelector';
import delivery from '@/store/delivery/actions';
import menu from '@/store/menu/actions';
import {hasMenuErrorSelector, isMenuLoadingSelector, isMenuWithoutStoreSelector} from '@/store/menu/selectors';
import settings from '@/store/settings/actions';

export type MenuStatus = 'loading' | 'failed' | 'loaded';

/** Loads the tab when it is created. `retry` is for the no-connection view. */
export const useMenuLoad = (): {status: MenuStatus; retry: () => void} => {
  const dispatch = useDispatch();
  const isFocused = useIsFocused();
  const isLoading = useSelector(isMenuLoadingSelector);
  const hasError = useSelector(hasMenuErrorSelector);
  // Signing out empties the menu some time before it is requested again.
  const isEmptied = useSelector(({menu: {menuChoice}}) => menuChoice === null) && !hasError;
  const hasStore = useSelector(state => Boolean(state.delivery.selectedStore?.id));
  const isWithoutStore = useSelector(isMenuWithoutStoreSelector);
  // Covers the time before the requests have set their own loading flags.
  const [isPreparing, setPreparing] = useReducer((_: boolean, next: boolean) => next, true);

  useLayoutEffect(() => {
    dispatch(menu.setUp());
    setPreparing(false);
  }, [dispatch]);

  // After a very slow start the store can arrive later than the menu.
  const needsReload = isWithoutStore && hasStore && isFocused && !isLoading && !hasError && !isPreparing;
  useEffect(() => {
    if (needsReload) dispatch(menu.reloadMenu());
  }, [dispatch, needsReload]);

  const retry = useCallback(async () => {
    setPreparing(true);
    // A start without a network couldn't load the settings and the store either.
    void dispatch(settings.reloadFailedSettings());
    if (!hasStore) await dispatch(delivery.setUp());
    dispatch(menu.reloadMenu());
    setPreparing(false);
  }, [dispatch, hasStore]);

  if (isPreparing || isLoading || isEmptied) return {status: 'loading', retry};
  return {status: hasError ? 'failed' : 'loaded', retry};
};
