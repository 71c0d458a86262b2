import { useOwnShare, useOwnShareId } from 'app/components/share/useOwnShare';
import { getNetworkDomain } from 'app/core/http/baseUrl';
import { toQueryString, withQuery } from 'app/core/http/url';
import { useIsCovered } from 'app/core/navigation/NavigationContext';
import { useDispatch } from 'app/core/store/hooks';
import { useEffect, useRef } from 'react';
import type { Params } from './DesignPage';
import { getCampaignPath } from './getCampaignPath';

/**
 * Returns the link for sharing the page, with the user's share ID. Empty while that ID loads, and for pages without a
 * name in their URL.
 */
export function useCampaignShareUrl({ pageSrc, ...shared }: Params): string {
  const dispatch = useDispatch();
  const ownShare = useOwnShare(shared, !useIsCovered());
  const shareId = useOwnShareId(ownShare);
  const wasLoaded = useRef(false);
  useEffect(() => {
    if (!ownShare) return;
    if (wasLoaded.current) dispatch({ type: 'home/getLdapSignage' });
    wasLoaded.current = true;
  }, [ownShare, dispatch]);
  if (!ownShare || !pageSrc) return '';
  const query = toQueryString({ shareId });
  return withQuery(getNetworkDomain() + getCampaignPath(pageSrc), query);
}
