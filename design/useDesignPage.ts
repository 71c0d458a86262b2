import { onNetworkBack } from 'app/core/device/onNetworkBack';
import type { Id } from 'app/core/id';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useEffect, useRef, useState } from 'react';
import { type DesignPageHost, type DrawnPage, PageLoad } from './PageLoad';

const storageKeyOf = (path?: string, pageId?: Id) => path || (pageId ? `pageId_${pageId}` : undefined);

const pageOf = (key: string | undefined, page?: DrawnPage) => (page?.storageKey === key ? page : undefined);

/** The page: at once as it was seen last, then as the server has it now. Nothing until one of them is there. */
export function useDesignPage(host: DesignPageHost): DrawnPage | undefined {
  const navigation = useNavigation();
  const [page, setPage] = useState<DrawnPage>();
  /** Without a network the page stays as it was, and loads once there is one again. */
  const [isCutOff, setCutOff] = useState(false);
  const [attempt, setAttempt] = useState(0);
  useEffect(() => {
    if (isCutOff) return onNetworkBack(() => setAttempt((count) => count + 1));
  }, [isCutOff]);

  const newest = useRef({ host, page, goHome: () => {} });
  newest.current = { host, page, goHome: () => void navigation.navigate('Home') };
  const loads = useRef(0);

  const { path, pageId, refreshCount = 0 } = host;
  const key = storageKeyOf(path, pageId);
  const reload = Math.max(0, refreshCount);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a raised count loads the page again
  useEffect(() => {
    if (!key) return;
    loads.current += 1;
    const own = loads.current;
    const load = new PageLoad(key, {
      isNewest: () => loads.current === own,
      getHost: () => newest.current.host,
      getDrawn: () => pageOf(key, newest.current.page),
      draw: setPage,
      goHome: () => newest.current.goHome(),
      setCutOff,
    });
    void load.run();
    return () => {
      loads.current += 1;
    };
  }, [key, reload, attempt]);
  return pageOf(key, page);
}
