import { type DependencyList, useCallback, useLayoutEffect, useState } from 'react';
import { useLatestRun } from './useLatestRun';
import { type RefetchOn, useRefetchOn } from './useRefetchOn';

/** The state of a request. Render it with `<AsyncContent {...request}>`. */
export interface RequestState<Value> {
  data?: Value;
  error?: unknown;
  isLoading: boolean;
  refetch: () => Promise<unknown>;
}

export interface RequestOptions {
  /** When to load the data again in the background. By default it is loaded once. */
  refetchOn?: RefetchOn;
}

type Outcome<Value> = Omit<RequestState<Value>, 'refetch'>;

/**
 * Calls `load` when the component mounts, and again when one of `deps` changes, as with `useEffect`. Ignores the
 * responses of superseded requests. `refetch` clears `data` until the response arrives.
 */
export function useRequest<Value>(
  load: () => Promise<Value>,
  deps: DependencyList,
  { refetchOn }: RequestOptions = {},
): RequestState<Value> {
  // biome-ignore lint/correctness/useExhaustiveDependencies: checked where the hook is called
  const latestLoad = useCallback(load, deps);
  const [outcome, setOutcome] = useState<Outcome<Value>>({ isLoading: true });
  const startRun = useLatestRun();
  const refetch = useCallback(async () => {
    const isNewest = startRun();
    const settle = (result: Omit<Outcome<Value>, 'isLoading'>) =>
      isNewest() && setOutcome({ ...result, isLoading: false });
    setOutcome({ isLoading: true });
    try {
      settle({ data: await latestLoad() });
    } catch (error) {
      settle({ error });
    }
  }, [latestLoad, startRun]);
  useLayoutEffect(() => {
    void refetch();
    // Supersedes the pending request, so that its response is ignored.
    return () => void startRun();
  }, [refetch, startRun]);
  const refetchInBackground = async () => {
    const isNewest = startRun();
    const data = await latestLoad();
    if (isNewest()) setOutcome({ data, isLoading: false });
  };
  // After an error, `LoadError` retries automatically, so don't refetch here too.
  const isLoaded = !outcome.isLoading && outcome.error === undefined;
  useRefetchOn(refetchOn, () => (isLoaded ? refetchInBackground() : undefined));
  return { ...outcome, refetch };
}
