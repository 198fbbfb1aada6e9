import {useScreenNavigation} from '@/app/navigation/screenNavigation';
import {useSelector} from '@/app/useSelector';
import {t} from '@/config/texts';
import {findRoute} from '@/store/nav/model';

/** The tabs of the screen that contains the bar. Each gets the previous tab, so that a highlight can slide from there. */
export const useTopTabs = () => {
  const navigation = useScreenNavigation();
  const {key} = navigation.state;
  const state = useSelector(({nav}) => findRoute(nav, key)?.state);
  const index = state?.index ?? 0;
  return {
    index,
    prevIndex: Number(state?.routes[index]?.params?.prevIndex ?? 0),
    tabs: (state?.routes ?? []).map(({name}, at) => ({
      name,
      label: t(`app:${name}`),
      isActive: at === index,
      onPress: () => navigation.navigate(name as 'ActiveOrders' | 'PastOrders', {prevIndex: index}),
    })),
  };
};
