import type {ComponentType} from 'react';

import {Loader} from './Loader';

type Predicate<Props> = (props: Props) => unknown;

/** Shows the loader in place of a component while the predicate holds; the component then remounts. */
export const withLoading =
  <Needed extends object>(isLoading: Predicate<Needed>, pizzaBox?: boolean) =>
  <Props extends object>(Component: ComponentType<Props>) => {
    const WithLoading = (props: Props & Needed) =>
      isLoading(props) ? <Loader pizzaBox={pizzaBox} /> : <Component {...props} />;
    return WithLoading;
  };

/**
 * Like `withLoading`, with a second predicate: while only that one holds, the component stays mounted behind the
 * loader, which pushes it out of sight.
 */
export const withLoadingWhile =
  <Needed extends object>(isLoading: Predicate<Needed>, isCovered: Predicate<Needed>, pizzaBox?: boolean) =>
  <Props extends object>(Component: ComponentType<Props>) => {
    const WithLoadingWhile = (props: Props & Needed) =>
      isLoading(props) ? (
        <Loader pizzaBox={pizzaBox} />
      ) : (
        <>
          {Boolean(isCovered(props)) && <Loader pizzaBox={pizzaBox} />}
          <Component {...props} />
        </>
      );
    return WithLoadingWhile;
  };
