import { onNetworkBack } from 'app/core/device/onNetworkBack';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useEffect, useMemo, useRef, useState } from 'react';
import { designStorage } from './designStorage';
import { type DesignPageHost, type DrawnPage, drawnPageOf, PageLoad } from './PageLoad';

/** What operators haven't released yet is kept apart. */
const storageKeyOf = ({ path, pageId, isPreview }: DesignPageHost) => {
  const key = path || (pageId ? `pageId_${pageId}` : undefined);
  return key && isPreview ? `preview:${key}` : key;
};

/** The page as this run of the app has seen it already. */
function pageAtHand(key: string | undefined, pageRoute?: string): DrawnPage | undefined {
  const seen = designStorage.peek(key);
  try {
    return key && seen ? drawnPageOf(key, seen, pageRoute) : undefined;
  } catch {
    return undefined;
  }
}

/** The page: at once as it was seen last, then as the server has it now. Nothing until one of them is there. */
export function useDesignPage(host: DesignPageHost): DrawnPage | undefined {
  const navigation = useNavigation();
  const { pageRoute, refreshCount = 0 } = host;
  const key = storageKeyOf(host);
  const atHand = useMemo(() => pageAtHand(key, pageRoute), [key, pageRoute]);
  const [drawn, setDrawn] = useState<DrawnPage>();
  const page = drawn?.storageKey === key ? drawn : atHand;

  /** Without a network the page stays as it was, and loads once there is one again. */
  const [isCutOff, setCutOff] = useState(false);
  const [attempt, setAttempt] = useState(0);
  useEffect(() => {
    if (isCutOff) return onNetworkBack(() => setAttempt((count) => count + 1));
  }, [isCutOff]);

  const newest = useRef({ host, page, goHome: () => {} });
  newest.current = { host, page, goHome: () => void navigation.navigate('Home') };
  const loads = useRef(0);

  const reload = Math.max(0, refreshCount);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a raised count loads the page again
  useEffect(() => {
    if (!key) return;
    loads.current += 1;
    const own = loads.current;
    const load = new PageLoad(key, {
      isNewest: () => loads.current === own,
      getHost: () => newest.current.host,
      getDrawn: () => newest.current.page,
      draw: setDrawn,
      goHome: () => newest.current.goHome(),
      setCutOff,
    });
    void load.run();
    return () => {
      loads.current += 1;
    };
  }, [key, reload, attempt]);
  return page;
}
