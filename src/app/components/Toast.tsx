import {type Ref, useEffect, useImperativeHandle, useState} from 'react';
import {Animated, StyleSheet, View} from 'react-native';

import {colors, spacingTokens} from '@/app/styles';
import {isIos} from '@/config/device';

import {announce} from './Announcement';
import {Text} from './Text';
import {fadeAnimation} from './animations';

const SHOWN_MS = 2000;

export interface ToastHandle {
  show: (text: string) => void;
}

/** A short confirmation just under the middle of its parent. It fades by itself and takes no presses. */
export const Toast = ({ref}: {ref: Ref<ToastHandle>}) => {
  // An object, so that showing the same text again restarts the timer.
  const [message, setMessage] = useState<{text: string} | null>(null);
  const [opacity] = useState(() => new Animated.Value(0));
  useImperativeHandle(ref, () => ({show: text => setMessage({text})}), []);

  useEffect(() => {
    if (!message) return undefined;
    // iOS has no live regions.
    if (isIos) announce(message.text);
    fadeAnimation(opacity, 1).start();
    const hide = () => fadeAnimation(opacity, 0).start(({finished}) => finished && setMessage(null));
    const timer = setTimeout(hide, SHOWN_MS);
    return () => {
      clearTimeout(timer);
      opacity.stopAnimation();
    };
  }, [message, opacity]);

  return (
    <View aria-live="polite" style={styles.row}>
      {message && (
        <Animated.View style={[styles.toast, {opacity}]}>
          <Text xsBodyBold white center>
            {message.text}
          </Text>
        </Animated.View>
      )}
    </View>
  );
};

const {SPACING_SM, SPACING_MD, SPACING_LG} = spacingTokens;

const styles = StyleSheet.create({
  row: {
    position: 'absolute',
    top: '50%',
    left: 0,
    right: 0,
    padding: SPACING_MD,
    alignItems: 'center',
    pointerEvents: 'none',
  },
  toast: {
    paddingVertical: SPACING_SM,
    paddingHorizontal: SPACING_LG,
    borderRadius: 24,
    backgroundColor: colors.grey700,
  },
});
