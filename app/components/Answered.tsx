import type { Question } from 'app/core/useAnswer';
import { type ReactNode, useRef } from 'react';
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
  const isThere = answer !== undefined && holdsSomething(answer);
  const isKnownEmpty = useKnownEmpty({ isAsking, askAgain, isEmpty: !isThere && failure === undefined });
  if (isThere) return children(answer);
  if (isAsking && !isKnownEmpty) return <LateSpinner />;
  return failure === undefined ? empty : <LoadFailure failure={failure} onRetry={askAgain} />;
}

interface Outcome extends Pick<Question<unknown>, 'isAsking' | 'askAgain'> {
  isEmpty: boolean;
}

/** Whether there was nothing when the same question was answered last: asked again, that stands until there is news. */
function useKnownEmpty({ isAsking, askAgain, isEmpty }: Outcome): boolean {
  const hasAsked = useRef(false);
  const foundEmpty = useRef<Question<unknown>['askAgain']>(undefined);
  if (isAsking) hasAsked.current = true;
  else foundEmpty.current = hasAsked.current && isEmpty ? askAgain : undefined;
  return foundEmpty.current === askAgain;
}

/** Neither a list without rows nor a record without fields does. */
const holdsSomething = (answer: unknown) =>
  typeof answer === 'object' && answer !== null ? Object.keys(answer).length > 0 : answer !== '';
