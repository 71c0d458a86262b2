import { Button } from 'app/components/kit/Button';
import { DelayedSpinner } from 'app/components/kit/DelayedSpinner';
import { LoadFailure } from 'app/components/LoadFailure';
import { EmptyState } from 'app/components/list/EmptyState';
import { ListEmpty } from 'app/components/list/ListEmpty';
import { useAppState } from 'app/core/store/hooks';
import type { PageProgress } from './useDesignPage';

interface PageStandInProps extends PageProgress {
  reload: () => void;
  dareAgain: () => void;
}

/** Takes the place of a page's widgets while there are none: they come, are lost or don't exist. */
export function PagePlaceholder({ isLoading, failure, reload, dareAgain }: PageStandInProps) {
  const isAtHome = useAppState(({ router }) => router.isTabNav && router.currentTab === 'Home');
  if (isLoading) return <DelayedSpinner />;
  if (!failure) return <EmptyState text="暂无数据" />;
  // The button leads to the home page.
  if (failure.status === 404) return <ListEmpty text="未找到该页" hideButton={isAtHome} />;
  if (!failure.hasEndedApp) return <LoadFailure text="载入出错" onRetry={reload} />;
  // Nothing but a tap may bring it back.
  return (
    <EmptyState text="载入出错">
      <Button type="ghost" size="middleSmall" onClick={dareAgain}>
        重新加载
      </Button>
    </EmptyState>
  );
}
