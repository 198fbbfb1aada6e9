import {type DependencyList, type EffectCallback, useLayoutEffect, useReducer} from 'react';

/**
 * A layout effect that changes the store, such as the request of a screen that opens. A component subscribes to the store
 * only after its first paint, which would show an error, an empty list or another visit's data. So this renders it again
 * before. Returns whether the effect has run: what waits for it needn't be rendered until then.
 */
export const useBeforePaintEffect = (effect: EffectCallback, dependencies: DependencyList) => {
  const [runs, renderAgain] = useReducer((count: number) => count + 1, 0);

  useLayoutEffect(() => {
    renderAgain();
    return effect();
    // eslint-disable-next-line react-hooks/exhaustive-deps -- checked where this hook is called
  }, dependencies);

  return runs > 0;
};
