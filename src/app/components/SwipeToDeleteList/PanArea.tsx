import {type MouseEvent, type PointerEvent, type ReactNode, useRef} from 'react';

import {PAN_START} from './geometry';

interface PanAreaProps {
  /** Gets how far the finger has moved to the right since it touched; to the left is negative. */
  onPan: (distance: number) => void;
  onPanEnd: (distance: number) => void;
  children: ReactNode;
}

// Leave vertical scrolling to the browser.
const style = {touchAction: 'pan-y', userSelect: 'none'} as const;

/** Follows a finger or a pressed mouse that moves sideways. */
export const PanArea = ({onPan, onPanEnd, children}: PanAreaProps) => {
  const startX = useRef<number>(undefined);
  const isPanning = useRef(false);

  const start = ({isPrimary, button, clientX}: PointerEvent) => {
    isPanning.current = false;
    startX.current = isPrimary && button === 0 ? clientX : undefined;
  };

  const move = ({clientX, currentTarget, pointerId}: PointerEvent) => {
    if (startX.current === undefined) return;
    const distance = clientX - startX.current;
    if (!isPanning.current && Math.abs(distance) > PAN_START) {
      isPanning.current = true;
      currentTarget.setPointerCapture(pointerId);
    }
    if (isPanning.current) onPan(distance);
  };

  const end = ({clientX}: PointerEvent) => {
    if (startX.current !== undefined && isPanning.current) onPanEnd(clientX - startX.current);
    startX.current = undefined;
  };

  // Releasing the mouse after a swipe must not count as a click.
  const swallowClick = (event: MouseEvent) => {
    if (isPanning.current) event.stopPropagation();
    isPanning.current = false;
  };

  return (
    <div
      onClickCapture={swallowClick}
      onPointerCancel={end}
      onPointerDown={start}
      onPointerMove={move}
      onPointerUp={end}
      style={style}
    >
      {children}
    </div>
  );
};
