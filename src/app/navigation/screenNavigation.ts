import {createContext, useContext, useMemo} from 'react';
import {useSelector, useStore} from 'react-redux';

import nav from '@/store/nav/actions';
import {findRoute, isShown, type NavigateRequest, type Params} from '@/store/nav/model';
import type {RouteName} from '@/store/nav/routes';
import type {Dispatch, RootState} from '@/store/types';

import type {ParamsOf} from './params';

/** What a screen moves the customer with. Each operation changes the `nav` slice, which the navigator then draws. */
export interface ScreenNavigation<Name extends RouteName = RouteName> {
  state: {key: string; index: number; isTransitioning: boolean};
  /** Returns to the route when it is already open, merging the parameters into its own. */
  navigate: <To extends RouteName>(routeName: To, params?: ParamsOf<To>, action?: NavigateRequest) => void;
  /** Closes this screen; nothing when it is no longer the shown one. */
  goBack: () => void;
  /** Closes the uppermost screens of the shown stack: a modal that this screen has opened, or else this one. */
  pop: (count?: number) => void;
  popToTop: () => void;
  replace: <To extends RouteName>(routeName: To, params?: ParamsOf<To>) => void;
  /** Leaves only this route open, and what the nested request names in it. */
  reset: <To extends RouteName>(routeName: To, params?: ParamsOf<To>, action?: NavigateRequest) => void;
  setParams: (params: Partial<ParamsOf<Name>>) => void;
  getParam: <Key extends keyof ParamsOf<Name>>(name: Key) => ParamsOf<Name>[Key] | undefined;
  /** Tells when the screen comes into view or leaves it; returns the function that ends this. */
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
    navigate: (routeName, params, action) => void dispatch(nav.navigate(routeName, params as Params, action)),
    goBack: () => void dispatch(nav.back({key})),
    pop: count => void dispatch(nav.pop({key, count})),
    popToTop: () => void dispatch(nav.popToTop()),
    replace: (routeName, params) => void dispatch(nav.replace(key, routeName, params as Params)),
    reset: (routeName, params, action) => void dispatch(nav.reset(routeName, params as Params, action)),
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

/** The key of the screen that a component stands in. */
export const ScreenKey = createContext('');

/** The navigation of the screen that a component stands in; screens themselves get it as a property. */
export const useScreenNavigation = <Name extends RouteName = RouteName>(): ScreenNavigation<Name> => {
  const key = useContext(ScreenKey);
  const store = useStore<RootState>();
  return useMemo(() => createScreenNavigation(store, key) as unknown as ScreenNavigation<Name>, [store, key]);
};

export const useIsFocused = (): boolean => {
  const key = useContext(ScreenKey);
  return useSelector(({nav: state}: RootState) => isShown(state, key));
};
