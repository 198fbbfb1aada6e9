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

// Staying in the overlay lets a closed dialog fade out above the page, which can be used again already.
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

// A dialog that follows another at once takes over the dimmed page, which would flicker otherwise.
let goneAt = -Infinity;
const FOLLOWS_MS = 100;

const Layer = ({visible, accessibilityLabel, animationType = 'fade', onRequestClose, children}: ModalLayerProps) => {
  const [layer, setLayer] = useState<HTMLDialogElement | null>(null);
  const [follows] = useState(() => performance.now() - goneAt < FOLLOWS_MS);

  // The content comes after the opening, which would take the focus from a field that asks for it.
  const open = useCallback((element: HTMLDialogElement) => {
    element.showModal();
    setLayer(element);
    return () => {
      // Only closing gives the focus back.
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
      // After a second request some browsers close a dialog by themselves.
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
 * The browser's own dialog, as wide as the app: it keeps the focus inside, gives it back when it closes, and hides the
 * page from a screen reader.
 */
export const ModalLayer = ({visible = true, ...props}: ModalLayerProps) => {
  const [isDrawn, setIsDrawn] = useState(visible);
  if (visible && !isDrawn) setIsDrawn(true);

  useEffect(() => {
    if (visible) return undefined;
    const timer = setTimeout(() => setIsDrawn(false), FADE_MS);
    return () => clearTimeout(timer);
  }, [visible]);

  return (
    isDrawn && (
      <>
        <style href="modal-layer" precedence="default">
          {CSS}
        </style>
        <Layer {...props} visible={visible} />
      </>
    )
  );
};
