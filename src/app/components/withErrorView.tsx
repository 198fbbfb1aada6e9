import type {ComponentProps, ComponentType} from 'react';

import {ErrorView} from './ErrorView';

/** Shows an error view in place of a component while the predicate holds; the mapper provides the view's props. */
export const withErrorView =
  <Needed extends object>(
    hasError: (props: Needed) => unknown,
    toErrorView: (props: Needed) => ComponentProps<typeof ErrorView>,
  ) =>
  <Props extends object>(Component: ComponentType<Props>) => {
    const WithErrorView = (props: Props & Needed) =>
      hasError(props) ? <ErrorView {...toErrorView(props)} /> : <Component {...props} />;
    return WithErrorView;
  };
