import {type ReactNode, useEffect, useRef, useState} from 'react';
import {Animated, Modal, type ModalProps, StyleSheet} from 'react-native';

const FADE_MS = 200;
// A modal that is unmounted gets no `onDismiss`. Without an animation it is gone well within this time.
const DISMISS_MS = 150;
const RETRY_MS = 900;

/** Resolves when every modal that was closed has left the screen. */
let dismissals: Promise<unknown> = Promise.resolve();

const FadeIn = ({children}: {children: ReactNode}) => {
  const [opacity] = useState(() => new Animated.Value(0));

  useEffect(() => {
    const fade = Animated.timing(opacity, {toValue: 1, duration: FADE_MS, useNativeDriver: true});
    fade.start();
    return () => fade.stop();
  }, [opacity]);

  return <Animated.View style={[styles.fill, {opacity}]}>{children}</Animated.View>;
};

/**
 * iOS silently drops a modal that is presented while another is coming or going. So this one waits for the previous
 * one's dismissal, and fades in by itself, which keeps the system's transitions instant. If it still doesn't show,
 * because a system sheet is in the way, it tries again.
 */
export const IosModal = ({visible, animationType, children, ...props}: ModalProps) => {
  const [{attempt, isPresented}, setPresentation] = useState({attempt: 0, isPresented: false});
  const retry = useRef<ReturnType<typeof setTimeout>>(undefined);
  const endDismissal = useRef<() => void>(undefined);

  useEffect(() => {
    if (!visible) return undefined;
    let phase: 'waiting' | 'presented' | 'closed' = 'waiting';

    const present = () => {
      if (phase === 'closed') return;
      phase = 'presented';
      setPresentation(last => ({attempt: last.attempt + 1, isPresented: true}));
      retry.current = setTimeout(present, RETRY_MS);
    };
    void dismissals.then(present);

    return () => {
      if (phase === 'presented') {
        const dismissal = new Promise<void>(resolve => {
          endDismissal.current = resolve;
          setTimeout(resolve, DISMISS_MS);
        });
        dismissals = dismissals.then(() => dismissal);
      }
      phase = 'closed';
      clearTimeout(retry.current);
      setPresentation(last => ({...last, isPresented: false}));
    };
  }, [visible]);

  return (
    <Modal
      {...props}
      animationType="none"
      key={attempt}
      onDismiss={() => endDismissal.current?.()}
      onShow={() => clearTimeout(retry.current)}
      visible={Boolean(visible) && isPresented}
    >
      {animationType === 'fade' ? <FadeIn>{children}</FadeIn> : children}
    </Modal>
  );
};

const styles = StyleSheet.create({fill: {flex: 1}});
