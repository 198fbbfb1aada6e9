import {useEffect} from 'react';

import {useDispatch} from '@/app/useDispatch';
import {useSelector} from '@/app/useSelector';
import {hasValidAddress} from '@/utils/addresses';

import {handleSelectedMenuItemEffect} from './openers';

/** Lets the address screen slide away first. */
const REPLAY_DELAY_MS = 1000;

/** Once there is an address and its store's menu, opens what the customer pressed before they had one. */
export const useReplay = () => {
  const dispatch = useDispatch();
  const menuItems = useSelector(({menu}) => menu.menuList);
  const isDue = useSelector(({auth, menu}) => Boolean(menu.selectedMenuItem) && hasValidAddress(auth.activeAddress));

  useEffect(() => {
    if (!isDue || menuItems.length === 0) return undefined;
    const timer = setTimeout(() => dispatch(handleSelectedMenuItemEffect()), REPLAY_DELAY_MS);
    return () => clearTimeout(timer);
  }, [dispatch, isDue, menuItems]);
};
