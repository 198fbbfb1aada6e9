import {Modal} from 'react-native';

import type {ModalLayerProps} from './ModalLayer.types';

/** A native modal over all screens. */
export const ModalLayer = ({
  visible = true,
  accessibilityLabel,
  animationType = 'fade',
  onRequestClose,
  children,
}: ModalLayerProps) => (
  <Modal
    accessibilityLabel={accessibilityLabel}
    animationType={animationType}
    navigationBarTranslucent
    onRequestClose={() => onRequestClose?.()}
    statusBarTranslucent
    transparent
    visible={visible}
  >
    {children}
  </Modal>
);
