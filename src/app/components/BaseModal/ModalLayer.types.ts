import type {ReactNode} from 'react';

export interface ModalLayerProps {
  visible?: boolean;
  /** What a screen reader says when the layer opens. */
  accessibilityLabel?: string;
  /** "none" for content that moves in by itself. */
  animationType?: 'fade' | 'none';
  /** The customer asks to close the layer by the back button or the Escape key. */
  onRequestClose?: () => void;
  children?: ReactNode;
}
