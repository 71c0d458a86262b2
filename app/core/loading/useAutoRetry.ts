import { onReconnect } from 'app/core/device/onReconnect';
import { useGetIsFocused } from 'app/core/navigation/useGetIsFocused';
import { useOnRefocus } from 'app/core/navigation/useOnRefocus';
import { useEffect, useRef } from 'react';

/** After a failure, retries whenever the user returns to the screen and when the network is back. */
export function useAutoRetry(retry: () => unknown, hasFailed = true) {
  const latestRetry = useRef(async () => {});
  latestRetry.current = async () => void (await retry());
  const isFocused = useGetIsFocused();
  // Ignore rejections, because the screen already shows the error.
  useOnRefocus(() => hasFailed && latestRetry.current().catch(() => {}));
  useEffect(() => {
    if (hasFailed) return onReconnect(() => void (isFocused() && latestRetry.current().catch(() => {})));
  }, [hasFailed, isFocused]);
}
