import type { Question } from 'app/core/useAnswer';
import type { ReactNode } from 'react';
import { LateSpinner } from './kit/LateSpinner';
import { LoadFailure } from './LoadFailure';
import { EmptyState } from './list/EmptyState';

interface AnsweredProps<Value> extends Question<Value> {
  /** Stands where the answer holds nothing. */
  empty?: ReactNode;
  children: (answer: Value) => ReactNode;
}

/** A part of a screen that waits for the server: on its way, failed and to be had again, nothing there, or there. */
export function Answered<Value>({
  answer,
  failure,
  isAsking,
  askAgain,
  empty = <EmptyState text="暂无数据" />,
  children,
}: AnsweredProps<Value>) {
  if (answer !== undefined && holdsSomething(answer)) return children(answer);
  if (isAsking) return <LateSpinner />;
  return failure === undefined ? empty : <LoadFailure failure={failure} onRetry={askAgain} />;
}

/** Neither a list without rows nor a record without fields does. */
const holdsSomething = (answer: unknown) =>
  typeof answer === 'object' && answer !== null ? Object.keys(answer).length > 0 : answer !== '';
