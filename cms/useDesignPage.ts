import { isWeb } from 'app/core/edition';
import { useAutoRetry } from 'app/core/loading/useAutoRetry';
import { useLatestRun } from 'app/core/loading/useLatestRun';
import { useRefetchOn } from 'app/core/loading/useRefetchOn';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { loadHome } from 'app/shell/browser/loadHome';
import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { designStorage } from './designStorage';
import { type DesignPageHost, type DrawnPage, drawnPageOf, type PageFailure, PageLoad } from './PageLoad';
import { pageCrashGuard } from './pageCrashGuard';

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

/** How the newest load of a page goes. */
export interface PageProgress {
  isLoading: boolean;
  failure?: PageFailure;
}

const onItsWay: PageProgress = { isLoading: true };

interface LoadedPage extends PageProgress {
  /** Nothing until the page as it was seen last, or as the server has it, is there. */
  page?: DrawnPage;
  reload: () => void;
  /** Loads the page that the app has ended at once more. */
  dareAgain: () => void;
}

/** A page: at once as it was seen last, then as the server has it now. */
export function useDesignPage(host: DesignPageHost): LoadedPage {
  const navigation = useNavigation();
  const { pageRoute, refreshCount = 0 } = host;
  const key = storageKeyOf(host);
  const atHand = useMemo(() => pageAtHand(key, pageRoute), [key, pageRoute]);
  const [drawn, setDrawn] = useState<DrawnPage>();
  const page = drawn?.storageKey === key ? drawn : atHand;

  const [load, setLoad] = useState<{ key?: string; progress: PageProgress }>({ progress: onItsWay });
  // How it went with another page says nothing about this one.
  const progress = load.key === key ? load.progress : onItsWay;
  const [attempt, setAttempt] = useState(0);
  const reload = useCallback(() => setAttempt((count) => count + 1), []);
  useAutoRetry(reload, progress.failure !== undefined);
  useRefetchOn('stale', async () => reload());
  const dareAgain = () => {
    if (key) pageCrashGuard.forgive(key);
    reload();
  };

  const newest = useRef({ host, page, goHome: () => {} });
  const goHome = () => (isWeb ? loadHome() : void navigation.navigate('Home'));
  newest.current = { host, page, goHome };
  const begin = useLatestRun();

  const refreshes = Math.max(0, refreshCount);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a raised count loads the page again
  useEffect(() => {
    const setProgress = (now: PageProgress) => setLoad({ key, progress: now });
    if (!key) return setProgress({ isLoading: false, failure: { status: 404 } });
    const pageLoad = new PageLoad(key, {
      isNewest: begin(),
      getHost: () => newest.current.host,
      getDrawn: () => newest.current.page,
      draw: setDrawn,
      goHome: () => newest.current.goHome(),
      settle: (failure) => setProgress({ isLoading: false, failure }),
    });
    setProgress(onItsWay);
    void pageLoad.run();
    return () => void begin();
  }, [key, refreshes, attempt]);
  return { ...progress, page, reload, dareAgain };
}
