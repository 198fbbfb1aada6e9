import {type ComponentType, lazy} from 'react';

import InitialLoading from '@/app/screens/InitialLoading';
import type {RouteName} from '@/store/nav/routes';


import {Placeholder} from './Placeholder';
import type {ScreenProps} from './ScreenHost';

type Screen = ComponentType<ScreenProps<never>>;

/** Loads a screen when it is first opened, so that the first one doesn't wait for the rest. */
const later = (load: () => Promise<{default: Screen}>): Screen => lazy(load);

const ModalScreen = later(() => import('@/app/screens/ModalScreen'));

const screens: Partial<Record<RouteName, Screen>> = {
  InitialLoading,
  Maintenance: later(() => import('@/app/screens/Maintenance')),
  Modal: ModalScreen,
  NestedModal: ModalScreen,
};

/** The screen of a route; those that aren't built yet show their name. */
export const screenOf = (name: RouteName): Screen => screens[name] ?? Placeholder;
