import { RefreshControl } from 'app/components/kit/RefreshControl';
import { ScrollView } from 'app/components/kit/ScrollView';
import { AsyncContent } from 'app/components/loading/AsyncContent';
import { DelayedSpinner } from 'app/components/loading/DelayedSpinner';
import { Screen } from 'app/components/screen/Screen';
import { createStyles } from 'app/components/style/createStyles';
import { space } from 'app/components/style/theme';
import type { RequestState } from 'app/core/loading/useRequest';
import type { ReactNode } from 'react';
import { useOnOrderUpdate } from './useOnOrderUpdate';

interface DetailPageProps<Shown> {
  title: string;
  onGoBack?: () => void;
  /** Loads the order or refund request. */
  request: RequestState<Shown>;
  renderCards: (shown: Shown, reload: Reload) => ReactNode;
  /** Renders the buttons below the cards. */
  renderActions?: (shown: Shown, reload: Reload) => ReactNode;
}

/** Reloads the order or refund request. Never rejects. */
export type Reload = () => Promise<unknown>;

/** Detail screen of an order or a refund request. */
export function DetailPage<Shown>({
  title,
  onGoBack,
  request,
  renderCards,
  renderActions,
}: DetailPageProps<Shown>) {
  const reload = () => request.refetch().catch(() => {});
  useOnOrderUpdate(reload);
  return (
    <Screen headerTitle={title} onGoBack={onGoBack}>
      <AsyncContent {...request} empty={<DelayedSpinner />}>
        {(loadedData) => (
          <>
            <ScrollView
              refreshControl={<RefreshControl onRefresh={request.refetch} />}
              style={styles.content}
              contentContainerStyle={styles.cards}
            >
              {renderCards(loadedData, reload)}
            </ScrollView>
            {renderActions?.(loadedData, reload)}
          </>
        )}
      </AsyncContent>
    </Screen>
  );
}

const styles = createStyles({
  content: { flex: 1 },
  cards: { paddingBottom: space.md },
});
