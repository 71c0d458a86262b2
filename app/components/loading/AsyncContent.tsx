import { hasData } from 'app/core/loading/hasData';
import type { RequestState } from 'app/core/loading/useRequest';
import { type ReactNode, useRef } from 'react';
import { LoadError } from '../errors/LoadError';
import { EmptyState } from '../list/EmptyState';
import { DelayedSpinner } from './DelayedSpinner';

interface AsyncContentProps<Value> extends RequestState<Value> {
  /** Stands where the answer holds nothing. */
  empty?: ReactNode;
  children: (response: Value) => ReactNode;
}

/** A part of a screen that waits for the server: on its way, failed and to be had again, nothing there, or there. */
export function AsyncContent<Value>({
  data,
  error,
  isLoading,
  refetch,
  empty = <EmptyState text="暂无数据" />,
  children,
}: AsyncContentProps<Value>) {
  const isThere = data !== undefined && data !== null && hasData(data);
  const wasEmpty = useWasEmpty({ isLoading, refetch, isEmpty: !isThere && error === undefined });
  if (isThere) return children(data);
  if (isLoading && !wasEmpty) return <DelayedSpinner />;
  return error === undefined ? empty : <LoadError error={error} onRetry={refetch} />;
}

interface LoadState extends Pick<RequestState<unknown>, 'isLoading' | 'refetch'> {
  isEmpty: boolean;
}

/** Whether there was nothing when the same question was answered last: asked again, that stands until there is news. */
function useWasEmpty({ isLoading, refetch, isEmpty }: LoadState): boolean {
  const hasRequested = useRef(false);
  const emptyRefetch = useRef<RequestState<unknown>['refetch']>(undefined);
  if (isLoading) hasRequested.current = true;
  else emptyRefetch.current = hasRequested.current && isEmpty ? refetch : undefined;
  return emptyRefetch.current === refetch;
}
