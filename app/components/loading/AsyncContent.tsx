import { hasData } from 'app/core/loading/hasData';
import type { RequestState } from 'app/core/loading/useRequest';
import { type ReactNode, useRef } from 'react';
import { LoadError } from '../errors/LoadError';
import { EmptyState } from '../list/EmptyState';
import { DelayedSpinner } from './DelayedSpinner';

interface AsyncContentProps<Value> extends RequestState<Value> {
  /** Shown if the response contains no data: `undefined`, `null`, `''`, `[]` or `{}`. By default "暂无数据". */
  empty?: ReactNode;
  children: (response: Value) => ReactNode;
}

/** Renders the state of a request: a spinner while loading, an error with a retry button, `empty`, or the content. */
export function AsyncContent<Value>({
  data,
  error,
  isLoading,
  refetch,
  empty = <EmptyState text="暂无数据" />,
  children,
}: AsyncContentProps<Value>) {
  const hasContent = data !== undefined && data !== null && hasData(data);
  const wasEmpty = useWasEmpty({ isLoading, refetch, isEmpty: !hasContent && error === undefined });
  if (hasContent) return children(data);
  if (isLoading && !wasEmpty) return <DelayedSpinner />;
  return error === undefined ? empty : <LoadError error={error} onRetry={refetch} />;
}

interface LoadState extends Pick<RequestState<unknown>, 'isLoading' | 'refetch'> {
  isEmpty: boolean;
}

/**
 * Returns whether the last response was empty. During a refetch, keep the empty state then instead of showing a
 * spinner. A new `refetch` function means that other data is being loaded.
 */
function useWasEmpty({ isLoading, refetch, isEmpty }: LoadState): boolean {
  const hasRequested = useRef(false);
  const emptyRefetch = useRef<RequestState<unknown>['refetch']>(undefined);
  if (isLoading) hasRequested.current = true;
  else emptyRefetch.current = hasRequested.current && isEmpty ? refetch : undefined;
  return emptyRefetch.current === refetch;
}
