import {act, render} from '@testing-library/react-native';
import {AccessibilityInfo} from 'react-native';
import {PanGestureHandler, State} from 'react-native-gesture-handler';
import {SafeAreaProvider} from 'react-native-safe-area-context';
import {Provider} from 'react-redux';

import {WINDOW_HEIGHT, WINDOW_WIDTH} from '@/config/device';
import {reduxStore} from '@/store';
import nav from '@/store/nav/actions';
import {getCurrentRouteName} from '@/store/nav/model';

import {AppNavigator} from './AppNavigator';

const screen = {
  frame: {x: 0, y: 0, width: WINDOW_WIDTH, height: WINDOW_HEIGHT},
  insets: {top: 0, right: 0, bottom: 0, left: 0},
};

const mockRendered: string[] = [];

jest.mock('./screens', () => ({
  screenOf: (name: string) => () => {
    mockRendered.push(name);
    return null;
  },
}));

const go = (action: Parameters<typeof reduxStore.dispatch>[0]) =>
  act(() => {
    reduxStore.dispatch(action);
    jest.runAllTimers();
  });

const shown = () => getCurrentRouteName(reduxStore.getState().nav);

const open = () => {
  jest.useFakeTimers();
  const app = render(
    <SafeAreaProvider initialMetrics={screen}>
      <Provider store={reduxStore}>
        <AppNavigator />
      </Provider>
    </SafeAreaProvider>,
  );
  go(nav.reset('Home'));
  return app;
};

it('renders a screen once, whatever opens and closes above it', () => {
  open();
  go(nav.navigate('TermsAndConditions'));
  go(nav.navigate('CheckOrder', {gestureResponseDistance: 100}));
  go(nav.back());
  go(nav.back());

  expect(shown()).toBe('Menu');
  expect(mockRendered.filter(name => name === 'Menu')).toHaveLength(1);
});

it('closes a rising card by a swipe that begins as far from the top as the card says', () => {
  const app = open();
  go(nav.navigate('Modal', {content: null}));
  go(nav.setParams(reduxStore.getState().nav.routes[1]!.key, {gestureResponseDistance: 300}));

  const {hitSlop, onHandlerStateChange} = app.UNSAFE_getAllByType(PanGestureHandler).at(-1)!.props;
  expect(hitSlop).toEqual({bottom: 300 - WINDOW_HEIGHT});

  const swipe = {state: State.END, translationY: WINDOW_HEIGHT, velocityY: 500};
  act(() => {
    onHandlerStateChange({nativeEvent: swipe});
    jest.runAllTimers();
  });
  expect(shown()).toBe('Menu');
  expect(reduxStore.getState().nav.routes).toHaveLength(1);
});

it('lets an iPhone go back by a swipe with reduced motion too', () => {
  const app = open();
  const [, setReduced] = jest.mocked(AccessibilityInfo.addEventListener).mock.lastCall!;
  act(() => setReduced(true as never));
  go(nav.navigate('MyCoupons'));

  expect(app.UNSAFE_getAllByType(PanGestureHandler).at(-1)!.props.enabled).toBe(true);
});
