import { createAtom, useAtom } from 'app/core/atom';
import type { ActionOf, ActionType } from 'app/core/store/action';
import { observeRuns } from 'app/core/store/effectRuns';
import { useAppState } from 'app/core/store/hooks';
import type { RootState } from 'app/models';
import { useLayoutEffect, useState } from 'react';
import { hasData } from './hasData';
import { serializeAction, useDispatchAction } from './useActionRequest';
import { useLatestRun } from './useLatestRun';
import { useRefetchOn } from './useRefetchOn';
import type { RequestOptions, RequestState } from './useRequest';

interface StoreRequestOptions extends RequestOptions {
  /** Pass `false` if the data needn't be loaded, for example because it is already known. Default: true. */
  enabled?: boolean;
}

/** `data` comes from the store, so it is available even before the request and while it is repeated. */
interface StoreRequest<Data> extends Omit<RequestState<Data>, 'data'> {
  data: Data;
}

interface Status extends Pick<RequestState<unknown>, 'isLoading' | 'error'> {
  /** The `refetch` function of the request that this status belongs to. */
  refetch: () => unknown;
}

/**
 * Dispatches an action whose effect puts its data into the store, and returns the data that `select` finds there.
 * Doesn't dispatch it if `app/shell/navigation/initialData.ts` has, or if the same request is in flight. `isLoading`
 * and `error` describe this request, even if another component has dispatched it. An action with another payload is
 * another request.
 */
export function useStoreRequest<T extends ActionType, Data>(
  action: ActionOf<T>,
  select: (state: RootState) => Data,
  { enabled = true, refetchOn }: StoreRequestOptions = {},
): StoreRequest<Data> {
  const data = useAppState(select);
  const refetch = useDispatchAction(action);
  const content = serializeAction(action);
  const startRun = useLatestRun();
  // An atom instead of a React state, so that the loading indicator disappears in the same frame in which the store's
  // data appears.
  const [status] = useState(() => createAtom<Status>({ refetch, isLoading: enabled }));
  const latest = useAtom(status);
  const { isLoading, error } = latest.refetch === refetch ? latest : { isLoading: enabled, error: undefined };

  useLayoutEffect(() => {
    let isStarted = false;
    const stop = observeRuns(({ action: started, result }) => {
      if (started.type !== action.type || serializeAction(started) !== content) return;
      isStarted = true;
      const isNewest = startRun();
      const settle = (failure?: unknown) =>
        isNewest() && status.set({ refetch, isLoading: false, error: failure });
      const { refetch: of, isLoading: wasLoading } = status.get();
      if (of !== refetch || !wasLoading) status.set({ refetch, isLoading: true });
      result.then(() => settle(), settle);
    });
    if (enabled && !isStarted) refetch().catch(() => {});
    return stop;
  }, [action.type, content, enabled, refetch, startRun, status]);

  // If there is no data after an error, `LoadError` retries automatically, so don't refetch here too.
  useRefetchOn(refetchOn, () => (error === undefined || hasData(data) ? refetch() : undefined));
  return { data, isLoading, error, refetch };
}
