import InitialLoading from '@/app/screens/InitialLoading';
import type {RouteName} from '@/store/nav/routes';

import {Placeholder} from './Placeholder';
import type {AnyScreen} from './ScreenHost';
import {later} from './later';

const Login = later(() => import('@/app/screens/Auth/screens/Login'));
const ModalScreen = later(() => import('@/app/screens/ModalScreen'));

const screens: Partial<Record<RouteName, AnyScreen>> = {
  InitialLoading,
  CodeVerification: later(() => import('@/app/screens/Auth/screens/SignUp/screens/SignUpCodeVerification')),
  GuestPasswordInput: later(() => import('@/app/screens/Home/screens/Menu/screens/GuestPasswordInput')),
  Login,
  SocialLogin: later(() => import('@/app/screens/Auth/screens/SocialLogin')),
  Maintenance: later(() => import('@/app/screens/Maintenance')),
  Modal: ModalScreen,
  NestedModal: ModalScreen,
  PasswordlessLogin: later(() => import('@/app/screens/Auth/screens/PasswordlessLogin')),
  PasswordRecoverySuccess: later(
    () => import('@/app/screens/Auth/screens/RecoverPassword/screens/PasswordRecoverySuccess'),
  ),
  RecoverPassword: later(() => import('@/app/screens/Auth/screens/RecoverPassword')),
  RecoverPasswordCodeVerification: later(
    () => import('@/app/screens/Auth/screens/RecoverPassword/screens/ResetPasswordCodeVerification'),
  ),
  SignUp: later(() => import('@/app/screens/Auth/screens/SignUp')),
  UserNotFound: later(() => import('@/app/screens/Auth/screens/UserNotFound')),
};

/** The screen of a route; those that aren't built yet show their name. */
export const screenOf = (name: RouteName): AnyScreen => screens[name] ?? Placeholder;

/** Has ready what most customers open first, and what its script shares with other screens, before they press. */
export const loadAhead = () => {
  // Older browsers can't tell when nothing else is to do, and load it with the press.
  if ('requestIdleCallback' in globalThis) requestIdleCallback(() => void Login.prepare().catch(() => undefined));
};
