import { hasData } from 'app/core/loading/hasData';
import type { RequestState } from 'app/core/loading/useRequest';
import { type ReactNode, useRef } from 'react';
import { DelayedSpinner } from './kit/DelayedSpinner';
import { LoadFailure } from './LoadFailure';
import { EmptyState } from './list/EmptyState';

interface AnsweredProps<Value> extends RequestState<Value> {
  /** Stands where the answer holds nothing. */
  empty?: ReactNode;
  children: (answer: Value) => ReactNode;
}

/** A part of a screen that waits for the server: on its way, failed and to be had again, nothing there, or there. */
export function AsyncContent<Value>({
  data,
  error,
  isLoading,
  refetch,
  empty = <EmptyState text="暂无数据" />,
  children,
}: AnsweredProps<Value>) {
  const isThere = data !== undefined && data !== null && hasData(data);
  const isKnownEmpty = useKnownEmpty({ isLoading, refetch, isEmpty: !isThere && error === undefined });
  if (isThere) return children(data);
  if (isLoading && !isKnownEmpty) return <DelayedSpinner />;
  return error === undefined ? empty : <LoadFailure failure={error} onRetry={refetch} />;
}

interface Outcome extends Pick<RequestState<unknown>, 'isLoading' | 'refetch'> {
  isEmpty: boolean;
}

/** Whether there was nothing when the same question was answered last: asked again, that stands until there is news. */
function useKnownEmpty({ isLoading, refetch, isEmpty }: Outcome): boolean {
  const hasAsked = useRef(false);
  const foundEmpty = useRef<RequestState<unknown>['refetch']>(undefined);
  if (isLoading) hasAsked.current = true;
  else foundEmpty.current = hasAsked.current && isEmpty ? refetch : undefined;
  return foundEmpty.current === refetch;
}
