import {type TouchEvent, useRef, useState} from 'react';
import {ActivityIndicator, StyleSheet, View} from 'react-native';

import {accessibleNames} from '@/app/components/accessibleNames';
import {colors} from '@/app/styles';

import type {RefreshControlProps} from './types';

const SIZE = 40;
/** How far the indicator travels before letting go refreshes. It moves half as fast as the finger. */
const TRIGGER_DISTANCE = 56;

/** Pull to refresh for a scroll view's `refreshControl`. The one that react-native-web ships does nothing. */
export const RefreshControl = ({refreshing, onRefresh, enabled = true, children, style}: RefreshControlProps) => {
  const start = useRef<{x: number; y: number} | null>(null);
  const [pulled, setPulled] = useState(0);

  const reset = () => {
    start.current = null;
    setPulled(0);
  };

  const handlers = {
    onTouchStart: ({currentTarget, touches}: TouchEvent<HTMLElement>) => {
      const isAtTop = (currentTarget.firstElementChild?.scrollTop ?? 0) <= 0;
      start.current = isAtTop && !refreshing ? {x: touches[0]!.clientX, y: touches[0]!.clientY} : null;
    },
    onTouchMove: ({touches}: TouchEvent) => {
      if (!start.current || !enabled) return;
      const down = touches[0]!.clientY - start.current.y;
      // The finger is scrolling the content, or a row inside it.
      if (down < Math.abs(touches[0]!.clientX - start.current.x)) reset();
      else setPulled(Math.min(down / 2, TRIGGER_DISTANCE));
    },
    onTouchEnd: () => {
      if (pulled >= TRIGGER_DISTANCE) onRefresh();
      reset();
    },
    onTouchCancel: reset,
  };

  const distance = refreshing ? TRIGGER_DISTANCE : pulled;
  return (
    <View style={[style, styles.frame]} {...(handlers as object)}>
      {children}
      {distance > 0 && (
        <View style={[styles.disc, {opacity: distance / TRIGGER_DISTANCE, transform: [{translateY: distance}]}]}>
          <ActivityIndicator
            animating={refreshing}
            aria-label={accessibleNames.loading}
            color={colors.basil500}
            hidesWhenStopped={false}
          />
        </View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  frame: {overflowX: 'hidden', overflowY: 'hidden'} as object,
  disc: {
    position: 'absolute',
    top: -SIZE,
    alignSelf: 'center',
    width: SIZE,
    height: SIZE,
    justifyContent: 'center',
    borderRadius: SIZE / 2,
    backgroundColor: colors.white,
    pointerEvents: 'none',
    ...colors.menuShadow,
  },
});
