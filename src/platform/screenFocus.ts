import {useLayoutEffect, useRef} from 'react';
import type {View} from 'react-native';

const isLost = () => {
  const {activeElement, body} = document;
  return !activeElement || activeElement === body || activeElement.closest('[inert]') !== null;
};

/** The screen's title, so that a screen reader says where the customer is; without one, the screen itself. */
const focusScreen = (screen: HTMLElement) => {
  const target = screen.querySelector<HTMLElement>('h1, [role=heading]') ?? screen;
  target.tabIndex = -1;
  target.style.outline = 'none';
  target.focus({preventScroll: true});
};

/**
 * Keeps the pointer, the keyboard and screen readers out of a hidden screen. A screen that comes into view gets its
 * previous focus back, unless something else on the page has it. Returns the ref for the screen's view.
 */
export const useScreenFocus = (isShown: boolean) => {
  const view = useRef<View>(null);
  const left = useRef<HTMLElement>(null);

  useLayoutEffect(() => {
    const screen = view.current as unknown as HTMLElement;
    screen.toggleAttribute('inert', !isShown);
    if (!isShown) {
      const {activeElement} = document;
      left.current = screen.contains(activeElement) ? (activeElement as HTMLElement) : null;
      return undefined;
    }

    // The other screens update their visibility in the same tick.
    queueMicrotask(() => isLost() && left.current?.focus({preventScroll: true}));
    const frame = requestAnimationFrame(() => isLost() && focusScreen(screen));
    return () => cancelAnimationFrame(frame);
  }, [isShown]);

  return view;
};
