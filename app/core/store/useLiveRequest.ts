import { useRefetchWhenStale } from 'app/core/useRefetchWhenStale';
import type { ActionOf, ActionType } from './action';
import { useActionRequest } from './hooks';

/**
 * Like `useActionRequest`, for data that changes while the screen is open, such as the location of a parcel. Refetches
 * it in the background when it is stale.
 */
export function useLiveRequest<T extends ActionType>(action: ActionOf<T>) {
  const request = useActionRequest(action);
  // If there is no data, `LoadFailure` retries by itself.
  useRefetchWhenStale(() => (request.data === undefined ? undefined : request.refresh()));
  return request;
}
