import { Children, type ReactNode } from 'react';
import { ErrorBoundary } from './ErrorBoundary';

/** Parts of a screen that stand for themselves: one that can't be drawn is left out, and the others stay. */
export const IsolateErrors = ({ children }: { children: ReactNode }) =>
  Children.map(children, (part) => (
    <ErrorBoundary name="A part of a screen" resetKey={part}>
      {part}
    </ErrorBoundary>
  ));
