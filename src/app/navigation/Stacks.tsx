import {createNavigationContainerRef, NavigationContainer} from '@react-navigation/native';
import {createStackNavigator, type StackNavigationProp} from '@react-navigation/stack';
import {useEffect, useRef, useState} from 'react';
import {StyleSheet} from 'react-native';
import {useStore} from 'react-redux';

import {useReducedMotion} from '@/app/components/animations/useReducedMotion';
import {colors} from '@/app/styles';
import {useDispatch} from '@/app/useDispatch';
import {useSelector} from '@/app/useSelector';
import nav from '@/store/nav/actions';
import {findRoute, type NavigatorState} from '@/store/nav/model';
import {navigators, type RouteName} from '@/store/nav/routes';
import type {RootState} from '@/store/types';

import {Home} from './Home';
import {Preloader} from './Preloader';
import {ScreenHost} from './ScreenHost';
import {screenOf} from './screens';
import {transitionOf} from './transitions';

const Root = createStackNavigator();
const Main = createStackNavigator();
const container = createNavigationContainerRef();

interface LibraryRoute {
  key: string;
  name: string;
  state?: {index: number; routes: LibraryRoute[]};
}

/** The library renders only the two stacks, and needs only their routes' keys and names. */
const toLibraryState = ({index, routes}: NavigatorState): {index: number; routes: LibraryRoute[]} => ({
  index,
  routes: routes.map(({key, name, state}) => ({
    key,
    name,
    ...(name === 'MainStack' && state && {state: toLibraryState(state)}),
  })),
});

const keysOf = (state: {routes: readonly {key?: string; name: string; state?: unknown}[]} | undefined): string[] =>
  state?.routes.flatMap(({key = '', name, state: nested}) => [
    key,
    ...(name === 'MainStack' ? keysOf(nested as typeof state) : []),
  ]) ?? [];

interface LibraryScreenProps {
  route: {key: string; name: string};
  navigation: StackNavigationProp<Record<string, undefined>>;
}

const Screen = ({route, navigation}: LibraryScreenProps) => {
  const name = route.name as RouteName;
  // A card's content sets how far from the top a closing swipe may begin.
  const gestureResponseDistance = useSelector(
    (state: RootState) => findRoute(state.nav, route.key)?.params?.gestureResponseDistance as number | undefined,
  );
  useEffect(() => {
    if (gestureResponseDistance !== undefined) navigation.setOptions({gestureResponseDistance});
  }, [gestureResponseDistance, navigation]);

  return <ScreenHost component={name === 'Home' ? Home : screenOf(name)} name={name} routeKey={route.key} />;
};

const MainStack = () => {
  const isStill = useReducedMotion();
  return (
    <Main.Navigator screenOptions={{headerShown: false, cardStyle: styles.card}}>
      {navigators.MainStack.routes.map(name => (
        <Main.Screen key={name} component={Screen} name={name} options={transitionOf(name, isStill)} />
      ))}
    </Main.Navigator>
  );
};

const RootStack = () => {
  const isStill = useReducedMotion();
  return (
    <Root.Navigator screenOptions={{headerShown: false}}>
      {navigators.Root.routes.map(name => (
        <Root.Screen
          key={name}
          component={name === 'MainStack' ? MainStack : Screen}
          name={name}
          options={transitionOf(name, isStill)}
        />
      ))}
    </Root.Navigator>
  );
};

/** Renders the `nav` slice, and reports back the routes that the library closes by itself, as after a swipe. */
export const Stacks = () => {
  const store = useStore<RootState>();
  const dispatch = useDispatch();
  const [initialState] = useState(() => toLibraryState(store.getState().nav));
  const shown = useRef(keysOf(initialState).join(' '));

  const syncFromStore = () => {
    const state = toLibraryState(store.getState().nav);
    const keys = keysOf(state).join(' ');
    if (!container.isReady() || keys === shown.current) return;
    shown.current = keys;
    container.resetRoot(state);
  };
  useEffect(() => store.subscribe(syncFromStore));

  // Most changes only echo ours. If a route that we rendered is missing, a swipe has closed it.
  const onStateChange = (state: Parameters<typeof keysOf>[0]) => {
    const keys = keysOf(state);
    const closed = shown.current.split(' ').filter(key => !keys.includes(key));
    if (closed.length === 0) return;
    shown.current = keys.join(' ');
    dispatch(nav.closed(closed));
  };

  return (
    <NavigationContainer
      ref={container}
      documentTitle={{enabled: false}}
      initialState={initialState}
      onReady={syncFromStore}
      onStateChange={onStateChange}
    >
      <RootStack />
      <Preloader />
    </NavigationContainer>
  );
};

const styles = StyleSheet.create({card: {backgroundColor: colors.white}});
