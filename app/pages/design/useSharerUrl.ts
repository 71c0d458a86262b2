import { eventBus } from 'app/core/eventBus';
import { getNetworkDomain } from 'app/core/http/mallHost';
import { queryText, withQuery } from 'app/core/http/url';
import { useIsCovered } from 'app/core/navigation/NavigationContext';
import { useDispatch } from 'app/core/store/hooks';
import { useEffect, useRef, useState } from 'react';
import type { Params } from './DesignPage';

/**
 * The link that a share of the page carries; empty until it is known. Each visit to the page is told to the server, with
 * the share that led here.
 */
export function useSharerUrl({ pageSrc, pageId, shareId, action, date, isCsd }: Params): string {
  const dispatch = useDispatch();
  const isCovered = useIsCovered();
  const [sharerUrl, setSharerUrl] = useState('');
  const wasHere = useRef(false);
  useEffect(() => {
    if (isCovered || !(pageSrc || pageId)) return;
    let isHere = true;
    const track = async () => {
      const { shareId: own } = await dispatch({
        type: 'user/setTrackShare',
        payload: shareId ? { shareId, action, date, isCsd } : {},
      });
      if (!isHere) return;
      const address = `${getNetworkDomain()}/special_activity_page/${pageSrc}`;
      setSharerUrl(withQuery(address, queryText({ shareId: own || undefined })));
      if (wasHere.current) dispatch({ type: 'home/getLdapSignage' });
      wasHere.current = true;
    };
    // The server takes it only with its token. A failure was reported; the page goes without a share button.
    const stop = eventBus.register('csrf', { callback: () => void track().catch(() => {}) });
    return () => {
      isHere = false;
      stop();
    };
  }, [isCovered, pageSrc, pageId, shareId, action, date, isCsd, dispatch]);
  return sharerUrl;
}
