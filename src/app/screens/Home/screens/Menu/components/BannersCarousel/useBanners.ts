import {useState} from 'react';

import {useSelector} from '@/app/useSelector';
import {bannersSelector} from '@/store/menu/selectors';
import type {Banner} from '@/store/menu/types';

const NONE_YET: Banner[] = [];

/**
 * The banners of the shown menu; undefined if it has none. The list is empty while their place is kept free: until they
 * arrive and, should none come, for as long as the customer looks at this menu, so that nothing moves under their finger.
 */
export const useBanners = (): Banner[] | undefined => {
  const menuChoice = useSelector(({menu}) => menu.menuChoice);
  const banners = useSelector(bannersSelector);
  const canArrive = useSelector(({menu}) => menu.bannersLoading || !menu.bannersError);
  const [placeKeptFor, keepPlaceFor] = useState<typeof menuChoice>();

  const hasPlace = banners ? banners.length > 0 : canArrive;
  if (hasPlace && placeKeptFor !== menuChoice) keepPlaceFor(menuChoice);
  return hasPlace || placeKeptFor === menuChoice ? (banners ?? NONE_YET) : undefined;
};
