import type {ReactNode} from 'react';

import {Loader} from './Loader';

interface Props {
  loading: boolean;
  /** The customer pulled to refresh: from then on the content stays, under the list's own indicator. */
  refreshed?: boolean;
  children?: ReactNode;
}

export const LoadingWrapper = ({loading, refreshed, children}: Props) =>
  loading && !refreshed ? <Loader pizzaBox /> : children;
