import { Component, type ReactNode } from 'react';

interface ErrorBoundaryProps {
  /** What is guarded, for the console. */
  name: string;
  /** What is drawn; after a failure a new one gets a new try. */
  resetKey?: unknown;
  onError?: () => void;
  /** Takes the place of what failed; without it that is left out. */
  renderFallback?: (retry: () => void) => ReactNode;
  children: ReactNode;
}

interface ErrorBoundaryState {
  hasError: boolean;
  resetKey?: unknown;
}

/** Catches what fails to draw; everything around it goes on. */
export class ErrorBoundary extends Component<ErrorBoundaryProps, ErrorBoundaryState> {
  override state: ErrorBoundaryState = { hasError: false };

  static getDerivedStateFromError(): Partial<ErrorBoundaryState> {
    return { hasError: true };
  }

  static getDerivedStateFromProps(
    { resetKey }: ErrorBoundaryProps,
    state: ErrorBoundaryState,
  ): ErrorBoundaryState | null {
    return resetKey === state.resetKey ? null : { resetKey, hasError: false };
  }

  override componentDidCatch(error: Error) {
    const { name, onError } = this.props;
    console.error(`${name} failed to render`, error);
    onError?.();
  }

  private readonly retry = () => this.setState({ hasError: false });

  override render() {
    const { children, renderFallback } = this.props;
    return this.state.hasError ? renderFallback?.(this.retry) : children;
  }
}
