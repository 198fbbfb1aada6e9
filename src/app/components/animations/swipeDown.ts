import {Animated, type GestureResponderEvent, PanResponder, Platform} from 'react-native';

// A finger that moves less is pressing something.
const MIN_DISTANCE = 8;
export const CLOSING_DISTANCE = 100;
/** In points per millisecond. */
export const CLOSING_VELOCITY = 0.8;

const useNativeDriver = Platform.OS !== 'web';

/** Moves `offset` down with the finger. A long or fast swipe closes; any other springs back. */
export const createSwipeDown = (
  offset: Animated.Value,
  canStart: (event: GestureResponderEvent) => boolean,
  onClose: () => void,
) => {
  const springBack = () => Animated.spring(offset, {toValue: 0, bounciness: 0, useNativeDriver}).start();
  let canMove = false;

  return PanResponder.create({
    // Decided when the finger lands, so a swipe that scrolls the content back to its top doesn't go on to close.
    onStartShouldSetPanResponderCapture: event => {
      canMove = canStart(event);
      return false;
    },
    onMoveShouldSetPanResponderCapture: (_event, {dx, dy}) => canMove && dy > MIN_DISTANCE && dy > Math.abs(dx),
    onPanResponderMove: (_event, {dy}) => offset.setValue(Math.max(0, dy)),
    onPanResponderRelease: (_event, {dy, vy}) =>
      dy > CLOSING_DISTANCE || vy > CLOSING_VELOCITY ? onClose() : springBack(),
    // A browser asks for this when a dragging mouse selects text.
    onPanResponderTerminationRequest: () => false,
    onPanResponderTerminate: springBack,
  });
};
