import {useEffect, useEffectEvent, useState} from 'react';

/** Treats several elements as one: moving the focus between them, as the Tab key does, is not a blur. */
export const useFocusWithin = (onBlur?: () => void) => {
  const [isFocused, setFocused] = useState(false);
  const [isLeaving, setLeaving] = useState(false);

  const finishLeaving = useEffectEvent(() => {
    setLeaving(false);
    setFocused(false);
    onBlur?.();
  });
  useEffect(() => {
    if (!isLeaving) return undefined;
    const timer = setTimeout(finishLeaving);
    return () => clearTimeout(timer);
  }, [isLeaving]);

  const enter = () => {
    setLeaving(false);
    setFocused(true);
  };

  return {isFocused, enter, leave: () => setLeaving(true)};
};
