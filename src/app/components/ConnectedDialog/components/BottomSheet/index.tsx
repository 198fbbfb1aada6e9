import {type ReactNode, useEffect, useMemo, useState} from 'react';
import {Animated, Easing, PanResponder, Platform, StyleSheet, type ViewStyle} from 'react-native';

import {ModalLayer} from '@/app/components/BaseModal/ModalLayer';
import {colors} from '@/app/styles';
import {WINDOW_HEIGHT} from '@/config/device';

/** Duration of the sheet's slide in and out, in milliseconds. */
export const DEFAULT_TIMING = 300;

// A shorter movement counts as a press.
const SWIPE_BEGINS = 8;
const FAR = 100;
const FAST = 0.8;

const useNativeDriver = Platform.OS !== 'web';

interface Props {
  visible: boolean;
  /** Whether a swipe moves the sheet, and not the content in it. */
  canSwipe: () => boolean;
  /** The customer swiped the sheet down, or pressed the back button or Escape. */
  onClose: () => void;
  children: ReactNode;
}

/** Moves the sheet with the finger, and closes it after a long or fast swipe. */
const createSwipe = (offset: Animated.Value, canSwipe: Props['canSwipe'], onClose: Props['onClose']) => {
  const springBack = () => Animated.spring(offset, {toValue: 0, bounciness: 0, useNativeDriver}).start();
  let canMove = false;

  return PanResponder.create({
    // A swipe that scrolls the content back to its top doesn't continue into dragging the sheet.
    onStartShouldSetPanResponderCapture: () => {
      canMove = canSwipe();
      return false;
    },
    onMoveShouldSetPanResponderCapture: (_event, {dx, dy}) => canMove && dy > SWIPE_BEGINS && dy > Math.abs(dx),
    onPanResponderMove: (_event, {dy}) => offset.setValue(Math.max(0, dy)),
    onPanResponderRelease: (_event, {dy, vy}) => (dy > FAR || vy > FAST ? onClose() : springBack()),
    onPanResponderTerminate: springBack,
  });
};

/** Slides in from the lower edge over the undimmed app. */
export const BottomSheet = ({visible, canSwipe, onClose, children}: Props) => {
  const [offset] = useState(() => new Animated.Value(WINDOW_HEIGHT));

  useEffect(() => {
    const toValue = visible ? 0 : WINDOW_HEIGHT;
    const slide = Animated.timing(offset, {
      toValue,
      duration: DEFAULT_TIMING,
      easing: Easing.out(Easing.cubic),
      useNativeDriver,
    });
    slide.start();
    return () => slide.stop();
  }, [offset, visible]);

  const {panHandlers} = useMemo(() => createSwipe(offset, canSwipe, onClose), [canSwipe, offset, onClose]);

  return (
    <ModalLayer animationType="none" onRequestClose={() => visible && onClose()}>
      <Animated.View
        {...panHandlers}
        pointerEvents={visible ? 'auto' : 'none'}
        style={[styles.sheet, {transform: [{translateY: offset}]}]}
      >
        {children}
      </Animated.View>
    </ModalLayer>
  );
};

const styles = StyleSheet.create({
  sheet: {
    marginTop: 'auto',
    maxHeight: '100%',
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    overflow: 'hidden',
    backgroundColor: colors.white,
    // Nothing else sets it apart from the page behind it.
    boxShadow: '0 0 24px rgba(0, 0, 0, 0.3)',
    // Stops the browser from handling swipes where nothing scrolls, and from selecting text on a mouse drag.
    ...(Platform.OS === 'web' && ({touchAction: 'none', userSelect: 'none'} as ViewStyle)),
  },
});
