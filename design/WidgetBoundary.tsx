import { Component, type ReactNode } from 'react';

/** A widget that fails to draw is left out; the rest of the page stays. */
export class WidgetBoundary extends Component<{ name: string; children: ReactNode }, { failed: boolean }> {
  override state = { failed: false };

  static getDerivedStateFromError() {
    return { failed: true };
  }

  override componentDidCatch(failure: Error) {
    console.error(`${this.props.name} render error:`, failure);
  }

  override render() {
    return this.state.failed ? null : this.props.children;
  }
}
