import {createContext, useContext, useMemo} from 'react';
import {useStore} from 'react-redux';

import {useSelector} from '@/app/useSelector';
import nav from '@/store/nav/actions';
import {findRoute, isShown, type NavigateRequest} from '@/store/nav/model';
import type {ParamsOf, RouteArgs} from '@/store/nav/params';
import type {RouteName} from '@/store/nav/routes';
import type {Dispatch, RootState} from '@/store/types';

/** A screen's `navigation` prop. Each operation changes the `nav` slice, which the navigator then renders. */
export interface ScreenNavigation<Name extends RouteName = RouteName> {
  state: {key: string; index: number; isTransitioning: boolean};
  /** Returns to the route when it is already open, merging the parameters into its own. */
  navigate: <To extends RouteName>(routeName: To, ...args: RouteArgs<To, [NavigateRequest]>) => void;
  /** Opens a new screen even if the route is already open; nothing when this screen is no longer the shown one. */
  push: <To extends RouteName>(routeName: To, ...args: RouteArgs<To>) => void;
  /** Closes this screen; nothing when it is no longer the shown one. */
  goBack: () => void;
  /** Closes the uppermost screens of the shown stack: a modal that this screen has opened, or else this one. */
  pop: (count?: number) => void;
  popToTop: () => void;
  replace: <To extends RouteName>(routeName: To, ...args: RouteArgs<To>) => void;
  /** Leaves only this route open, and what the nested request names in it. */
  reset: <To extends RouteName>(routeName: To, ...args: RouteArgs<To, [NavigateRequest]>) => void;
  setParams: (params: Partial<ParamsOf<Name>>) => void;
  getParam: <Key extends keyof ParamsOf<Name>>(name: Key) => ParamsOf<Name>[Key] | undefined;
  /** Subscribes to the screen gaining or losing focus; returns the function that unsubscribes. */
  addListener: (event: 'focus' | 'blur', listener: () => void) => () => void;
}

interface StoreLike {
  dispatch: unknown;
  getState: () => RootState;
  subscribe: (listener: () => void) => () => void;
}

const createScreenNavigation = (store: StoreLike, key: string): ScreenNavigation => {
  const dispatch = store.dispatch as Dispatch;
  const route = () => findRoute(store.getState().nav, key);
  return {
    get state() {
      const {index, isTransitioning} = store.getState().nav;
      return {key, index, isTransitioning};
    },
    navigate: (routeName, ...args) => void dispatch(nav.navigate(routeName, ...args)),
    push: (routeName, ...args) => void dispatch(nav.push(key, routeName, ...args)),
    goBack: () => void dispatch(nav.back({key})),
    pop: count => void dispatch(nav.pop({key, count})),
    popToTop: () => void dispatch(nav.popToTop()),
    replace: (routeName, ...args) => void dispatch(nav.replace(key, routeName, ...args)),
    reset: (routeName, ...args) => void dispatch(nav.reset(routeName, ...args)),
    setParams: params => void dispatch(nav.setParams(key, params)),
    getParam: name => route()?.params?.[name as string] as never,
    addListener: (event, listener) => {
      let shown = isShown(store.getState().nav, key);
      return store.subscribe(() => {
        const now = isShown(store.getState().nav, key);
        if (now === shown) return;
        shown = now;
        if (now === (event === 'focus')) listener();
      });
    },
  };
};

/** The key of the screen that contains the component. */
export const ScreenKey = createContext('');

/** The navigation of the screen that contains the component; screens themselves get it as a prop. */
export const useScreenNavigation = <Name extends RouteName = RouteName>(): ScreenNavigation<Name> => {
  const key = useContext(ScreenKey);
  const store = useStore<RootState>();
  return useMemo(() => createScreenNavigation(store, key) as unknown as ScreenNavigation<Name>, [store, key]);
};

export const useIsFocused = (): boolean => {
  const key = useContext(ScreenKey);
  return useSelector(({nav: state}) => isShown(state, key));
};

/** Whether this component's screen is closing or covered by another. Never true outside a screen. */
export const useHasLeftScreen = (): boolean => {
  const isInScreen = Boolean(useContext(ScreenKey));
  return !useIsFocused() && isInScreen;
};
