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

/** Returns the page's key in `designStorage`. Previews of unreleased pages are stored separately. */
const getStorageKey = ({ path, pageId, isPreview }: DesignPageProps) => {
  const key = path || (pageId ? `pageId_${pageId}` : undefined);
  return key && isPreview ? `preview:${key}` : key;
};

/** Returns the page from the memory cache, so that it can be shown in the first frame. */
function getCachedPage(key: string | undefined, pageRoute?: string): RenderedPage | undefined {
  const cachedPage = designStorage.peek(key);
  try {
    return key && cachedPage ? toRenderedPage(key, cachedPage, pageRoute) : undefined;
  } catch {
    return undefined;
  }
}

/** The state of the latest request for a page. */
export interface PageLoadState {
  isLoading: boolean;
  error?: PageError;
}

const LOADING: PageLoadState = { isLoading: true };

interface LoadedPage extends PageLoadState {
  /** The cached version, then the server's. Undefined until one of them is available. */
  page?: RenderedPage;
  reload: () => void;
  /** Shows a page again that has crashed the app. */
  retryAfterCrash: () => void;
}

/** Loads a campaign page. Returns the cached version immediately, then the server's. */
export function useDesignPage(props: DesignPageProps): LoadedPage {
  const navigation = useNavigation();
  const { pageRoute, refreshCount = 0 } = props;
  const key = getStorageKey(props);
  const cachedPage = useMemo(() => getCachedPage(key, pageRoute), [key, pageRoute]);
  const [renderedPage, setRenderedPage] = useState<RenderedPage>();
  const page = renderedPage?.storageKey === key ? renderedPage : cachedPage;

  const [load, setLoad] = useState<{ key?: string; progress: PageLoadState }>({ progress: LOADING });
  // Ignore the state of a page that was shown before this one.
  const progress = load.key === key ? load.progress : LOADING;
  const [attempt, setAttempt] = useState(0);
  const reload = useCallback(() => setAttempt((count) => count + 1), []);
  useAutoRetry(reload, progress.error !== undefined);
  useRefetchOn('stale', async () => reload());
  const retryAfterCrash = () => {
    if (key) pageCrashGuard.clearCrashes(key);
    reload();
  };

  const latest = useRef({ props, page, goHome: () => {} });
  const goHome = () => (isWeb ? redirectToHome() : void navigation.navigate('Home'));
  latest.current = { props, page, goHome };
  const startRun = useLatestRun();

  const refreshes = Math.max(0, refreshCount);
  // biome-ignore lint/correctness/useExhaustiveDependencies: `refreshes` and `attempt` reload the page
  useEffect(() => {
    const setProgress = (now: PageLoadState) => setLoad({ key, progress: now });
    if (!key) return setProgress({ isLoading: false, error: { status: 404 } });
    const pageLoad = new PageLoader(key, {
      isLatest: startRun(),
      getProps: () => latest.current.props,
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
