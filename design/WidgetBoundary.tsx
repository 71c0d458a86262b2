import { Component, type ReactNode } from 'react';

interface WidgetBoundaryProps {
  name: string;
  /** What is drawn; after a failure a new one gets a new try. */
  subject: unknown;
  onFailure?: () => void;
  children: ReactNode;
}

interface BoundaryState {
  failed: boolean;
  subject?: unknown;
}

/** What fails to draw is left out; the rest of the page stays. */
export class WidgetBoundary extends Component<WidgetBoundaryProps, BoundaryState> {
  override state: BoundaryState = { failed: false };

  static getDerivedStateFromError() {
    return { failed: true };
  }

  static getDerivedStateFromProps({ subject }: WidgetBoundaryProps, state: BoundaryState) {
    return subject === state.subject ? null : { subject, failed: false };
  }

  override componentDidCatch(failure: Error) {
    const { name, onFailure } = this.props;
    console.error(`${name} render error:`, failure);
    onFailure?.();
  }

  override render() {
    return this.state.failed ? null : this.props.children;
  }
}
