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

/** Forgets the product once the customer comes back without an address, or with one opens something else. */
const forgetWhenGivenUp =
  (change: 'left' | 'returned'): Thunk =>
  (dispatch, getState, {menu}) => {
    if (needsAddressSelector(getState()) === (change === 'returned')) dispatch(menu.cleanSelectedMenuItem());
  };

/** Once there is an address and its store's menu, opens what the customer pressed before they had one. */
export const useReplay = () => {
  const dispatch = useDispatch();
  const menuItems = useSelector(({menu}) => menu.menuList);
  const isDue = useSelector(isReplayDueSelector);
  const isFocused = useIsFocused();

  useEffect(() => () => dispatch(forgetWhenGivenUp(isFocused ? 'left' : 'returned')), [dispatch, isFocused]);

  useEffect(() => {
    if (!isDue || !isFocused) return undefined;
    const timer = setTimeout(() => dispatch(handleSelectedMenuItemEffect()), REPLAY_DELAY_MS);
    return () => clearTimeout(timer);
  }, [dispatch, isDue, isFocused, menuItems]);
};
