import { Component, type ReactNode } from 'react';

interface FailureGuardProps {
  /** What is guarded, for the console. */
  name: string;
  /** What is drawn; after a failure a new one gets a new try. */
  subject?: unknown;
  onFailure?: () => void;
  /** Takes the place of what failed; without it that is left out. */
  renderFailure?: (retry: () => void) => ReactNode;
  children: ReactNode;
}

interface GuardState {
  failed: boolean;
  subject?: unknown;
}

/** Catches what fails to draw; everything around it goes on. */
export class ErrorBoundary extends Component<FailureGuardProps, GuardState> {
  override state: GuardState = { failed: false };

  static getDerivedStateFromError() {
    return { failed: true };
  }

  static getDerivedStateFromProps({ subject }: FailureGuardProps, state: GuardState) {
    return subject === state.subject ? null : { subject, failed: false };
  }

  override componentDidCatch(failure: Error) {
    const { name, onFailure } = this.props;
    console.error(`${name} failed to draw`, failure);
    onFailure?.();
  }

  private readonly retry = () => this.setState({ failed: false });

  override render() {
    const { children, renderFailure } = this.props;
    return this.state.failed ? renderFailure?.(this.retry) : children;
  }
}
