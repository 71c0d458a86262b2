import { LoadError } from 'app/components/errors/LoadError';
import { Button } from 'app/components/kit/Button';
import { EmptyState } from 'app/components/list/EmptyState';
import { ListEmpty } from 'app/components/list/ListEmpty';
import { DelayedSpinner } from 'app/components/loading/DelayedSpinner';
import { useAppState } from 'app/core/store/hooks';
import type { ReactNode } from 'react';
import type { PageLoadState } from './useDesignPage';

interface PagePlaceholderProps extends PageLoadState {
  skeleton?: ReactNode;
  reload: () => void;
  retryAfterCrash: () => void;
}

/** Shown instead of the widgets while a page is loading, if it is empty, and after an error. */
export function PagePlaceholder({
  skeleton,
  isLoading,
  error,
  reload,
  retryAfterCrash,
}: PagePlaceholderProps) {
  const isAtHome = useAppState(({ router }) => router.isTabNav && router.currentTab === 'Home');
  if (isLoading) return <DelayedSpinner skeleton={skeleton} />;
  if (!error) return <EmptyState text="暂无数据" />;
  // The button of `ListEmpty` opens the home page, so hide it there.
  if (error.status === 404) return <ListEmpty text="未找到该页" hideButton={isAtHome} />;
  if (!error.hasCrashedApp) return <LoadError text="载入出错" onRetry={reload} />;
  // The page has crashed the app, so only the user may show it again. `LoadError` would retry automatically.
  return (
    <EmptyState text="载入出错">
      <Button type="ghost" size="middleSmall" onClick={retryAfterCrash}>
        重新加载
      </Button>
    </EmptyState>
  );
}
