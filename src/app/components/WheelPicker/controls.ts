import {type FocusEvent, type KeyboardEvent, type PointerEvent, useId, useRef} from 'react';

import {ROW_HEIGHT, type Wheel, type WheelControls} from './controls.types';

const PAGE = 6;
const STEPS: Record<string, number> = {
  ArrowUp: -1,
  ArrowDown: 1,
  PageUp: -PAGE,
  PageDown: PAGE,
  Home: -Infinity,
  End: Infinity,
};

const focusOnMount = (element: HTMLElement | null) => element?.focus({preventScroll: true});

/** A list box. Browsers scroll it by finger and mouse wheel, but not by dragging the mouse. */
export const useWheelControls = ({index, turnTo}: Wheel): WheelControls => {
  const id = useId();
  const grip = useRef<{y: number; index: number}>(undefined);
  const letGo = () => void (grip.current = undefined);

  return {
    wheelProps: {
      ref: focusOnMount,
      role: 'listbox',
      tabIndex: 0,
      'aria-activedescendant': `${id}-${index}`,
      // A press on an option must not take the focus from the list.
      onFocus: ({currentTarget}: FocusEvent<HTMLElement>) => currentTarget.focus(),
      onKeyDown: (event: KeyboardEvent) => {
        const step = STEPS[event.key];
        if (!step) return;
        event.preventDefault();
        turnTo(index + step);
      },
      onPointerDown: ({pointerType, clientY}: PointerEvent) => {
        grip.current = pointerType === 'mouse' ? {y: clientY, index} : undefined;
      },
      onPointerMove: ({buttons, clientY, currentTarget, pointerId}: PointerEvent) => {
        if (!grip.current || !buttons) return;
        const rows = Math.round((grip.current.y - clientY) / ROW_HEIGHT);
        // Capturing also keeps the release from counting as a press on the option under the mouse.
        if (rows !== 0) currentTarget.setPointerCapture(pointerId);
        turnTo(grip.current.index + rows);
      },
      onPointerUp: letGo,
    },
    // A list box may hold only options and groups of them.
    scrollProps: {role: 'group', tabIndex: -1, style: {scrollSnapType: 'y mandatory', overscrollBehavior: 'contain'}},
    getRowProps: row => ({
      id: `${id}-${row}`,
      role: 'option',
      tabIndex: -1,
      'aria-selected': row === index,
      style: {scrollSnapAlign: 'center'},
    }),
  };
};
