import { eventBus } from 'app/core/eventBus';
import { getNetworkDomain } from 'app/core/http/mallHost';
import { queryText } from 'app/core/http/url';
import type { Id } from 'app/core/id';
import { RouteKeyContext } from 'app/core/navigation/NavigationContext';
import { useAppState, useDispatch } from 'app/core/store/hooks';
import type { SharedLink } from 'app/models/user/account';
import { useContext, useEffect, useState } from 'react';

/**
 * The item's address for others, which names the one who shares it. Each time the screen is looked at, the server is
 * told whose link led here; it answers under which id the user shares.
 */
export function useShareLink(itemId: Id, { shareId, action, date, isCsd }: SharedLink): string {
  const dispatch = useDispatch();
  const routeKey = useContext(RouteKeyContext);
  const isOnTop = useAppState(({ router }) => router.currentRouteKey === routeKey);
  const [ownShareId, setOwnShareId] = useState<string>();

  useEffect(() => {
    if (!isOnTop) return;
    const payload = shareId ? { shareId, action, date, isCsd } : {};
    const track = () =>
      dispatch({ type: 'user/setTrackShare', payload }).then(
        (answer) => setOwnShareId(answer?.shareId),
        () => {},
      );
    return eventBus.register('csrf', { callback: () => void track() });
  }, [dispatch, isOnTop, shareId, action, date, isCsd]);

  return `${getNetworkDomain()}/item?${queryText({ itemId, shareId: ownShareId })}`;
}
