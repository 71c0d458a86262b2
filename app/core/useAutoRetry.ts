import { useEffect, useRef } from 'react';
import { onNetworkBack } from './device/onNetworkBack';
import { useGetIsFocused } from './navigation/useGetIsFocused';
import { useOnRefocus } from './navigation/useOnRefocus';

/** After a failure, retries whenever the user returns to the screen and when the network is back. */
export function useAutoRetry(retry: () => unknown, hasFailed = true) {
  const latestRetry = useRef(async () => {});
  latestRetry.current = async () => void (await retry());
  const isFocused = useGetIsFocused();
  // Ignore rejections, because the screen already shows the error.
  useOnRefocus(() => hasFailed && latestRetry.current().catch(() => {}));
  useEffect(() => {
    if (hasFailed) return onNetworkBack(() => void (isFocused() && latestRetry.current().catch(() => {})));
  }, [hasFailed, isFocused]);
}
