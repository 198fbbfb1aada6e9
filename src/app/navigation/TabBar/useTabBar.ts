import {useCallback} from 'react';

import {useScreenNavigation} from '@/app/navigation/screenNavigation';
import {useDispatch} from '@/app/useDispatch';
import {useSelector} from '@/app/useSelector';
import {strings} from '@/config/texts/app';
import analytics from '@/store/analytics/actions';
import {EVENTS} from '@/store/analytics/events';
import {findRoute} from '@/store/nav/model';

import {type TabKey, tabSettings} from './tabSettings';

const PRESS_EVENTS = {
  Menu: EVENTS.MENU,
  Points: EVENTS.POINTS,
  CheckOrder: EVENTS.CHECK_ORDER,
  Orders: EVENTS.ORDERS,
  Profile: EVENTS.PROFILE,
  Login: EVENTS.LOGIN,
};

/** What the bar shows and does. A guest counts as somebody who is signed in. */
export const useTabBar = () => {
  const dispatch = useDispatch();
  const navigation = useScreenNavigation();
  const {key} = navigation.state;
  const shownTab = useSelector(({nav}) => {
    const tabs = findRoute(nav, key)?.state;
    return tabs?.routes[tabs.index]?.name;
  });
  const hasNoUser = useSelector(({auth}) => !auth.currentUser);
  const activeOrders = useSelector(({order}) => order.activeOrders?.length ?? 0);
  const quantity = useSelector(({cart}) => cart.prices?.quantity ?? 0);

  const press = useCallback(
    (tab: TabKey) => {
      const target = tab === 'Profile' && hasNoUser ? 'Login' : tab;
      dispatch(analytics.logEvent(PRESS_EVENTS[target]));
      navigation.navigate(target, {isGuestUser: hasNoUser});
    },
    [dispatch, hasNoUser, navigation],
  );

  const counts: Partial<Record<TabKey, number>> = {Orders: activeOrders, CheckOrder: quantity};

  const tabs = tabSettings.map(({key: tab, icon, activeIcon, label}) => ({
    name: tab,
    icon: tab === shownTab ? activeIcon : icon,
    isActive: tab === shownTab,
    label: tab === 'Profile' && hasNoUser ? strings.PROFILE_GUEST_LABEL() : label(),
    count: counts[tab] ?? 0,
  }));

  return {tabs, press};
};
