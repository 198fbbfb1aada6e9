import {Component, type ReactNode} from 'react';

import {bugsnagClient} from '@/platform/monitoring';

interface Props {
  /** Rendered in place of children that threw. */
  fallback?: (retry: () => void) => ReactNode;
  onError?: () => void;
  /** The children get another try when this changes. */
  resetKey?: unknown;
  children?: ReactNode;
}

interface State {
  hasFailed: boolean;
  resetKey: unknown;
}

/** Reports a render error and confines it to its children: uncaught, it would unmount the whole app. */
export class ErrorBoundary extends Component<Props, State> {
  override state: State = {hasFailed: false, resetKey: this.props.resetKey};

  static getDerivedStateFromError() {
    return {hasFailed: true};
  }

  static getDerivedStateFromProps({resetKey}: Props, state: State) {
    return Object.is(resetKey, state.resetKey) ? null : {hasFailed: false, resetKey};
  }

  override componentDidCatch(error: unknown) {
    bugsnagClient.notify(error);
    this.props.onError?.();
  }

  private retry = () => this.setState({hasFailed: false});

  override render() {
    return this.state.hasFailed ? this.props.fallback?.(this.retry) : this.props.children;
  }
}
