import InitialLoading from '@/app/screens/InitialLoading';
import type {RouteName} from '@/store/nav/routes';

import {Placeholder} from './Placeholder';
import type {AnyScreen} from './ScreenHost';
import {lazyScreen} from './lazyScreen';

const Login = lazyScreen(() => import('@/app/screens/Auth/screens/Login'));
const ModalScreen = lazyScreen(() => import('@/app/screens/ModalScreen'));

const screens: Partial<Record<RouteName, AnyScreen>> = {
  InitialLoading,
  CodeVerification: lazyScreen(() => import('@/app/screens/Auth/screens/SignUp/screens/SignUpCodeVerification')),
  GuestPasswordInput: lazyScreen(() => import('@/app/screens/Home/screens/Menu/screens/GuestPasswordInput')),
  Login,
  SocialLogin: lazyScreen(() => import('@/app/screens/Auth/screens/SocialLogin')),
  Maintenance: lazyScreen(() => import('@/app/screens/Maintenance')),
  Modal: ModalScreen,
  NestedModal: ModalScreen,
  PasswordlessLogin: lazyScreen(() => import('@/app/screens/Auth/screens/PasswordlessLogin')),
  PasswordRecoverySuccess: lazyScreen(
    () => import('@/app/screens/Auth/screens/RecoverPassword/screens/PasswordRecoverySuccess'),
  ),
  RecoverPassword: lazyScreen(() => import('@/app/screens/Auth/screens/RecoverPassword')),
  RecoverPasswordCodeVerification: lazyScreen(
    () => import('@/app/screens/Auth/screens/RecoverPassword/screens/ResetPasswordCodeVerification'),
  ),
  SignUp: lazyScreen(() => import('@/app/screens/Auth/screens/SignUp')),
  UserNotFound: lazyScreen(() => import('@/app/screens/Auth/screens/UserNotFound')),
};

/** The screen of a route; those that aren't built yet show their name. */
export const screenOf = (name: RouteName): AnyScreen => screens[name] ?? Placeholder;

/** Has ready what most customers open first, and what its script shares with other screens, before they press. */
export const loadAhead = () => {
  // Older browsers can't tell when nothing else is to do, and load it with the press.
  if ('requestIdleCallback' in globalThis) requestIdleCallback(() => void Login.prepare().catch(() => undefined));
};
