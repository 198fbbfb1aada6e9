import {type ComponentType, useEffect, useState} from 'react';

import {SPINNER_DELAY_MS} from '@/app/components/Loader';
import {bugsnagClient} from '@/platform/monitoring';

import {InlineFallback} from './InlineFallback';
import type {FallbackProps, LoadStatus} from './types';

/**
 * Loads a component when it first renders, or earlier with `preload()`. Until then the fallback renders in its place, and
 * offers a retry if loading fails. Call it at the top level of a module:
 *
 *     const Cart = lazyComponent(() => import('@/app/screens/Home/screens/Cart'));
 */
export const lazyComponent = <Props extends object>(
  load: () => Promise<{default: ComponentType<Props>}>,
  Fallback: ComponentType<FallbackProps<NoInfer<Props>>> = InlineFallback,
) => {
  let loaded: ComponentType<Props> | undefined;
  const loadOnce = async () => (loaded ??= (await load()).default);

  const LazyComponent = (props: Props) => {
    const [Component, setComponent] = useState(() => loaded);
    const [status, setStatus] = useState<LoadStatus>('loading');
    const isLoading = !Component && (status === 'loading' || status === 'slow');

    useEffect(() => {
      if (!isLoading) return undefined;
      const timer = setTimeout(() => setStatus('slow'), SPINNER_DELAY_MS);
      loadOnce().then(
        component => setComponent(() => component),
        error => {
          clearTimeout(timer);
          bugsnagClient.notify(error);
          setStatus('failed');
        },
      );
      return () => clearTimeout(timer);
    }, [isLoading]);

    if (Component) return <Component {...props} />;
    return <Fallback componentProps={props} onRetry={() => setStatus('loading')} status={status} />;
  };

  // A failed preload needs no handling: the first render tries again, and shows the failure.
  return Object.assign(LazyComponent, {load: loadOnce, preload: () => void loadOnce().catch(() => undefined)});
};
