import {useCallback, useEffect, useState} from 'react';

const DOUBLE_PRESS_MS = 300;

const IGNORING = {'aria-busy': true, pointerEvents: 'none'} as const;
const LISTENING = {'aria-busy': false, pointerEvents: 'auto'} as const;

/**
 * For a view whose content changes under the finger. With `guardProps` it ignores touches for a moment after `guard()`,
 * so that the second half of a double press doesn't hit what has just appeared.
 */
export const useDoublePressGuard = ({onMount = false} = {}) => {
  const [isGuarding, setGuarding] = useState(onMount);

  useEffect(() => {
    if (!isGuarding) return undefined;
    const timer = setTimeout(() => setGuarding(false), DOUBLE_PRESS_MS);
    return () => clearTimeout(timer);
  }, [isGuarding]);

  const guard = useCallback(() => setGuarding(true), []);
  return {guard, isGuarding, guardProps: isGuarding ? IGNORING : LISTENING};
};
