import { Children, type ReactNode } from 'react';
import { ErrorBoundary } from './ErrorBoundary';

/** Leaves out each child that fails to render, and shows the others. Use it around independent parts of a screen. */
export const IsolateErrors = ({ children }: { children: ReactNode }) =>
  Children.map(children, (part) => (
    <ErrorBoundary name="Part of a screen" resetKey={part}>
      {part}
    </ErrorBoundary>
  ));
