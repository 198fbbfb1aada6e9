import type {ReactNode} from 'react';

export interface ModalLayerProps {
  visible?: boolean;
  /** What a screen reader says when the layer opens. */
  accessibilityLabel?: string;
  /** "none" for content that animates itself in. */
  animationType?: 'fade' | 'none';
  /** Called on the back button or the Escape key. */
  onRequestClose?: () => void;
  children?: ReactNode;
}
