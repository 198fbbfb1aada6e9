import {useState} from 'react';
import {PanResponder, type ViewStyle} from 'react-native';

import {useStableCallback} from '@/app/useStableCallback';

// A finger that moves less is pressing something.
const MIN_DISTANCE = 8;
export const CLOSING_DISTANCE = 100;
/** In points per millisecond. */
export const CLOSING_VELOCITY = 0.8;

const SPRING_BACK = {transitionProperty: 'transform', transitionDuration: '200ms'} as ViewStyle;

/**
 * Moves a browser's element down with the finger. A long or fast swipe closes it, from where the finger lets go; any
 * other springs back.
 */
export const useSwipeDown = (canStart: () => boolean, onClose: () => void) => {
  const [offset, setOffset] = useState<number>();
  const canStartNow = useStableCallback(canStart);
  const close = useStableCallback(onClose);

  const [{panHandlers}] = useState(() => {
    const springBack = () => setOffset(0);
    let canMove = false;

    return PanResponder.create({
      // Decided when the finger lands, so a swipe that scrolls the content back to its top doesn't go on to close.
      onStartShouldSetPanResponderCapture: () => {
        canMove = canStartNow();
        return false;
      },
      onMoveShouldSetPanResponderCapture: (_event, {dx, dy}) => canMove && dy > MIN_DISTANCE && dy > Math.abs(dx),
      onPanResponderMove: (_event, {dy}) => setOffset(Math.max(0, dy)),
      onPanResponderRelease: (_event, {dy, vy}) =>
        dy > CLOSING_DISTANCE || vy > CLOSING_VELOCITY ? close() : springBack(),
      // A browser asks for this when a dragging mouse selects text.
      onPanResponderTerminationRequest: () => false,
      onPanResponderTerminate: springBack,
    });
  });

  const swipeStyle = offset !== undefined && [{transform: [{translateY: offset}]}, offset === 0 && SPRING_BACK];
  return {panHandlers, swipeStyle};
};
