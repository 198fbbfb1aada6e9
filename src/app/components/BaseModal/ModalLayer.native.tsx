import {Modal, Platform} from 'react-native';
import {GestureHandlerRootView} from 'react-native-gesture-handler';

import {IosModal} from './IosModal';
import type {ModalLayerProps} from './ModalLayer.types';

const SystemModal = Platform.OS === 'ios' ? IosModal : Modal;

/** A native modal over all screens. */
export const ModalLayer = ({
  visible = true,
  accessibilityLabel,
  animationType = 'fade',
  onRequestClose,
  children,
}: ModalLayerProps) => (
  <SystemModal
    accessibilityLabel={accessibilityLabel}
    animationType={animationType}
    navigationBarTranslucent
    onRequestClose={() => onRequestClose?.()}
    statusBarTranslucent
    transparent
    visible={visible}
  >
    {/*
      On Android a modal is a window of its own, which the app's gesture root doesn't reach. On iOS, which has no back
      button, VoiceOver's gesture for it is the only way out of a layer that closes on a press beside it.
    */}
    <GestureHandlerRootView collapsable={false} onAccessibilityEscape={onRequestClose}>
      {children}
    </GestureHandlerRootView>
  </SystemModal>
);
