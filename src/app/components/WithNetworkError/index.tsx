import type {ComponentType} from 'react';

import {NetworkErrorView} from './NetworkErrorView';

export {NetworkErrorView} from './NetworkErrorView';

/** Shows the offline view in place of a component while its data can't be loaded; the selector provides the retry action. */
export const WithNetworkError =
  <Needed extends object>(hasError: (props: Needed) => unknown, selectRetry: (props: Needed) => () => void) =>
  <Props extends object>(Component: ComponentType<Props>) => {
    const WithNetworkErrorView = (props: Props & Needed) =>
      hasError(props) ? <NetworkErrorView handleConnectivity={selectRetry(props)} /> : <Component {...props} />;
    return WithNetworkErrorView;
  };
