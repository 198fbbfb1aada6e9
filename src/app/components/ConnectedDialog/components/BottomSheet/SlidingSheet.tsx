import {useEffect, useMemo, useState} from 'react';
import {Animated, Easing, type ViewStyle} from 'react-native';

import {createSwipeDown} from '@/app/components/animations/swipeDown';
import {WINDOW_HEIGHT} from '@/config/device';

import {DEFAULT_TIMING, type SlidingSheetProps} from './SlidingSheet.types';

// The browser leaves a swipe to us wherever nothing scrolls, and a mouse moves the sheet instead of selecting text.
const SWIPEABLE = {touchAction: 'none', userSelect: 'none'} as ViewStyle;

/** Slides in and out, and follows a finger or a mouse. */
export const SlidingSheet = ({visible, canSwipe, onClose, style, children}: SlidingSheetProps) => {
  const [offset] = useState(() => new Animated.Value(WINDOW_HEIGHT));

  useEffect(() => {
    const slide = Animated.timing(offset, {
      toValue: visible ? 0 : WINDOW_HEIGHT,
      duration: DEFAULT_TIMING,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: false,
    });
    slide.start();
    return () => slide.stop();
  }, [offset, visible]);

  const {panHandlers} = useMemo(() => createSwipeDown(offset, () => canSwipe, onClose), [canSwipe, offset, onClose]);

  return (
    <Animated.View
      {...panHandlers}
      pointerEvents={visible ? 'auto' : 'none'}
      style={[style, SWIPEABLE, {transform: [{translateY: offset}]}]}
    >
      {children}
    </Animated.View>
  );
};
