import {useEffect} from 'react';

import {useDispatch} from '@/app/useDispatch';
import {useSelector} from '@/app/useSelector';
import {needsAddressSelector} from '@/store/delivery/selectors';
import {hasMenuErrorSelector, isMenuLoadingSelector} from '@/store/menu/selectors';
import type {RootState} from '@/store/types';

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

/** Once there is an address and its store's menu, opens what the customer pressed before they had one. */
export const useReplay = () => {
  const dispatch = useDispatch();
  const menuItems = useSelector(({menu}) => menu.menuList);
  const isDue = useSelector(isReplayDueSelector);

  useEffect(() => {
    if (!isDue) return undefined;
    const timer = setTimeout(() => dispatch(handleSelectedMenuItemEffect()), REPLAY_DELAY_MS);
    return () => clearTimeout(timer);
  }, [dispatch, isDue, menuItems]);
};
