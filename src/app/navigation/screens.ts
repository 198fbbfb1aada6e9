import InitialLoading from '@/app/screens/InitialLoading';
import type {RouteName} from '@/store/nav/routes';

import {Placeholder} from './Placeholder';
import type {AnyScreen} from './ScreenHost';
import {later} from './later';

const ModalScreen = later(() => import('@/app/screens/ModalScreen'));

const screens: Partial<Record<RouteName, AnyScreen>> = {
  InitialLoading,
  Maintenance: later(() => import('@/app/screens/Maintenance')),
  Modal: ModalScreen,
  NestedModal: ModalScreen,
};

/** The screen of a route; those that aren't built yet show their name. */
export const screenOf = (name: RouteName): AnyScreen => screens[name] ?? Placeholder;
