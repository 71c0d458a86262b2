import { useCallback, useLayoutEffect, useState } from 'react';
import { useLatestRun } from './useLatestRun';

/** The state of a request. Render it with `<AsyncContent {...request}>`. */
export interface RequestState<Value> {
  data?: Value;
  error?: unknown;
  isLoading: boolean;
  refetch: () => Promise<unknown>;
}

interface RefreshableRequest<Value> extends RequestState<Value> {
  /** Refetches in the background: `data` stays until the response arrives. Rejects if the request fails. */
  refresh: () => Promise<unknown>;
}

type Outcome<Value> = Omit<RequestState<Value>, 'refetch'>;

/**
 * Calls `load` when the component mounts and whenever `load` changes, so wrap it in `useCallback`. Ignores the
 * responses of superseded requests. While a request is in flight, `data` is undefined.
 */
export function useRequest<Value>(load: () => Promise<Value>): RefreshableRequest<Value> {
  const [outcome, setOutcome] = useState<Outcome<Value>>({ isLoading: true });
  const startRun = useLatestRun();
  const refetch = useCallback(async () => {
    const isNewest = startRun();
    const settle = (result: Omit<Outcome<Value>, 'isLoading'>) =>
      isNewest() && setOutcome({ ...result, isLoading: false });
    setOutcome({ isLoading: true });
    try {
      settle({ data: await load() });
    } catch (error) {
      settle({ error });
    }
  }, [load, startRun]);
  const refresh = useCallback(async () => {
    const isNewest = startRun();
    const data = await load();
    if (isNewest()) setOutcome({ data, isLoading: false });
  }, [load, startRun]);
  useLayoutEffect(() => {
    void refetch();
    // Supersedes the pending request, so that its response is ignored.
    return () => void startRun();
  }, [refetch, startRun]);
  return { ...outcome, refetch, refresh };
}
