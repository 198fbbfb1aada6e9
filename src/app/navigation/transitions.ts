import type {StackNavigationOptions} from '@react-navigation/stack';

import type {RouteName} from '@/store/nav/routes';

import {screensNavOptions} from './options';

const risingCard: StackNavigationOptions = {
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

/** How a screen opens and closes on a phone. `isStill` turns the animation off, for the reduced motion setting. */
export const transitionOf = (name: RouteName, isStill: boolean): StackNavigationOptions => {
  const {gesture, rising} = screensNavOptions[name] ?? {};
  return {
    ...(rising && risingCard),
    ...(gesture === false && {gestureEnabled: false}),
    ...(isStill && {animation: 'none'}),
  };
};
