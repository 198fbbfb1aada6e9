import type {PlainAction, Thunk} from '../types';

import {findRoute, getScreenKey, isShown, type NavigateRequest, type NavigatorState, type Params} from './model';
import type {RouteArgs} from './params';
import type {RouteName} from './routes';

export const actions = {
  NAVIGATE: '@@NAV/NAVIGATE',
  PUSH: '@@NAV/PUSH',
  BACK: '@@NAV/BACK',
  POP: '@@NAV/POP',
  RESET: '@@NAV/RESET',
  POP_TO_TOP: '@@NAV/POP_TO_TOP',
  REPLACE: '@@NAV/REPLACE',
  SET_PARAMS: '@@NAV/SET_PARAMS',
  CLOSED: '@@NAV/CLOSED',
  END_TRANSITION: '@@NAV/END_TRANSITION',
  RESTORE: '@@NAV/RESTORE',
} as const;

export interface NavPayloads {
  [actions.NAVIGATE]: NavigateRequest;
  /** Acts only while the route with this key is shown, so a second press can't open the screen twice. */
  [actions.PUSH]: {key: string; request: NavigateRequest};
  /** With a key, acts only while that route is shown, so a late response or a second press can't close another screen. */
  [actions.BACK]: {key?: string; count?: number};
  /** With a key, acts only while that route is open, even if others cover it. */
  [actions.POP]: {key?: string; count?: number};
  [actions.RESET]: NavigateRequest;
  [actions.POP_TO_TOP]: undefined;
  [actions.REPLACE]: {key: string; request: NavigateRequest};
  [actions.SET_PARAMS]: {key: string; params: Params};
  [actions.CLOSED]: readonly string[];
  [actions.END_TRANSITION]: undefined;
  [actions.RESTORE]: NavigatorState;
}

const create =
  <Type extends keyof NavPayloads>(type: Type) =>
  (payload: NavPayloads[Type]): PlainAction => ({type, payload});

const navigate = <Name extends RouteName>(routeName: Name, ...[params, action]: RouteArgs<Name, [NavigateRequest]>) =>
  create(actions.NAVIGATE)({routeName, params: params as Params, action});

/** Opens a new screen over the one with this key, even if a route of that name is already open. */
const push = <Name extends RouteName>(key: string, routeName: Name, ...[params]: RouteArgs<Name>) =>
  create(actions.PUSH)({key, request: {routeName, params: params as Params}});

const back = (from: NavPayloads[typeof actions.BACK] = {}) => create(actions.BACK)(from);

/** Closes whatever is on top: a modal before the screen under it. */
const pop = create(actions.POP);

/** Resets to `MainStack` with only this route, plus whatever the nested request opens inside it. */
const reset = <Name extends RouteName>(routeName: Name, ...[params, action]: RouteArgs<Name, [NavigateRequest]>) =>
  create(actions.RESET)({routeName, params: params as Params, action});

const popToTop = () => create(actions.POP_TO_TOP)(undefined);

const replace = <Name extends RouteName>(key: string, routeName: Name, ...[params]: RouteArgs<Name>) =>
  create(actions.REPLACE)({key, request: {routeName, params: params as Params}});

const setParams = (key: string, params: Params) => create(actions.SET_PARAMS)({key, params});

/** Removes these routes from the stacks, wherever they are: after a swipe, or because they are no longer needed. */
const closed = create(actions.CLOSED);

const endTransition = () => create(actions.END_TRANSITION)(undefined);

/** Opens every screen again that was open in this state. */
const restore = create(actions.RESTORE);

interface WatchedScreen {
  /** Whether the customer is still on it. */
  isShown: () => boolean;
  /** Whether it is open, if only underneath another screen. */
  isOpen: () => boolean;
  /** Closes it, or as many screens as given, unless the customer has left it. */
  close: (count?: number) => void;
}

/** Call before a request. The result knows the current screen, and tells afterwards whether the customer has stayed. */
const watchScreen = (): Thunk<WatchedScreen> => (dispatch, getState) => {
  const key = getScreenKey(getState().nav);
  return {
    isShown: () => isShown(getState().nav, key),
    isOpen: () => Boolean(findRoute(getState().nav, key)),
    close: count => void dispatch(back({key, count})),
  };
};

export default {
  navigate,
  push,
  back,
  pop,
  reset,
  popToTop,
  replace,
  setParams,
  closed,
  endTransition,
  restore,
  watchScreen,
};
