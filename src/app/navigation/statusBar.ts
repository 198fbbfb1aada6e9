import {colors} from '@/app/styles';
import {isIos} from '@/config/device';
import type {RouteName} from '@/store/nav/routes';

interface StatusBarPreset {
  content: 'dark' | 'light';
  background: string;
  animated: boolean;
}

const transparentStatusBar: StatusBarPreset = {
  content: 'dark',
  background: 'rgba(255, 255, 255, 0.6)',
  animated: true,
};
const greenStatusBar: StatusBarPreset = {
  content: 'light',
  background: colors.basil500,
  animated: isIos,
};
const whiteStatusBar: StatusBarPreset = {
  content: 'dark',
  background: colors.white,
  animated: true,
};

const statusBarStyles: {default: StatusBarPreset} & Partial<Record<RouteName, StatusBarPreset>> = {
  Login: transparentStatusBar,
  EnterAddress: transparentStatusBar,
  SignUp: transparentStatusBar,
  Menu: greenStatusBar,
  default: whiteStatusBar,
};

export const statusBarOf = (route: RouteName | null): StatusBarPreset =>
  (route && statusBarStyles[route]) ?? statusBarStyles.default;
