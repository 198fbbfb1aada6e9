import type {KnownCustomer} from '@/app/screens/Auth/screens/SignUp/initialValues';
import type {Params} from '@/store/nav/model';
import type {RouteName} from '@/store/nav/routes';

/** What each screen can be opened with. A route that isn't listed takes any parameters. */
export interface RouteParams {
  CodeVerification: {userData: {email: string}};
  EditAddress: {showCloseButton?: boolean};
  Login: {isGuestUser?: boolean};
  PasswordRecoverySuccess: {isUpdatePassword?: boolean};
  RecoverPassword: {email?: string};
  RecoverPasswordCodeVerification: {email: string; isUpdatePassword?: boolean};
  SignUp: {isGuestUser?: boolean; userData?: KnownCustomer | null};
  SocialLogin: {source: {uri: string}; provider?: string};
}

export type ParamsOf<Name extends RouteName> = Name extends keyof RouteParams ? RouteParams[Name] : Params;
