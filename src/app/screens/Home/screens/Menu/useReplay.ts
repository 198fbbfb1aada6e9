import {useEffect} from 'react';

import {useIsFocused} from '@/app/navigation/screenNavigation';
import {useDispatch} from '@/app/useDispatch';
import {useSelector} from '@/app/useSelector';
import {needsAddressSelector} from '@/store/delivery/selectors';
import {hasMenuErrorSelector, isMenuLoadingSelector} from '@/store/menu/selectors';
import type {RootState, Thunk} from '@/store/types';

import {handleSelectedMenuItemEffect} from './openers';

/** Lets the address screen slide away first. */
const REPLAY_DELAY_MS = 1000;

/** Until a load has succeeded, the menu and the promotions may still be another store's. */
const isReplayDueSelector = (state: RootState) =>
  Boolean(state.menu.selectedMenuItem) &&
  !needsAddressSelector(state) &&
  // After a slow start the saved store can arrive while the address screen is open.
  !state.delivery.formerChoice &&
  !isMenuLoadingSelector(state) &&
  !hasMenuErrorSelector(state);

const forgetWithoutAddress =
  (): Thunk =>
  (dispatch, getState, {menu}) => {
    if (needsAddressSelector(getState())) dispatch(menu.cleanSelectedMenuItem());
  };

/**
 * Once there is an address and its store's menu, opens what the customer pressed before they had one. It never opens
 * over another screen.
 */
export const useReplay = () => {
  const dispatch = useDispatch();
  const menuItems = useSelector(({menu}) => menu.menuList);
  const isDue = useSelector(isReplayDueSelector);
  const isFocused = useIsFocused();

  useEffect(() => {
    if (isFocused) return undefined;
    // Whoever comes back from the address screen without an address has given up the product, too.
    return () => dispatch(forgetWithoutAddress());
  }, [dispatch, isFocused]);

  useEffect(() => {
    if (!isDue || !isFocused) return undefined;
    const timer = setTimeout(() => dispatch(handleSelectedMenuItemEffect()), REPLAY_DELAY_MS);
    return () => clearTimeout(timer);
  }, [dispatch, isDue, isFocused, menuItems]);
};
