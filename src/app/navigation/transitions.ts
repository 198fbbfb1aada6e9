import type {StackNavigationOptions} from '@react-navigation/stack';

import {isIos} from '@/config/device';
import type {RouteName} from '@/store/nav/routes';

import {screensNavOptions} from './options';

const risingCard: StackNavigationOptions = {
  presentation: 'transparentModal',
  animation: 'slide_from_bottom',
  cardOverlayEnabled: true,
  cardStyle: {backgroundColor: 'transparent'},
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

/**
 * How a screen opens and closes. `isStill` turns the animation off, for the reduced motion setting. In a browser only the
 * rising cards move.
 */
export const transitionOf = (name: RouteName, isStill: boolean): StackNavigationOptions => {
  const {gesture, rising} = screensNavOptions[name] ?? {};
  return {
    ...(rising && risingCard),
    // By default, the library would turn an iPhone's swipe off together with the animation.
    gestureEnabled: gesture ?? rising ?? isIos,
    ...(isStill && {animation: 'none'}),
  };
};
