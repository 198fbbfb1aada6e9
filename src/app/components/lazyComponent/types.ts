/** "slow" is still loading, but for long enough to show a spinner. */
export type LoadStatus = 'loading' | 'slow' | 'failed';

export interface FallbackProps<Props = unknown> {
  status: LoadStatus;
  onRetry: () => void;
  /** The props that the component will get once it has loaded. */
  componentProps: Props;
}
