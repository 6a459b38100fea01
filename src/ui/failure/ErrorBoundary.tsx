import { Component, type ReactNode } from 'react';
import { captureError } from '@/analytics/analytics';

type Props = {
  /** Names the place in the error report. */
  where: string;
  fallback: (retry: () => void) => ReactNode;
  /** The children are tried again when this changes: new data may well render. */
  resetKey?: unknown;
  onError?: () => void;
  children: ReactNode;
};

type State = { failed: boolean; resetKey: unknown };

/** Keeps an error thrown while rendering from unmounting everything around it. */
export class ErrorBoundary extends Component<Props, State> {
  override state = { failed: false, resetKey: this.props.resetKey };

  static getDerivedStateFromError() {
    return { failed: true };
  }

  static getDerivedStateFromProps({ resetKey }: Props, state: State): State | null {
    return Object.is(resetKey, state.resetKey) ? null : { failed: false, resetKey };
  }

  override componentDidCatch(error: unknown) {
    captureError(error, { where: this.props.where });
    this.props.onError?.();
  }

  override render() {
    if (!this.state.failed) return this.props.children;
    return this.props.fallback(() => this.setState({ failed: false }));
  }
}
