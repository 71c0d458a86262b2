import { useOwnShare, useOwnShareId } from 'app/components/share/useOwnShare';
import { getNetworkDomain } from 'app/core/http/baseUrl';
import { toQueryString } from 'app/core/http/url';
import type { Id } from 'app/core/id';
import { RouteKeyContext } from 'app/core/navigation/NavigationContext';
import { useAppState } from 'app/core/store/hooks';
import type { SharedLink } from 'app/models/user/account';
import { useContext } from 'react';

/** Returns the URL for sharing the item, with the user's own share ID. */
export function useShareLink(itemId: Id, shared: SharedLink): string {
  const routeKey = useContext(RouteKeyContext);
  const isOnTop = useAppState(({ router }) => router.currentRouteKey === routeKey);
  const shareId = useOwnShareId(useOwnShare(shared, isOnTop));
  return `${getNetworkDomain()}/item?${toQueryString({ itemId, shareId })}`;
}
