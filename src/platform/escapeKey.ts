import {useEffect, useEffectEvent} from 'react';

/** Calls `onPress` for the Escape key, unless a dialog is open, which is what the key closes. */
export const useEscapeKey = (onPress: () => void) => {
  const press = useEffectEvent(onPress);
  useEffect(() => {
    const handleKey = ({key, repeat, isComposing, defaultPrevented}: KeyboardEvent) => {
      // A held key closes one card only.
      if (key !== 'Escape' || repeat || isComposing || defaultPrevented || document.querySelector('dialog[open]'))
        return;
      press();
    };
    window.addEventListener('keydown', handleKey);
    return () => window.removeEventListener('keydown', handleKey);
  }, []);
};
