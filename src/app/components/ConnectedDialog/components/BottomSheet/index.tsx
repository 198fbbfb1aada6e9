import {type ReactNode, useEffect, useMemo, useState} from 'react';
import {Animated, Easing, Platform, StyleSheet, type ViewStyle} from 'react-native';

import {ModalLayer} from '@/app/components/BaseModal/ModalLayer';
import {createSwipeDown} from '@/app/components/animations/swipeDown';
import {colors} from '@/app/styles';
import {WINDOW_HEIGHT} from '@/config/device';

/** Duration of the sheet's slide in and out, in milliseconds. */
export const DEFAULT_TIMING = 300;

const useNativeDriver = Platform.OS !== 'web';

interface Props {
  visible: boolean;
  /** Whether a swipe moves the sheet, and not the content in it. */
  canSwipe: () => boolean;
  /** The customer swiped the sheet down, or pressed the back button or Escape. */
  onClose: () => void;
  children: ReactNode;
}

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

  const {panHandlers} = useMemo(() => createSwipeDown(offset, canSwipe, onClose), [canSwipe, offset, onClose]);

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
