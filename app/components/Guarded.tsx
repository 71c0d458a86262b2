import { Children, type ReactNode } from 'react';
import { FailureGuard } from './FailureGuard';

/** Parts of a screen that stand for themselves: one that can't be drawn is left out, and the others stay. */
export const Guarded = ({ children }: { children: ReactNode }) =>
  Children.map(children, (part) => (
    <FailureGuard name="A part of a screen" subject={part}>
      {part}
    </FailureGuard>
  ));
