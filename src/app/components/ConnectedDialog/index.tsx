import {useCallback, useRef, useState} from 'react';
import {type NativeScrollEvent, type NativeSyntheticEvent, type ScrollView, StyleSheet, View} from 'react-native';

import {ErrorBoundary} from '@/app/components/ErrorBoundary';
import {useDispatch} from '@/app/useDispatch';
import {useDoublePressGuard} from '@/app/useDoublePressGuard';
import {useSelector} from '@/app/useSelector';
import {bugsnagClient} from '@/platform/monitoring';
import dialog from '@/store/dialog/actions';
import type {DialogDescriptor} from '@/store/dialog/types';

import {BottomSheet} from './components/BottomSheet';
import {dialogComponents} from './dialogComponents';
import type {DialogProps, ScrollPosition} from './types';

interface Props {
  descriptor: DialogDescriptor;
  visible: boolean;
}

const Dialog = ({descriptor, visible}: Props) => {
  const dispatch = useDispatch();
  const scrollRef = useRef<ScrollView>(null);
  const [isAtTop, setAtTop] = useState(true);
  const {component: Component, dialogProps} = dialogComponents(descriptor.dialogType);
  const delay = dialogProps?.delayCloseModal;

  const close = useCallback(() => {
    descriptor.onCloseDialog?.(delay);
    dispatch(dialog.closeDialog(delay, descriptor));
  }, [delay, descriptor, dispatch]);

  const onScroll = useCallback(({nativeEvent}: NativeSyntheticEvent<NativeScrollEvent>) => {
    setAtTop(nativeEvent.contentOffset.y <= 0);
  }, []);
  const onScrollTo = useCallback((position: ScrollPosition) => scrollRef.current?.scrollTo(position), []);

  if (!Component) return null;
  const props: DialogProps<unknown> = {
    visible,
    dialogContent: descriptor.dialogContent,
    // Components may pass this straight to a button, so it ignores the press event.
    onCloseDialog: () => close(),
    scrollRef,
    onScroll,
    onScrollTo,
  };
  const content = <Component {...(props as DialogProps<never>)} />;
  return dialogProps ? (
    <BottomSheet
      accessibilityLabel={dialogProps.accessibilityLabel}
      canSwipe={isAtTop}
      onClose={close}
      visible={visible}
    >
      {content}
    </BottomSheet>
  ) : (
    content
  );
};

const QueueHead = ({visible}: Pick<Props, 'visible'>) => {
  const dispatch = useDispatch();
  const head = useSelector(state => state.dialog.dialogs[0]);
  const [shown, setShown] = useState({head, key: 0});

  // Remount for each dialog, so that text typed into one doesn't appear in the next.
  if (head !== shown.head) setShown({head, key: shown.key + 1});
  if (!head) return null;

  // As if the customer had dismissed it: a flow may be waiting for that.
  const closeBroken = () => {
    dispatch(dialog.closeDialog(0, head));
    try {
      head.onCloseDialog?.();
    } catch (error) {
      bugsnagClient.notify(error);
    }
  };

  return (
    <ErrorBoundary key={shown.key} onError={closeBroken} resetKey={visible}>
      <Dialog descriptor={head} visible={visible} />
    </ErrorBoundary>
  );
};

/** Mounted as a dialog closes, it keeps the second half of a double press from the screen underneath. */
const TouchShield = () => {
  const {isGuarding} = useDoublePressGuard({onMount: true});
  // Android would leave out an empty view that may collapse.
  return isGuarding && <View collapsable={false} style={StyleSheet.absoluteFill} />;
};

/** Renders the first dialog of the queue over every screen. */
export const ConnectedDialog = () => {
  const visible = useSelector(state => state.dialog.visible);
  const [hasOpened, setHasOpened] = useState(visible);
  if (visible && !hasOpened) setHasOpened(true);
  return (
    <>
      {hasOpened && !visible && <TouchShield />}
      <QueueHead visible={visible} />
    </>
  );
};
