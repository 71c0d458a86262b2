import { onActive } from 'app/core/device/onActive';
import { asBackgroundRefresh } from 'app/core/store/effectOrigin';
import { useEffect, useRef } from 'react';

/** Refreshes messages in the background when the user returns to the app, because new ones may have arrived. */
export function useRefreshOnActive(refresh: () => Promise<unknown>) {
  const latestRefresh = useRef(refresh);
  latestRefresh.current = refresh;
  useEffect(() => onActive(() => void asBackgroundRefresh(latestRefresh.current).catch(() => {})), []);
}
