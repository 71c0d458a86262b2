import { useOwnShare, useOwnShareId } from 'app/components/share/useOwnShare';
import { getNetworkDomain } from 'app/core/http/mallHost';
import { toQueryString, withQuery } from 'app/core/http/url';
import { useIsCovered } from 'app/core/navigation/NavigationContext';
import { useDispatch } from 'app/core/store/hooks';
import { useEffect, useRef } from 'react';
import type { Params } from './DesignPage';
import { getCampaignPath } from './getCampaignPath';

/** The link that a share of the page carries; empty until it is known. A page without a name in its address has none. */
export function useCampaignShareUrl({ pageSrc, ...shared }: Params): string {
  const dispatch = useDispatch();
  const ownShare = useOwnShare(shared, !useIsCovered());
  const shareId = useOwnShareId(ownShare);
  const wasHere = useRef(false);
  useEffect(() => {
    if (!ownShare) return;
    if (wasHere.current) dispatch({ type: 'home/getLdapSignage' });
    wasHere.current = true;
  }, [ownShare, dispatch]);
  if (!ownShare || !pageSrc) return '';
  const query = toQueryString({ shareId });
  return withQuery(getNetworkDomain() + getCampaignPath(pageSrc), query);
}
