import {useCallback, useLayoutEffect, useRef} from 'react';
import type {Text, View} from 'react-native';

const isLost = () => {
  const {activeElement, body} = document;
  return !activeElement || activeElement === body || activeElement.closest('[inert]') !== null;
};

const takeFocus = (target: HTMLElement) => {
  target.tabIndex = -1;
  target.style.outline = 'none';
  target.focus({preventScroll: true});
};

/** The screen's title, so that a screen reader says where the customer is; without one, the screen itself. */
const focusScreen = (screen: HTMLElement) =>
  takeFocus(screen.querySelector<HTMLElement>('h1, [role=heading]') ?? screen);

/**
 * For content that changes within a screen, and takes the pressed control with it. Returns the ref for what then gets the
 * focus, so that a screen reader says what has appeared.
 */
export const useLostFocus = (content?: unknown) => {
  const target = useRef<Text | View>(null);
  useLayoutEffect(() => {
    if (target.current && isLost()) takeFocus(target.current as unknown as HTMLElement);
  }, [content]);
  return useCallback((element: Text | View | null) => {
    target.current = element;
  }, []);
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
