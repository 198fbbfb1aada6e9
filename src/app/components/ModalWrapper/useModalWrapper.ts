import {useEffect, useRef} from 'react';
import {Keyboard, useWindowDimensions, type View} from 'react-native';

import {useInsets} from '@/app/components/BottomInset';
import {useStableCallback} from '@/app/useStableCallback';

const SETTLING_MS = 1000;

/**
 * Tells how far from the window's top a swipe may begin to close the card: only above its content, which scrolls itself.
 * The height is read once the card and what it loads have settled.
 */
export const useModalWrapper = (updateGestureResponseDistance?: (distance: number) => void) => {
  const {bottom} = useInsets();
  const {height: windowHeight} = useWindowDimensions();
  const viewRef = useRef<View>(null);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  const report = useStableCallback(() => {
    timer.current = undefined;
    // It shortens the content from below: a swipe that scrolls a form would close the card.
    if (Keyboard.isVisible()) return;
    viewRef.current?.measure((x, y, width, height) => updateGestureResponseDistance?.(windowHeight - bottom - height));
  });

  const onLayout = useStableCallback(() => {
    timer.current ??= setTimeout(report, SETTLING_MS);
  });

  useEffect(() => {
    onLayout();
    return () => clearTimeout(timer.current);
  }, [onLayout]);

  return {viewRef, onLayout};
};
