import {useSelector} from '@/app/useSelector';
import {bannersSelector} from '@/store/menu/selectors';
import type {Banner} from '@/store/menu/types';

import {useKeptPlace} from '../../useKeptPlace';

const NONE_YET: Banner[] = [];

/** The banners of the shown menu. The list is empty while their place is kept free, and undefined if they have none. */
export const useBanners = (): Banner[] | undefined => {
  const banners = useSelector(bannersSelector);
  const canArrive = useSelector(({menu}) => menu.bannersLoading || !menu.bannersError);
  const hasPlace = useKeptPlace(banners ? banners.length > 0 : canArrive);
  return hasPlace ? (banners ?? NONE_YET) : undefined;
};
