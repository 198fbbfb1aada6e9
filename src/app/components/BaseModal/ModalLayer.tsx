import {
  type CSSProperties,
  type KeyboardEvent,
  type SyntheticEvent,
  useCallback,
  useEffect,
  useLayoutEffect,
  useState,
} from 'react';

import {MAX_WINDOW_WIDTH} from '@/config/device';

import type {ModalLayerProps} from './ModalLayer.types';

const FADE_MS = 200;

// Staying in the overlay lets a closed dialog fade out while the page is already interactive.
const CSS = `
dialog.modal-layer::backdrop {background: none}
dialog.modal-layer.fading {transition: opacity ${FADE_MS}ms, overlay ${FADE_MS}ms allow-discrete}
@starting-style {dialog.modal-layer.fading {opacity: 0}}
`;

const style: CSSProperties = {
  position: 'fixed',
  inset: 0,
  boxSizing: 'border-box',
  display: 'flex',
  flexDirection: 'column',
  width: '100%',
  maxWidth: MAX_WINDOW_WIDTH,
  height: '100%',
  maxHeight: 'none',
  margin: '0 auto',
  padding: 0,
  border: 0,
  outline: 0,
  overflow: 'hidden',
  background: 'none',
  color: 'inherit',
};

// A dialog that immediately follows another takes over the backdrop, which would flicker otherwise.
let goneAt = -Infinity;
const FOLLOWS_MS = 100;

const Layer = ({visible, accessibilityLabel, animationType = 'fade', onRequestClose, children}: ModalLayerProps) => {
  const [layer, setLayer] = useState<HTMLDialogElement | null>(null);
  const [follows] = useState(() => performance.now() - goneAt < FOLLOWS_MS);

  // Mount the content after opening, because opening would take the focus from an autofocused field.
  const open = useCallback((element: HTMLDialogElement) => {
    element.showModal();
    setLayer(element);
    return () => {
      // Only closing the dialog restores the focus.
      element.close();
      goneAt = performance.now();
    };
  }, []);

  useLayoutEffect(() => {
    if (visible && !layer?.open) layer?.showModal();
    else if (!visible) layer?.close();
  }, [layer, visible]);

  const requestClose = (event: SyntheticEvent) => {
    event.preventDefault();
    event.stopPropagation();
    onRequestClose?.();
  };

  return (
    <dialog
      aria-label={accessibilityLabel}
      className={`modal-layer ${animationType === 'fade' && !follows ? 'fading' : ''}`}
      onCancel={requestClose}
      // Beside the app's column there is only the page.
      onClick={event => event.target === event.currentTarget && onRequestClose?.()}
      // Some browsers close a dialog by themselves on the second close request.
      onClose={() => visible && !layer?.open && layer?.showModal()}
      onKeyDown={(event: KeyboardEvent) => event.key === 'Escape' && requestClose(event)}
      ref={open}
      style={{...style, opacity: visible ? 1 : 0, pointerEvents: visible ? 'auto' : 'none'}}
      tabIndex={-1}
    >
      {layer && children}
    </dialog>
  );
};

/**
 * A `<dialog>` as wide as the app: it traps the focus, restores it on closing, and hides the page from screen readers.
 */
export const ModalLayer = ({visible = true, ...props}: ModalLayerProps) => {
  const [isMounted, setIsMounted] = useState(visible);
  if (visible && !isMounted) setIsMounted(true);

  useEffect(() => {
    if (visible) return undefined;
    const timer = setTimeout(() => setIsMounted(false), FADE_MS);
    return () => clearTimeout(timer);
  }, [visible]);

  return (
    isMounted && (
      <>
        <style href="modal-layer" precedence="default">
          {CSS}
        </style>
        <Layer {...props} visible={visible} />
      </>
    )
  );
};
