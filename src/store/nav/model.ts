import {isNavigator, navigators, type NavigatorName, type RouteName} from './routes';

// Parameters belong to the screens, which know their own: here they are only carried.
export type Params = Record<string, unknown>;

export interface RouteState {
  key: string;
  name: RouteName;
  params?: Params;
  state?: NavigatorState;
}

export interface NavigatorState {
  index: number;
  routes: RouteState[];
  /** For tabs with history: the keys of the visited tabs, each once, the latest last. */
  history?: string[];
}

export interface NavigateRequest {
  routeName: RouteName;
  params?: Params;
  /** The request for the nested navigator. */
  action?: NavigateRequest;
}

/** Gives each new route a key of its own. */
export type NewKey = (name: RouteName) => string;

/** Returns the same route if it already has these parameters, so its screen doesn't re-render. */
export const withParams = (route: RouteState, params: Params = {}): RouteState =>
  Object.entries(params).every(([name, value]) => route.params && Object.is(route.params[name], value))
    ? route
    : {...route, params: {...route.params, ...params}};

/** Puts the state into the route. Returns the same route if it has it already, or if none is given. */
const withState = (route: RouteState, state = route.state): RouteState =>
  state === route.state ? route : {...route, state};

/** Puts the route at that place. Returns the same state if it is there already. */
const replaceAt = (state: NavigatorState, at: number, route: RouteState): NavigatorState =>
  route === state.routes[at]
    ? state
    : {...state, routes: state.routes.map((old, index) => (index === at ? route : old))};

const showTab = (state: NavigatorState, index: number, route: RouteState): NavigatorState => {
  if (index === state.index && route === state.routes[index]) return state;
  return {
    ...replaceAt(state, index, route),
    index,
    ...(state.history && {history: [...state.history.filter(key => key !== route.key), route.key]}),
  };
};

const showInStack = (state: NavigatorState, index: number, route: RouteState): NavigatorState =>
  index === state.index && route === state.routes[index]
    ? state
    : {index, routes: [...state.routes.slice(0, index), route]};

/** A navigator's initial state: its first route, unless the request names another. */
export const openNavigator = (
  name: NavigatorName,
  newKey: NewKey,
  params?: Params,
  request?: NavigateRequest,
): NavigatorState => {
  const {type, routes, remembersTabs, sharesParams} = navigators[name];
  if (type === 'stack') {
    const first = request && routes.includes(request.routeName) ? request : {routeName: routes[0]!};
    return {index: 0, routes: [openRoute(first, newKey)]};
  }
  const shared = sharesParams && !request ? params : undefined;
  const tabs = {index: 0, routes: routes.map(routeName => openRoute({routeName, params: shared}, newKey))};
  const state = (request && navigate(name, tabs, request, newKey)) ?? tabs;
  return remembersTabs ? {...state, history: [state.routes[state.index]!.key]} : state;
};

export const openRoute = ({routeName, params, action}: NavigateRequest, newKey: NewKey): RouteState => ({
  key: newKey(routeName),
  name: routeName,
  ...(params && {params}),
  ...(isNavigator(routeName) && {state: openNavigator(routeName, newKey, params, action)}),
});

const push = ({routes}: NavigatorState, request: NavigateRequest, newKey: NewKey): NavigatorState => ({
  index: routes.length,
  routes: [...routes, openRoute(request, newKey)],
});

const holds = (name: NavigatorName, wanted: RouteName): boolean =>
  navigators[name].routes.some(route => route === wanted || (isNavigator(route) && holds(route, wanted)));

/** Updates a route that is already open: merges its parameters and passes on the nested request. */
const reopenRoute = (route: RouteState, {params, action}: NavigateRequest, newKey: NewKey): RouteState => {
  const merged = withParams(route, params);
  if (!action || !merged.state || !isNavigator(merged.name)) return merged;
  return withState(merged, navigate(merged.name, merged.state, action, newKey));
};

/** The order in which a navigator offers a request to those nested in it. */
const offered = (type: 'stack' | 'tabs', {index, routes}: NavigatorState): number[] => {
  const indexes = routes.map((_route, at) => at);
  return type === 'stack' ? indexes.reverse() : [index, ...indexes.filter(at => at !== index)];
};

/** The state after the request, or undefined when neither this navigator nor a nested one knows the route. */
export const navigate = (
  name: NavigatorName,
  state: NavigatorState,
  request: NavigateRequest,
  newKey: NewKey,
): NavigatorState | undefined => {
  const {type, routes} = navigators[name];
  const show = type === 'stack' ? showInStack : showTab;

  for (const at of offered(type, state)) {
    const route = state.routes[at]!;
    if (!route.state || !isNavigator(route.name)) continue;
    const nested = navigate(route.name, route.state, request, newKey);
    if (nested) return show(state, at, withState(route, nested));
  }

  if (routes.includes(request.routeName)) {
    const at = state.routes.findIndex(route => route.name === request.routeName);
    if (at >= 0) return show(state, at, reopenRoute(state.routes[at]!, request, newKey));
    return push(state, request, newKey);
  }

  // A tab can be requested before the screen that holds the tabs is open.
  const holder = type === 'stack' && routes.find(route => isNavigator(route) && holds(route, request.routeName));
  return holder ? push(state, {routeName: holder, action: request}, newKey) : undefined;
};

