import { Component, type ReactNode } from 'react';

interface ErrorBoundaryProps {
  /** Names the part of the screen in the error log. */
  name: string;
  /** The data that the children render. When it changes, they are rendered again, even after an error. */
  resetKey?: unknown;
  onError?: () => void;
  /** Renders a replacement after an error. By default nothing is shown. */
  renderFallback?: (retry: () => void) => ReactNode;
  children: ReactNode;
}

interface ErrorBoundaryState {
  hasError: boolean;
  resetKey?: unknown;
}

/** Catches errors while its children render, so that the rest of the screen keeps working. */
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
