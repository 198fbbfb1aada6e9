import type {StackNavigationOptions} from '@react-navigation/stack';
import {Easing, Platform} from 'react-native';

import type {RouteName} from '@/store/nav/routes';

import {screensNavOptions} from './options';

const inBrowser = Platform.OS === 'web';

// A phone's own timing is part of its look; in a browser nobody waits for a screen.
const quick = {animation: 'timing', config: {duration: 180, easing: Easing.out(Easing.cubic)}} as const;
const quickTransition: StackNavigationOptions = inBrowser ? {transitionSpec: {open: quick, close: quick}} : {};

export const standardCard: StackNavigationOptions = {
  ...quickTransition,
  ...(inBrowser && {animation: 'slide_from_right'}),
};

const risingCard: StackNavigationOptions = {
  ...quickTransition,
  presentation: 'transparentModal',
  animation: 'slide_from_bottom',
  cardOverlayEnabled: true,
  cardStyle: {backgroundColor: 'transparent'},
  gestureDirection: 'vertical',
  gestureEnabled: true,
  cardStyleInterpolator: ({current: {progress}, layouts: {screen}}) => ({
    cardStyle: {
      transform: [
        {translateY: progress.interpolate({inputRange: [0, 1], outputRange: [screen.height, 0], extrapolate: 'clamp'})},
      ],
    },
    overlayStyle: {opacity: progress.interpolate({inputRange: [0, 1], outputRange: [0, 0.5], extrapolate: 'clamp'})},
  }),
};

/** How a screen comes and goes. With `isStill` it does so at once, for who asked the system for less movement. */
export const transitionOf = (name: RouteName, isStill: boolean): StackNavigationOptions => {
  const {gesture, rising} = screensNavOptions[name] ?? {};
  return {
    ...(rising && risingCard),
    ...(gesture === false && {gestureEnabled: false}),
    ...(isStill && {animation: 'none'}),
  };
};
