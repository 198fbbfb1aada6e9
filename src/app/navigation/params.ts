import type {Params} from '@/store/nav/model';
import type {RouteName} from '@/store/nav/routes';

/** What each screen can be opened with. A route that isn't listed takes any parameters. */
export interface RouteParams {
  EditAddress: {showCloseButton?: boolean};
  Login: {isGuestUser?: boolean};
}

export type ParamsOf<Name extends RouteName> = Name extends keyof RouteParams ? RouteParams[Name] : Params;
