import {createNavigationContainerRef, NavigationContainer} from '@react-navigation/native';
import {createStackNavigator, type StackNavigationOptions} from '@react-navigation/stack';
import {StatusBar} from 'expo-status-bar';
import {useEffect, useRef, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {useSelector, useStore} from 'react-redux';

import {colors} from '@/app/styles';
import {useDispatch} from '@/app/useDispatch';
import {useBackButton} from '@/platform/backButton';
import {setScreenName} from '@/platform/monitoring';
import nav from '@/store/nav/actions';
import {getCurrentRouteName, type NavigatorState} from '@/store/nav/model';
import {navigators, type RouteName} from '@/store/nav/routes';
import type {RootState} from '@/store/types';

import {Home} from './Home';
import {ScreenHost} from './ScreenHost';
import {screensNavOptions} from './options';
import {screenOf} from './screens';
import {statusBarOf} from './statusBar';

// A closing that no animation reports still ends: price buttons wait for it.
const TRANSITION_MS = 400;

const Root = createStackNavigator();
const Main = createStackNavigator();
const container = createNavigationContainerRef();

const risingCard: StackNavigationOptions = {
  presentation: 'transparentModal',
  animation: 'slide_from_bottom',
  cardOverlayEnabled: true,
  gestureDirection: 'vertical',
  cardStyleInterpolator: ({current: {progress}, layouts: {screen}}) => ({
    cardStyle: {
      transform: [
        {translateY: progress.interpolate({inputRange: [0, 1], outputRange: [screen.height, 0], extrapolate: 'clamp'})},
      ],
    },
    overlayStyle: {opacity: progress.interpolate({inputRange: [0, 1], outputRange: [0, 0.5], extrapolate: 'clamp'})},
  }),
};

const optionsOf = (name: RouteName): StackNavigationOptions => {
  const {gesture, rising} = screensNavOptions[name] ?? {};
  return {...(rising && risingCard), ...(gesture === false && {gestureEnabled: false})};
};

interface DrawnRoute {
  key: string;
  name: string;
  state?: {index: number; routes: DrawnRoute[]};
}

/** Only the two stacks are drawn by the library, and it needs no more than their keys and names. */
const drawn = ({index, routes}: NavigatorState): {index: number; routes: DrawnRoute[]} => ({
  index,
  routes: routes.map(({key, name, state}) => ({
    key,
    name,
    ...(name === 'MainStack' && state && {state: drawn(state)}),
  })),
});

const keysOf = (state: {routes: readonly {key?: string; name: string; state?: unknown}[]} | undefined): string[] =>
  state?.routes.flatMap(({key = '', name, state: nested}) => [
    key,
    ...(name === 'MainStack' ? keysOf(nested as typeof state) : []),
  ]) ?? [];

const Screen = ({route}: {route: {key: string; name: string}}) => {
  const name = route.name as RouteName;
  return <ScreenHost component={name === 'Home' ? Home : screenOf(name)} name={name} routeKey={route.key} />;
};

const MainStack = () => (
  <Main.Navigator screenOptions={{headerShown: false, cardStyle: styles.card}}>
    {navigators.MainStack.routes.map(name => (
      <Main.Screen key={name} component={Screen} name={name} options={optionsOf(name)} />
    ))}
  </Main.Navigator>
);

/** Goes back to the screen before; a dialog, which gets the press itself, keeps the app open too. */
const BackButton = () => {
  const dispatch = useDispatch();
  const isNeeded = useSelector(
    ({nav: {index, routes}, dialog}: RootState) => index > 0 || routes[0]!.state!.index > 0 || dialog.visible,
  );
  useBackButton(isNeeded, () => dispatch(nav.back()));
  return null;
};

/** Draws the place that the `nav` slice holds; what the drawn stacks do by themselves, as a swipe, goes back to the slice. */
export const AppNavigator = () => {
  const store = useStore<RootState>();
  const dispatch = useDispatch();
  const {top} = useSafeAreaInsets();
  const openKeys = useSelector((state: RootState) => keysOf(state.nav).join(' '));
  const routeName = useSelector((state: RootState) => getCurrentRouteName(state.nav));
  const isTransitioning = useSelector((state: RootState) => state.nav.isTransitioning);
  const [initialState] = useState(() => drawn(store.getState().nav));
  const shown = useRef(openKeys);

  const draw = () => {
    const keys = keysOf(store.getState().nav).join(' ');
    if (!container.isReady() || keys === shown.current) return;
    shown.current = keys;
    container.resetRoot(drawn(store.getState().nav));
  };
  useEffect(draw, [openKeys, store]);

  // Most changes are the echo of ours. Where a route is missing that we had drawn, a swipe has closed it.
  const onStateChange = (state: Parameters<typeof keysOf>[0]) => {
    const keys = keysOf(state);
    const closed = shown.current.split(' ').filter(key => !keys.includes(key));
    if (closed.length === 0) return;
    shown.current = keys.join(' ');
    dispatch(nav.closed(closed));
  };

  useEffect(() => {
    if (!isTransitioning) return undefined;
    const timer = setTimeout(() => dispatch(nav.endTransition()), TRANSITION_MS);
    return () => clearTimeout(timer);
  }, [dispatch, isTransitioning]);

  const reported = useRef(routeName);
  useEffect(() => {
    if (routeName && routeName !== reported.current) setScreenName(routeName);
    reported.current = routeName;
  }, [routeName]);

  const {content, background, animated} = statusBarOf(routeName);
  return (
    <>
      <BackButton />
      <StatusBar animated={animated} style={content} />
      <NavigationContainer
        ref={container}
        documentTitle={{enabled: false}}
        initialState={initialState}
        onReady={draw}
        onStateChange={onStateChange}
      >
        <Root.Navigator screenOptions={{headerShown: false}}>
          <Root.Screen component={MainStack} name="MainStack" />
          {navigators.Root.routes
            .filter(name => name !== 'MainStack')
            .map(name => (
              <Root.Screen key={name} component={Screen} name={name} options={optionsOf(name)} />
            ))}
        </Root.Navigator>
      </NavigationContainer>
      <View pointerEvents="none" style={[styles.statusBar, {height: top, backgroundColor: background}]} />
    </>
  );
};

const styles = StyleSheet.create({
  card: {backgroundColor: colors.white},
  // The system draws the app under its status bar: the strip behind it is ours.
  statusBar: {position: 'absolute', top: 0, left: 0, right: 0},
});
