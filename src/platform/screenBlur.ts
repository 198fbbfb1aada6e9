import {useEffect, useSyncExternalStore} from 'react';

let strength = 0;
const listeners = new Set<() => void>();

const setStrength = (value: number) => {
  strength = value;
  listeners.forEach(listener => listener());
};

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

/** The radius, in points, by which the screens are blurred; 0 when they are sharp. */
export const useScreenBlur = () => useSyncExternalStore(subscribe, () => strength);

/** Blurs the screens behind a dialog as long as it is visible. */
export const useBlurredScreens = (radius: number, isVisible = true) =>
  useEffect(() => {
    if (!isVisible) return undefined;
    setStrength(radius);
    return () => setStrength(0);
  }, [radius, isVisible]);
