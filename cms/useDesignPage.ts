import { isWeb } from 'app/core/edition';
import { useAutoRetry } from 'app/core/loading/useAutoRetry';
import { useLatestRun } from 'app/core/loading/useLatestRun';
import { useRefetchOn } from 'app/core/loading/useRefetchOn';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { redirectToHome } from 'app/shell/browser/redirectToHome';
import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { designStorage } from './designStorage';
import {
  type DesignPageProps,
  type PageError,
  PageLoader,
  type RenderedPage,
  toRenderedPage,
} from './PageLoader';
import { pageCrashGuard } from './pageCrashGuard';

/** What operators haven't released yet is kept apart. */
const getStorageKey = ({ path, pageId, isPreview }: DesignPageProps) => {
  const key = path || (pageId ? `pageId_${pageId}` : undefined);
  return key && isPreview ? `preview:${key}` : key;
};

/** The page as this run of the app has seen it already. */
function getCachedPage(key: string | undefined, pageRoute?: string): RenderedPage | undefined {
  const cachedPage = designStorage.peek(key);
  try {
    return key && cachedPage ? toRenderedPage(key, cachedPage, pageRoute) : undefined;
  } catch {
    return undefined;
  }
}

/** How the newest load of a page goes. */
export interface PageLoadState {
  isLoading: boolean;
  error?: PageError;
}

const LOADING: PageLoadState = { isLoading: true };

interface LoadedPage extends PageLoadState {
  /** Nothing until the page as it was seen last, or as the server has it, is there. */
  page?: RenderedPage;
  reload: () => void;
  /** Loads the page that the app has ended at once more. */
  retryAfterCrash: () => void;
}

/** A page: at once as it was seen last, then as the server has it now. */
export function useDesignPage(host: DesignPageProps): LoadedPage {
  const navigation = useNavigation();
  const { pageRoute, refreshCount = 0 } = host;
  const key = getStorageKey(host);
  const cachedPage = useMemo(() => getCachedPage(key, pageRoute), [key, pageRoute]);
  const [renderedPage, setRenderedPage] = useState<RenderedPage>();
  const page = renderedPage?.storageKey === key ? renderedPage : cachedPage;

  const [load, setLoad] = useState<{ key?: string; progress: PageLoadState }>({ progress: LOADING });
  // How it went with another page says nothing about this one.
  const progress = load.key === key ? load.progress : LOADING;
  const [attempt, setAttempt] = useState(0);
  const reload = useCallback(() => setAttempt((count) => count + 1), []);
  useAutoRetry(reload, progress.error !== undefined);
  useRefetchOn('stale', async () => reload());
  const retryAfterCrash = () => {
    if (key) pageCrashGuard.clearCrashes(key);
    reload();
  };

  const latest = useRef({ host, page, goHome: () => {} });
  const goHome = () => (isWeb ? redirectToHome() : void navigation.navigate('Home'));
  latest.current = { host, page, goHome };
  const startRun = useLatestRun();

  const refreshes = Math.max(0, refreshCount);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a raised count loads the page again
  useEffect(() => {
    const setProgress = (now: PageLoadState) => setLoad({ key, progress: now });
    if (!key) return setProgress({ isLoading: false, error: { status: 404 } });
    const pageLoad = new PageLoader(key, {
      isLatest: startRun(),
      getProps: () => latest.current.host,
      getRenderedPage: () => latest.current.page,
      render: setRenderedPage,
      goHome: () => latest.current.goHome(),
      finish: (error) => setProgress({ isLoading: false, error }),
    });
    setProgress(LOADING);
    void pageLoad.run();
    return () => void startRun();
  }, [key, refreshes, attempt]);
  return { ...progress, page, reload, retryAfterCrash };
}