type Change = (state: NavigatorState, navigator: (typeof navigators)[NavigatorName]) => NavigatorState | undefined;

/** Applies a change to the innermost active navigator that accepts it. */
const changeInnermost = (name: NavigatorName, state: NavigatorState, change: Change): NavigatorState | undefined => {
  const route = state.routes[state.index]!;
  const nested = route.state && isNavigator(route.name) && changeInnermost(route.name, route.state, change);
  return nested ? replaceAt(state, state.index, withState(route, nested)) : change(state, navigators[name]);
};

/** Adds a route to the innermost shown stack that registers its name. */
export const pushRoute = (root: NavigatorState, request: NavigateRequest, newKey: NewKey): NavigatorState =>
  changeInnermost('Root', root, (state, {type, routes}) =>
    type === 'stack' && routes.includes(request.routeName) ? push(state, request, newKey) : undefined,
  ) ?? root;

const showPreviousTab = (state: NavigatorState): NavigatorState | undefined => {
  const history = state.history?.slice(0, -1) ?? [];
  const index = state.routes.findIndex(({key}) => key === history.at(-1));
  return index < 0 ? undefined : {...state, index, history};
};

const popRoutes = (state: NavigatorState, count: number): NavigatorState | undefined => {
  const index = Math.max(0, state.index - count);
  return state.index > 0 ? {index, routes: state.routes.slice(0, index + 1)} : undefined;
};

/** Goes back in the innermost navigator that can. */
export const goBack = (root: NavigatorState, count = 1): NavigatorState =>
  changeInnermost('Root', root, (state, {type}) =>
    type === 'tabs' ? showPreviousTab(state) : popRoutes(state, count),
  ) ?? root;

/** Pops routes off the stack that holds the current screen, but never its first one. */
export const pop = (root: NavigatorState, count = 1): NavigatorState =>
  changeInnermost('Root', root, (state, {type}) =>
    type === 'tabs' ? undefined : (popRoutes(state, count) ?? state),
  ) ?? root;

/** Removes routes from both stacks, wherever they are. */
export const closeInStacks = (state: NavigatorState, keys: readonly string[]): NavigatorState => {
  const routes = state.routes
    .filter(({key}) => !keys.includes(key))
    .map(route =>
      route.name === 'MainStack' && route.state ? {...route, state: closeInStacks(route.state, keys)} : route,
    );
  return routes.length > 0 ? {index: routes.length - 1, routes} : state;
};

/** Updates the route with this key, wherever it is in the tree. */
export const changeRoute = (
  state: NavigatorState,
  key: string,
  change: (route: RouteState) => RouteState,
): NavigatorState => {
  for (const [at, route] of state.routes.entries()) {
    const changed =
      route.key === key ? change(route) : withState(route, route.state && changeRoute(route.state, key, change));
    if (changed !== route) return replaceAt(state, at, changed);
  }
  return state;
};

/** The deepest shown route. */
const getShownRoute = ({routes, index}: NavigatorState): RouteState => {
  const route = routes[index]!;
  return route.state ? getShownRoute(route.state) : route;
};

/** Identifies the current screen, even against a later one of the same name. */
export const getScreenKey = (state: NavigatorState): string => getShownRoute(state).key;

/** The name of the current screen; null without a state. */
export const getCurrentRouteName = (state?: NavigatorState | null): RouteName | null =>
  state ? getShownRoute(state).name : null;

export const isShown = (state: NavigatorState, key: string): boolean => {
  const route = state.routes[state.index]!;
  return route.key === key || Boolean(route.state && isShown(route.state, key));
};

const find = (state: NavigatorState, by: 'key' | 'name', value: string): RouteState | undefined => {
  for (const route of state.routes) {
    const found = route[by] === value ? route : route.state && find(route.state, by, value);
    if (found) return found;
  }
  return undefined;
};

/** The open route with this key, shown or not. */
export const findRoute = (state: NavigatorState, key: string): RouteState | undefined => find(state, 'key', key);

/** The open route of this name, shown or not. */
export const findRouteByName = (state: NavigatorState, name: RouteName): RouteState | undefined =>
  find(state, 'name', name);

/** Whether the customer is on a screen that wasn't open yet before. Going back doesn't count. */
export const isOnNewScreen = (before: NavigatorState, now: NavigatorState): boolean =>
  !findRoute(before, getScreenKey(now));
