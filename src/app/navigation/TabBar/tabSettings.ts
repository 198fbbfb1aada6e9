import {fornoPointsEnabled} from '@/config/country';
import type {IconName} from '@/config/icons';
import {strings} from '@/config/texts/app';
import type {RouteName} from '@/store/nav/routes';

export type TabKey = Extract<RouteName, 'Menu' | 'Points' | 'CheckOrder' | 'Orders' | 'Profile'>;

interface TabSetting {
  key: TabKey;
  icon: IconName;
  activeIcon: IconName;
  label: () => string;
}

const tab = (key: TabKey, icon: 'pizza' | 'star' | 'cart' | 'receipt' | 'person', label: () => string): TabSetting => ({
  key,
  icon: `${icon}-outline`,
  activeIcon: icon,
  label,
});

/** The buttons from left to right. Without the points programme, its button has no screen to open. */
export const tabSettings: TabSetting[] = [
  tab('Menu', 'pizza', strings.MENU),
  ...(fornoPointsEnabled ? [tab('Points', 'star', strings.POINTS_LABEL)] : []),
  tab('CheckOrder', 'cart', strings.CHECK_ORDER_LABEL),
  tab('Orders', 'receipt', strings.ORDERS_LABEL),
  tab('Profile', 'person', strings.PROFILE_LABEL),
];
